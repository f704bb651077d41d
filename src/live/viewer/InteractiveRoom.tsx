import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import * as v from 'valibot';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import type { ScreenProps } from '#/core/navigation/route';
import { VideoPalette as V } from '#/core/theme/palette';
import { GiftModal } from '#/dodovu/reels/GiftModal';
import { Shades } from '#/dodovu/reels/Shades';
import { RemotePicture } from '#/platform/rtc';
import { CohostTiles } from '../room/CohostTiles';
import { shareLive, useSharing } from '../room/links';
import { Hoster } from '../room/records';
import { Backdrop, Stage, Waiting } from '../room/Stage';
import { LiveChatFooter } from './LiveChatFooter';
import { LiveCommentStream } from './LiveCommentStream';
import { LiveRail } from './LiveRail';
import { LiveTopBar } from './LiveTopBar';
import { arrangePictures } from './pictures';
import { RechargeModal } from './RechargeModal';
import { OwnTile, RequestTile } from './SeatTiles';
import { SuccessModal } from './SuccessModal';
import { useGifts } from './useGifts';
import { useVisit } from './useVisit';

const TILE = { width: 80, height: 100 };
/** Below this the rail would push the footer out, as where the window shrinks for the keyboard. */
const LOW_WINDOW = 480;

export default function InteractiveRoom(props: ScreenProps<'InteractiveRoom'>) {
  const { _id: streamId, hoster } = props.route.params.hosterinfo;
  const host = v.parse(Hoster, hoster);
  const { visit, state, focused } = useVisit(props);
  const { members, connecting, viewers, cohost, ended, result, recharging } = state;
  const gifts = useGifts(streamId);
  const [showEmojis, setShowEmojis] = useState(false);
  const keyboard = useKeyboardOcclusion();
  const { height } = useWindowDimensions();
  const sharing = useSharing();
  const share = () => shareLive(streamId);

  const { main, cohosts, seatFree } = arrangePictures(members);
  const tiles = [
    ...(cohost ? [<OwnTile key="own" onStop={visit.stopCoHosting} />] : []),
    ...cohosts.map((uid) => <RemotePicture key={uid} uid={uid} style={StyleSheet.absoluteFill} />),
    ...(!cohost && seatFree && !ended ? [<RequestTile key="request" onRequest={visit.sendRequest} />] : []),
  ];

  return (
    <Stage>
      <Backdrop image={host.image} />
      {main !== undefined ? (
        <RemotePicture uid={main} style={StyleSheet.absoluteFill} />
      ) : connecting ? (
        <Waiting text="Connecting to host..." />
      ) : null}
      <Shades bottom="30%" />
      <LiveTopBar
        hostName={host.name}
        hostImage={host.image}
        viewerCount={viewers}
        onClose={() => props.navigation.goBack()}
      />
      <CohostTiles tiles={tiles} size={TILE} style={styles.tiles} />
      <View style={styles.lower}>
        <LiveCommentStream chat={visit.chat} maxHeight={Math.min((height - keyboard) * 0.34, 260)} />
        <LiveRail
          chat={visit.chat}
          hidden={keyboard > 0 || height < LOW_WINDOW}
          onComment={() => setShowEmojis(false)}
          onGift={gifts.handGift}
          onShare={share}
        />
      </View>
      <View style={{ paddingBottom: keyboard }}>
        <LiveChatFooter
          showEmojis={showEmojis}
          setShowEmojis={setShowEmojis}
          sendMessage={visit.sendMessage}
          onModalGift={gifts.handGift}
          onShare={share}
        />
      </View>
      {/* One sheet at a time, as iOS shows no second one. That the camera is on is said over any screen. */}
      {result && !sharing ? (
        <SuccessModal
          title={result.accepted ? 'Request Sent' : undefined}
          message={result.text}
          onClose={visit.closeResult}
        />
      ) : !focused || ended ? null : recharging ? (
        <RechargeModal
          onHide={() => {
            visit.closeRecharge();
            gifts.close();
          }}
          onSendGift={gifts.sendGift}
          onRecharge={gifts.getCoins}
        />
      ) : (
        <GiftModal
          visible={gifts.open}
          sending={gifts.sending}
          onClose={gifts.close}
          onSendGift={gifts.sendGift}
          onRecharge={gifts.getCoins}
        />
      )}
    </Stage>
  );
}

const styles = StyleSheet.create({
  tiles: { marginHorizontal: V.space.md },
  lower: { flexDirection: 'row', alignItems: 'flex-end' },
});
