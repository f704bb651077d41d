import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { alert } from '#/core/tell';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { files } from '#/platform/files';
import type { IconName } from '#/ui/IconButton';
import { PictureViewer, ViewerButton } from '#/ui/PictureViewer';
import { UserText } from '#/ui/UserText';
import { useLoadedSettings } from '../settings/useMessengerSettings';
import { ChatMediaGate } from './ChatMediaGate';
import { Picture } from './Picture';
import { downloadImageToGallery } from './savePhoto';
import { useMediaWidth } from './sizes';

const TILES = 4;
const GAP = 2;

export function PhotoGrid({ paths, onLongPress }: { paths: string[]; onLongPress: () => void }) {
  const width = useMediaWidth();
  const [opened, setOpened] = useState<number>();
  const photos = paths.flatMap((path) => mediaUrl(path) ?? []);
  const side = photos.length === 1 ? width : Math.floor((width - GAP) / 2);
  const size = { width: side, height: side };

  return (
    <View style={[styles.grid, { width }]}>
      {photos.slice(0, TILES).map((uri, index) => (
        <View key={index}>
          <ChatMediaGate uri={uri} size={size} onLongPress={onLongPress}>
            <Pressable
              role="button"
              accessibilityLabel={t('Photo')}
              onPress={() => setOpened(index)}
              onLongPress={onLongPress}
            >
              <Picture uri={uri} style={[size, styles.tile]} />
              {index === TILES - 1 && photos.length > TILES ? (
                <View style={[styles.more, size]}>
                  <UserText style={styles.count}>{`+${photos.length - TILES}`}</UserText>
                </View>
              ) : null}
            </Pressable>
          </ChatMediaGate>
        </View>
      ))}
      {opened === undefined ? null : <Viewer photos={photos} first={opened} onClose={() => setOpened(undefined)} />}
    </View>
  );
}

function Viewer({ photos, first, onClose }: { photos: string[]; first: number; onClose: () => void }) {
  const { mediaVisibility } = useLoadedSettings().settings.chats;
  const download = useAction((address: string) => downloadImageToGallery(address, mediaVisibility));
  const share = useAction(files.sharePhoto, () => alert('Could not share photo', 'Please try again.'));
  return (
    <PictureViewer
      pictures={photos}
      first={first}
      onClose={onClose}
      header={(shown) => (
        <ViewerButton icon="download-outline" label="Download" onPress={() => void download.run(photos[shown])} />
      )}
      footer={(shown) => (
        <>
          <Action icon="share-social-outline" title="Share" onPress={() => void share.run(photos[shown])} />
          <Action icon="trash-outline" title="Delete" onPress={onClose} />
        </>
      )}
    />
  );
}

const Action = ({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => void }) => (
  <Pressable role="button" accessibilityLabel={t(title)} onPress={onPress} style={styles.action}>
    <Ionicons name={icon} size={24} color={V.text} />
    <Text style={styles.actionTitle}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  tile: { backgroundColor: D.fillPressed },
  more: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: D.radius.md,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  count: { ...D.font.title, color: V.text },
  action: { minWidth: 80, alignItems: 'center', gap: D.space.xs },
  actionTitle: { fontSize: 12, color: V.text },
});
