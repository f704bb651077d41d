import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { alert } from '#/core/tell';
import { VideoPalette as V } from '#/core/theme/palette';
import { asNoun, t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { placeOf } from '../canvas/layers';
import { SoundPill } from '../canvas/SoundPill';
import { PublishSheet } from '../publish/PublishSheet';
import { useRenderJob } from '../publish/useRenderJob';
import { CanvasEditor } from './CanvasEditor';
import { Pill } from '../canvas/Pill';
import { RangeSheet } from './RangeSheet';
import type { Tool } from './ToolRow';
import { useCanvasEditor } from './useCanvasEditor';

interface ReelsImageProcessingProps {
  photoUri: string;
  /** Its cross, and a photo that can't be opened. */
  onBack: () => void;
}

/** Makes a reel of a photo, up to its publishing. It fills its parent and has a top bar of its own. */
export function ReelsImageProcessing({ photoUri, onBack }: ReelsImageProcessingProps) {
  const insets = useSafeAreaInsets();
  const editor = useCanvasEditor();
  const { track } = editor;
  const [rangeSheet, setRangeSheet] = useState<'Timer' | 'Volume'>();
  // An iPhone shows no second sheet over an open one, and nobody should lose what he is typing.
  const sheetOpen = !!rangeSheet || editor.musicOpen || !!editor.writing;
  const drawn = [editor.photoLook, editor.texts, editor.stickers.map(placeOf)];
  const job = useRenderJob({ snapshot: editor.snapshot, drawn, sound: track.choice }, sheetOpen || track.loading);

  const load = useEffectEvent((address: string) => editor.loadPhoto(address, onBack));
  useEffect(() => void load(photoUri), [photoUri]);

  if (!editor.photo) return <ActivityIndicator size="large" color={V.text} style={styles.loading} />;

  const tools: Tool[] = [
    {
      label: asNoun('Filter'),
      icon: 'funnel-outline',
      open: editor.panel === 'looks',
      onPress: () => editor.toggle('looks'),
    },
    { label: 'Audio', icon: 'musical-notes', onPress: editor.openMusic },
    { label: 'Timer', icon: 'time-outline', onPress: () => setRangeSheet('Timer') },
    { label: 'Stickers', icon: 'happy-outline', onPress: () => editor.toggle('stickers') },
    { label: 'Aa', icon: 'pencil-outline', onPress: editor.addText },
  ];

  function removeTrack() {
    track.remove();
    alert('sound stop');
  }

  return (
    <CanvasEditor
      editor={editor}
      covered={job.rendered}
      top={
        <View style={[styles.header, { paddingTop: insets.top + 8 }]}>
          <IconButton icon="close" label="Close" color={V.text} disc={44} fill={V.glass} onPress={onBack} />
          <SoundPill
            name={track.name}
            fill={V.glass}
            onPressName={() => setRangeSheet('Volume')}
            onRemove={removeTrack}
          />
          <Pill title="Next" busy={job.isExporting} onPress={job.handleExport} />
        </View>
      }
    >
      <View pointerEvents="box-none" style={styles.rail}>
        {tools.map(({ label, icon, open, onPress }) => (
          <Pressable
            key={label}
            role="button"
            aria-label={t(label)}
            aria-expanded={open}
            hitSlop={4}
            style={styles.tool}
            onPress={onPress}
          >
            <Text style={[styles.toolLabel, open && { color: OPEN }]}>{label}</Text>
            <Ionicons name={icon} size={15} color={open ? OPEN : V.text} />
          </Pressable>
        ))}
      </View>
      {rangeSheet ? <RangeSheet label={rangeSheet} onClose={() => setRangeSheet(undefined)} /> : null}
      {job.rendered ? <PublishSheet kind="FinalProcess" onClose={job.closeSheet} /> : null}
    </CanvasEditor>
  );
}

const OPEN = '#FF0050';

const styles = StyleSheet.create({
  loading: { flex: 1, backgroundColor: V.background },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: V.space.md,
    paddingHorizontal: V.space.md,
    paddingBottom: 8,
    backgroundColor: V.background,
  },
  rail: {
    flex: 1,
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 8,
    paddingTop: 60,
    paddingEnd: 10,
    paddingBottom: 100,
  },
  tool: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.65)',
  },
  toolLabel: { fontSize: 13, fontWeight: '600', color: V.text },
});
