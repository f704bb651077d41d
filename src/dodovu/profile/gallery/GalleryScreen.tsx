import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { IconButton } from '#/ui/IconButton';
import { PagedList } from '#/ui/PagedList';
import { PictureViewer } from '#/ui/PictureViewer';
import { Screen } from '#/ui/Screen';
import { TileRow } from '../tiles/TileRow';
import { COLUMNS, inRows } from '../tiles/tiles';
import { addressOf } from './galleryApi';
import { useGallery } from './useGallery';

export default function GalleryScreen({ route }: ScreenProps<'GalleryScreen'>) {
  const { list, progress, add, remove } = useGallery(route.params.userId);
  const [shown, setShown] = useState<number>();
  return (
    <Screen
      title="My Gallery"
      actions={
        <IconButton
          icon="add"
          label="Add photos"
          size={28}
          disabled={progress !== undefined}
          onPress={() => void add()}
        />
      }
    >
      {progress === undefined ? null : (
        <View style={styles.upload}>
          <Text style={D.font.action}>{`Uploading: ${progress}%`}</Text>
          <View style={styles.track}>
            <View style={[styles.bar, { width: `${progress}%` }]} />
          </View>
        </View>
      )}
      <PagedList
        list={list}
        data={inRows(list.rows)}
        renderItem={({ item, index: row }) => (
          <TileRow gap={2}>
            {item.map((name, column) => (
              <Tile
                key={name}
                name={name}
                index={row * COLUMNS + column}
                onOpen={setShown}
                onDelete={() => void remove(name)}
              />
            ))}
          </TileRow>
        )}
        windowSize={5}
        empty={
          <EmptyState
            icon="images-outline"
            title="You don't have any images."
            message="If you want to add an image, click the plus icon."
            action="Add photos"
            onAction={() => void add()}
          />
        }
      />
      {shown === undefined ? null : (
        <PictureViewer pictures={list.rows.map(addressOf)} first={shown} onClose={() => setShown(undefined)} />
      )}
    </Screen>
  );
}

interface TileProps {
  name: string;
  index: number;
  onOpen: (index: number) => void;
  onDelete: () => void;
}

function Tile({ name, index, onOpen, onDelete }: TileProps) {
  const [missing, setMissing] = useState(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('Photo {{n}}', { n: index + 1 })}
        onPress={() => onOpen(index)}
        style={styles.tile}
      >
        {missing ? (
          <Ionicons name="image-outline" size={32} color={D.textTertiary} />
        ) : (
          <Image
            source={{ uri: addressOf(name) }}
            contentFit="cover"
            onError={() => setMissing(true)}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Pressable>
      <View pointerEvents="box-none" style={styles.strip}>
        <IconButton icon="trash-outline" label="Delete" size={16} disc={28} color={V.text} onPress={onDelete} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  upload: { gap: D.space.sm, padding: D.space.lg },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: D.fill },
  bar: { height: 6, backgroundColor: D.primary },
  tile: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: D.fill },
  strip: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    alignItems: 'flex-end',
    paddingHorizontal: 2,
    backgroundColor: V.scrim,
  },
});
