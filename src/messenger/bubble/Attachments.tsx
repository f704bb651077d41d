import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openWeb } from '#/core/links';
import { mediaUrl } from '#/core/media/mediaUrl';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Video } from '#/platform/Video';
import { UserText } from '#/ui/UserText';
import type { ChatAttachment } from '../store/message';
import { ChatMediaGate } from './ChatMediaGate';
import { Picture } from './Picture';
import { useMediaWidth } from './sizes';

function useFrame() {
  const width = useMediaWidth();
  return { width, height: Math.round(width * 0.75) };
}

export function ChatVideo({ path, onLongPress }: { path: string; onLongPress: () => void }) {
  const size = useFrame();
  const uri = mediaUrl(path) ?? '';
  return (
    <ChatMediaGate uri={uri} size={size} onLongPress={onLongPress}>
      <Video source={{ uri }} paused controls style={[styles.video, size]} />
    </ChatMediaGate>
  );
}

export function Sticker({ url, animated }: { url: string; animated?: boolean }) {
  const size = { width: useMediaWidth(), height: 160 };
  const uri = mediaUrl(url) ?? '';
  return (
    <ChatMediaGate uri={uri} animated={animated} size={size}>
      <Picture uri={uri} fit="contain" style={size} />
    </ChatMediaGate>
  );
}

async function open(address: string) {
  if (!(await openWeb(address))) alert('Could not open file');
}

/** What an attachment card holds. */
export function Attachment({ attachment, onLongPress }: { attachment: ChatAttachment; onLongPress: () => void }) {
  const { url, kind, mime, name, size } = attachment;
  const frame = useFrame();
  const uri = mediaUrl(url) ?? '';
  return (
    <Pressable
      onPress={kind === 'video' ? undefined : () => void open(uri)}
      onLongPress={onLongPress}
      style={{ width: frame.width }}
    >
      {kind === 'video' ? <ChatVideo path={url} onLongPress={onLongPress} /> : null}
      {kind === 'image' ? (
        <ChatMediaGate uri={uri} animated={mime === 'image/gif'} size={frame} onLongPress={onLongPress}>
          <Picture uri={uri} fit="contain" style={frame} />
        </ChatMediaGate>
      ) : null}
      <View style={styles.caption}>
        {kind === 'video' || kind === 'image' ? null : (
          <View style={styles.disc}>
            <Ionicons name="document-text" size={22} color={D.onPrimary} />
          </View>
        )}
        <View style={styles.texts}>
          <UserText numberOfLines={2} style={styles.name}>
            {name || t('Attachment')}
          </UserText>
          {size ? <Text style={styles.size}>{`${Math.ceil(size / 1024)} KB`}</Text> : null}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  video: { borderRadius: D.radius.md, overflow: 'hidden', backgroundColor: '#000000' },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 6 },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primary,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 1 },
  name: { ...D.font.name, fontSize: 14, maxWidth: '100%' },
  size: { ...D.font.tiny, color: D.textSecondary },
});
