import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { create } from 'zustand';
import { DodovuPalette as D } from '#/core/theme/palette';
import { reachability } from '#/platform/reachability';
import { useLoadedSettings } from '../settings/useMessengerSettings';
import { isGif, loadsByItself } from './gate';

// One listener for all: with one of its own, every photo that scrolls in would first show its placeholder.
const useOnWifi = create(() => false);
reachability.listen(({ type, isConnected }) => useOnWifi.setState(type === 'wifi' && !!isConnected));

/** `children` are the medium. */
interface ChatMediaGateProps extends PropsWithChildren {
  uri: string;
  animated?: boolean;
  /** The medium's, so that the list doesn't move when it takes the placeholder's place. */
  size: StyleProp<ViewStyle>;
  onLongPress?: () => void;
}

/** Shows a medium at once, or after a tap, as the user's settings say for this network. */
export function ChatMediaGate(props: ChatMediaGateProps) {
  const { storage, chats } = useLoadedSettings().settings;
  // A tap holds for this medium under these settings.
  return <Gate key={`${storage.autoDownload} ${chats.autoPlayGifs} ${props.uri}`} {...props} />;
}

function Gate({ uri, animated, size, onLongPress, children }: ChatMediaGateProps) {
  const { settings, ready } = useLoadedSettings();
  const onWifi = useOnWifi();
  const [tapped, setTapped] = useState(false);
  const gif = animated || isGif(uri);

  if (tapped || loadsByItself({ uri, gif }, { settings, ready, onWifi })) {
    return (
      <>
        {children}
        {tapped && gif ? (
          <Pressable role="button" hitSlop={8} onPress={() => setTapped(false)} style={styles.stop}>
            <Text style={D.font.meta}>Stop GIF</Text>
          </Pressable>
        ) : null}
      </>
    );
  }
  return (
    <Pressable
      role="button"
      onPress={() => setTapped(true)}
      onLongPress={onLongPress}
      style={[styles.placeholder, size]}
    >
      <Ionicons name={gif ? 'play-circle-outline' : 'arrow-down-circle-outline'} size={24} color={D.primary} />
      <Text style={styles.invitation}>{gif ? 'Tap to play GIF' : 'Tap to load media'}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  placeholder: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: D.space.sm,
    borderRadius: D.radius.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: D.divider,
    backgroundColor: D.fill,
  },
  invitation: { ...D.font.body, color: D.primary, textAlign: 'center' },
  stop: { alignSelf: 'center', padding: 6 },
});
