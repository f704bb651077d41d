/*
 * Draws one broadcast of the list: a muted backdrop or the running picture, and over it the host,
 * title, viewer count and a button into the room. usePreview joins the channel while the page is
 * active and gives the uid whose picture is shown.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { Shades } from '#/dodovu/reels/Shades';
import { t } from '#/i18n/t';
import { RemotePicture } from '#/platform/rtc';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { UserText } from '#/ui/UserText';
import { darkColors } from '../room/look';
import type { LiveStream } from '../room/records';
import { Backdrop, LiveBadge, Waiting } from '../room/Stage';
import { usePreview } from './usePreview';

/**
 * The whole `item` is handed on to the room as `hosterinfo`, so fields that aren't drawn here
 * still matter there.
 */
interface ListofLiveChildProps {
  item: LiveStream;
  isActive: boolean;
  userid: string | null;
}

/**
 * The hook runs on inactive pages too, since hooks can't be conditional; `isActive` decides
 * whether it joins.
 */
export function ListofLiveChild({ item, isActive, userid }: ListofLiveChildProps) {
  const navigation = useNavigation();
  const { channelName, thumbnail, hoster, title, viewers_count } = item;
  // Undefined until a member joins, and again once the page stops being active or the shown member
  // leaves. The waiting text then returns over the backdrop. The test is against undefined, so a
  // uid of 0 would still count as a picture.
  const uid = usePreview(channelName, isActive);
  return (
    <View style={styles.page}>
      <Backdrop image={thumbnail} />
      {uid === undefined ? (
        <Waiting text="Connecting to the live…" />
      ) : (
        <RemotePicture uid={uid} style={StyleSheet.absoluteFill} />
      )}
      <Shades bottom="55%" />
      <View style={styles.about}>
        <View style={styles.host}>
          <Avatar image={hoster.image || thumbnail} size={44} />
          <UserText numberOfLines={1} style={styles.name}>{`@${hoster.name || t('Host')}`}</UserText>
          <LiveBadge />
        </View>
        {title ? (
          <UserText numberOfLines={2} style={styles.title}>
            {title}
          </UserText>
        ) : null}
        <Text style={styles.count}>
          {'👥 '}
          {`${viewers_count} watching`}
        </Text>
        <Button
          title="Watch live"
          icon="radio-outline"
          colors={darkColors}
          onPress={() => navigation.navigate('InteractiveRoom', { channelName, hosterinfo: item, userid })}
          style={styles.watch}
        />
      </View>
    </View>
  );
}

/**
 * `justifyContent` pushes the details to the foot of the page, where ListofLive also lays its "Go
 * live" button. The 76 below them keeps room there.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end' },
  about: { alignItems: 'flex-start', gap: V.space.sm, paddingHorizontal: V.space.lg, paddingBottom: 76 },
  host: { flexDirection: 'row', alignItems: 'center', gap: 10, maxWidth: '100%' },
  name: { ...V.font.name, ...V.textShadow, flexShrink: 1, fontSize: 16 },
  title: { ...V.font.body, ...V.textShadow, fontSize: 15, lineHeight: 22 },
  count: { ...V.font.meta, ...V.textShadow, fontSize: 13, color: V.text },
  watch: { alignSelf: 'stretch', height: 50, borderRadius: 25, marginTop: V.space.xs },
});
