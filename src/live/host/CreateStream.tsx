import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useStore } from 'zustand';
import { useAppVisible } from '#/core/inFront';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { useLeaveQuestion } from '#/core/navigation/leaveQuestions';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { LocalPicture, RemotePicture } from '#/platform/rtc';
import { UserText } from '#/ui/UserText';
import { shortName } from '../room/chat';
import { CohostTiles } from '../room/CohostTiles';
import { copyLiveLink, shareLive, useSharing } from '../room/links';
import { look } from '../room/look';
import { Backdrop, Stage, Waiting } from '../room/Stage';
import { CoRequestAcceptModal } from './CoRequestAcceptModal';
import { EndedSheet } from './EndedSheet';
import { CONTROLS_WIDTH, HostControls } from './HostControls';
import { HosterFooter } from './HosterFooter';
import { HosterHeader } from './HosterHeader';
import { HosterMessage } from './HosterMessage';
import { InviteSheet } from './InviteSheet';
import { StartJoinChannel } from './StartJoinChannel';
import { useBroadcast } from './useBroadcast';

const TILE = { width: 96, height: 128 };

export default function CreateStream({ route, navigation }: ScreenProps<'CreateStream'>) {
  // A sheet would also lie over a call that has rung meanwhile.
  const focused = useIsFocused();
  const inFront = useAppVisible();
  const broadcast = useBroadcast(route.key, focused && inFront);
  const { phase, asked, problem, joined, cohosts, micOn, viewers, giftCoins, requests, streamId, summary } = useStore(
    broadcast.store,
  );
  useLeaveQuestion(phase !== 'preparing', () => phase === 'live' && broadcast.askToEnd());
  const sharing = useSharing();
  const { user } = useUser();
  const keyboard = useKeyboardOcclusion();
  const { height } = useWindowDimensions();
  const [startSheet, setStartSheet] = useState(true);
  const [inviting, setInviting] = useState(false);
  const backdrop = <Backdrop image={user?.image} blur={60} />;

  if (phase === 'starting')
    return (
      <Stage>
        <Waiting text="Joining Stream..." />
      </Stage>
    );

  if (phase === 'ended' || phase === 'undecided')
    return (
      <Stage>
        {backdrop}
        {summary ? (
          <EndedSheet
            visible={focused && !sharing}
            summary={summary}
            streamId={streamId}
            onDone={phase === 'ended' ? () => navigation.goBack() : broadcast.prepare}
          />
        ) : (
          <ActivityIndicator size="large" color={V.text} style={look.middle} />
        )}
      </Stage>
    );

  const tiles = cohosts.map((uid) => (
    <View key={uid} style={styles.tile}>
      <RemotePicture uid={uid} style={StyleSheet.absoluteFill} />
      <Text numberOfLines={1} style={styles.cohost}>
        CO-HOST
      </Text>
    </View>
  ));

  return (
    <Stage>
      {joined ? <LocalPicture style={StyleSheet.absoluteFill} /> : backdrop}
      {phase === 'live' && !joined ? <Waiting text="Joining Stream..." /> : null}
      {startSheet || asked ? null : <Waiting text="Initializing Agora..." />}
      {startSheet || !problem ? null : (
        <View style={look.middle}>
          <Text style={look.status}>{problem}</Text>
        </View>
      )}
      <HosterHeader
        hoster={user}
        activeGift={giftCoins}
        viewerCount={viewers}
        onClose={() => (phase === 'live' ? broadcast.askToEnd() : navigation.goBack())}
      />
      <View style={styles.middle}>
        <CohostTiles tiles={tiles} size={TILE} style={styles.tiles} />
        <View style={[styles.chat, { maxHeight: (height - keyboard) * 0.34 }]}>
          <UserText numberOfLines={2} style={styles.welcome}>
            {t('Welcome to the stream! {{name}}', { name: shortName(user?.name ?? '') })}
          </UserText>
          <HosterMessage chat={broadcast.chat} />
        </View>
        {joined ? (
          <HostControls
            micOn={micOn}
            onFlip={broadcast.flipCamera}
            onMic={broadcast.toggleMic}
            onInvite={() => setInviting(true)}
            onShare={() => shareLive(streamId)}
            onCopy={() => copyLiveLink(streamId)}
          />
        ) : null}
      </View>
      <View style={{ paddingBottom: keyboard }}>
        <HosterFooter sendMessage={broadcast.sendMessage} />
      </View>
      {!focused ? null : phase === 'preparing' && startSheet ? (
        <StartJoinChannel problem={problem} onClose={() => setStartSheet(false)} onOk={broadcast.start} />
      ) : inviting && streamId ? (
        // One sheet at a time: iOS shows no second one. A request waits for this one to close.
        <InviteSheet streamId={streamId} onClose={() => setInviting(false)} />
      ) : requests.shown && !sharing ? (
        <CoRequestAcceptModal
          coHostRequest={requests.shown}
          onClose={broadcast.hideRequest}
          onAccept={broadcast.accept}
          onReject={broadcast.reject}
        />
      ) : null}
    </Stage>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, overflow: 'hidden' },
  tiles: { marginStart: V.space.md, marginEnd: CONTROLS_WIDTH },
  tile: { flex: 1, justifyContent: 'flex-end' },
  cohost: { ...V.font.railCount, fontSize: 10, lineHeight: 18, textAlign: 'center', backgroundColor: V.scrimStrong },
  chat: { marginStart: V.space.md, marginEnd: CONTROLS_WIDTH + V.space.sm },
  welcome: { ...V.font.body, ...V.textShadow, flexShrink: 0, marginBottom: V.space.xs, fontWeight: '600' },
});
