import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import type { DeliveredAd } from '#/dodovu/feed/adDelivery';
import { changeCommentCount } from '#/dodovu/feed/commentCount';
import { useFeedExposure } from '#/dodovu/feed/exposure';
import { InStreamAd } from '#/dodovu/feed/InStreamAd';
import { adKey, useInStreamAd } from '#/dodovu/feed/inStreamAds';
import { PostModalComents } from '#/dodovu/feed/PostModalComents';
import type { DodovuPost } from '#/dodovu/feed/records';
import { SaveModal } from '#/dodovu/feed/SaveModal';
import { ShareModal } from '#/dodovu/feed/ShareModal';
import { UserText } from '#/ui/UserText';
import { GiftModal } from '../GiftModal';
import { Shades } from '../Shades';
import { useCaptionsOn } from './captionsChoice';
import { captionAt, mediumOf } from './reel';
import { ReelHeader } from './ReelHeader';
import { ReelInfo } from './ReelInfo';
import { ReelRail } from './ReelRail';
import { ReelVideo } from './ReelVideo';
import { type ReelActions, useReelActions } from './useReelActions';

interface ReelItemProps {
  reel: DodovuPost;
  viewerId?: string;
  /** It is the one on screen, and may play. */
  isActive: boolean;
  inStreamAd: DeliveredAd | null;
  onAdBreakChange: (on: boolean) => void;
  onAdFinished: (ad: DeliveredAd) => void;
  /** It was saved, or has got stars. */
  onChange: (change: Partial<DodovuPost>) => void;
}

/** One page of the pager. */
export function ReelItem({
  reel,
  viewerId,
  isActive,
  inStreamAd,
  onAdBreakChange,
  onAdFinished,
  onChange,
}: ReelItemProps) {
  const { uri, kind } = mediumOf(reel);
  const actions = useReelActions(reel, viewerId, onChange);
  const adBreak = useInStreamAd(inStreamAd, isActive, onAdFinished, onAdBreakChange);
  const exposure = useFeedExposure(reel, isActive && !adBreak.visible, kind === 'video');
  const captionsOn = useCaptionsOn();
  const [line, setLine] = useState<string>();
  if (line && !isActive) setLine(undefined);

  const follow = (seconds: number, playing: boolean) => {
    exposure.onProgress(seconds, playing);
    if (playing) adBreak.onContentProgress(seconds);
    setLine(captionAt(reel, seconds));
  };

  return (
    <View style={styles.page}>
      {kind === 'picture' ? <Image source={{ uri }} contentFit="cover" style={StyleSheet.absoluteFill} /> : null}
      {kind === 'text' ? (
        <View style={styles.words}>
          <UserText numberOfLines={9} style={styles.large}>
            {reel.videoTitle}
          </UserText>
        </View>
      ) : null}
      {kind === 'video' && isActive ? (
        <ReelVideo key={uri} uri={uri} covered={adBreak.visible} onLoad={exposure.onLoad} onProgress={follow} />
      ) : null}
      {kind === 'text' ? null : <Shades bottom="65%" />}
      <View pointerEvents="box-none" style={styles.bottom}>
        {line && captionsOn ? (
          <View style={styles.line}>
            <UserText style={styles.lineText}>{line}</UserText>
          </View>
        ) : null}
        <ReelInfo reel={reel} />
      </View>
      <ReelRail reel={reel} viewerId={viewerId} actions={actions} />
      <ReelHeader menu={actions.menu} />
      {adBreak.visible && adBreak.ad ? (
        <InStreamAd key={adKey(adBreak.ad)} ad={adBreak.ad} active={isActive} vertical onFinished={adBreak.finish} />
      ) : null}
      <OpenSheet reel={reel} viewerId={viewerId} actions={actions} />
    </View>
  );
}

function OpenSheet({ reel, viewerId, actions }: { reel: DodovuPost; viewerId?: string; actions: ReelActions }) {
  const { sheet, gift, save } = actions;
  if (!sheet) return null;
  const open = { visible: true, onClose: () => actions.close(sheet) };
  switch (sheet) {
    case 'comments':
      return (
        <PostModalComents
          {...open}
          username={viewerId}
          reelId={reel._id}
          onCommentAdded={() => changeCommentCount(viewerId, reel, 1)}
          onCommentDeleted={() => changeCommentCount(viewerId, reel, -1)}
        />
      );
    case 'share':
      return <ShareModal {...open} data={reel} userid={viewerId} />;
    case 'gift':
      return <GiftModal {...open} sending={gift.busy} onSendGift={gift.run} />;
    case 'save':
      return <SaveModal {...open} savedata={reel} onSave={() => save()} />;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  words: { flex: 1, justifyContent: 'center', paddingHorizontal: 68, paddingBottom: 60, backgroundColor: V.surface },
  large: { fontSize: 22, lineHeight: 32, fontWeight: '700', color: V.text, textAlign: 'center' },
  bottom: { position: 'absolute', top: 0, bottom: V.space.lg, start: V.space.md, end: 72, justifyContent: 'flex-end' },
  // As far from the one edge as the rail keeps it from the other.
  line: { alignItems: 'center', marginStart: 60, marginBottom: V.space.lg, pointerEvents: 'none' },
  lineText: {
    fontSize: 16,
    lineHeight: 22,
    fontWeight: '600',
    color: V.text,
    textAlign: 'center',
    overflow: 'hidden',
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: V.radius.md,
    backgroundColor: 'rgba(0,0,0,0.65)',
  },
});
