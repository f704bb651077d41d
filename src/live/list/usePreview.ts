import { useEffect, useState } from 'react';
import { AGORA_APP_ID } from '#/core/config';
import { useAppActive } from '#/core/inFront';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { useOnAir } from '#/core/onAir';
import { rtc } from '#/platform/rtc';
import type { RtcSession } from '#/platform/rtcSession';
import { fetchAudienceToken } from '../room/liveApi';
import { LIVE_HOST_UID } from '../room/records';

/** Watches a channel while its page is in view, and gives the uid to show: the host's, or whoever came first. */
export function usePreview(channel: string, isActive: boolean) {
  const [uid, setUid] = useState<number>();
  const inFront = useAppActive();
  // A look at the list is no reason to end a call, or the own live.
  const inCall = useCurrentRoute(({ stack }) => stack.includes('CallScreen'));
  const onAir = useOnAir(({ askToEnd }) => !!askToEnd);
  const wanted = isActive && inFront && !inCall && !onAir;

  useEffect(() => {
    if (!wanted) return;
    let session: RtcSession | undefined;
    let left = false;
    const join = (token: string) =>
      rtc.open({
        appId: AGORA_APP_ID,
        channel,
        token,
        uid: 0,
        role: 'audience',
        video: true,
        onMemberJoined: (member) => setUid((shown) => (member === LIVE_HOST_UID ? member : (shown ?? member))),
        onMemberLeft: (member) => setUid((shown) => (shown === member ? undefined : shown)),
        onEnd: () => setUid(undefined),
      });
    fetchAudienceToken(channel).then(
      (token) => (session = left ? undefined : join(token)),
      () => undefined,
    );
    return () => {
      left = true;
      session?.close();
      setUid(undefined);
    };
  }, [channel, wanted]);

  return uid;
}
