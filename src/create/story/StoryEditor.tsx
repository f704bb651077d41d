import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef } from 'react';
import { ActivityIndicator, Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { takesPlace } from '#/ui/doubleTap';
import { IconButton, type IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { MusicModal } from '../MusicModal';
import { trackLabel } from '../musicTrack';
import { NEUTRAL_ADJUST } from './adjust';
import { AdjustPanel } from './AdjustPanel';
import { canShare, isPhoto, isVideo, STORY_GRADIENTS, type StoryDraft } from './draft';
import { LookStrip } from './LookStrip';
import { StoryCanvas } from './StoryCanvas';
import { Hint, StoryFrame, Tool } from './StoryFrame';
import { StoryTextEditor } from './StoryTextEditor';
import { newTextLayer, type StoryTextLayer, withLayer } from './textLayers';
import { type StoryEditing, useStoryEditor } from './useStoryEditor';

const BLACK = fixedColor('#000000');
const NUDGE = 1.15;

export function StoryEditor({ begun, onDiscard }: { begun: StoryDraft; onDiscard: (draft: StoryDraft) => void }) {
  const canvas = useRef<View>(null);
  const editing = useStoryEditor(begun, canvas, onDiscard);
  const { draft, change, transform, panel, edited, edit, sharing } = editing;
  const photo = isPhoto(draft);

  function commit(layer: StoryTextLayer) {
    change({ layers: withLayer(draft.layers, layer) });
    Keyboard.dismiss();
    edit(undefined);
  }

  return (
    <StoryFrame
      locked={sharing}
      onClose={editing.close}
      covered={!!edited}
      tools={<Tools editing={editing} />}
      footer={
        edited ? null : (
          <>
            <Hint>{photo ? 'Pinch to resize · drag to move · tap text to edit' : 'Visible for 24 hours'}</Hint>
            <ShareButton editing={editing} />
          </>
        )
      }
    >
      <StoryCanvas ref={canvas} editing={editing} />
      {draft.track ? (
        <View style={styles.pill}>
          <Ionicons name="musical-note" size={15} color={V.text} />
          <UserText numberOfLines={1} style={styles.track}>
            {trackLabel(draft.track)}
          </UserText>
          <IconButton
            icon="close"
            label="Remove music"
            size={18}
            color={V.text}
            disabled={sharing}
            onPress={() => change({ track: undefined })}
          />
        </View>
      ) : null}
      {panel === 'looks' ? (
        <LookStrip
          photo={photo ? draft.media?.uri : undefined}
          selected={draft.look}
          disabled={sharing}
          onSelect={(look) => change({ look })}
        />
      ) : null}
      {panel === 'adjust' ? (
        <AdjustPanel
          value={draft.adjust}
          disabled={sharing}
          onChange={(adjust) => change({ adjust })}
          onReset={() => {
            change({ adjust: NEUTRAL_ADJUST });
            transform.reset();
          }}
          onClose={() => editing.togglePanel('adjust')}
        />
      ) : null}
      {photo && !panel ? <PhotoButtons editing={editing} /> : null}
      {edited ? (
        <StoryTextEditor
          layer={edited}
          placeholder={isVideo(draft) ? 'Add a caption...' : 'Type something...'}
          onDone={commit}
          onDelete={draft.layers.includes(edited) ? () => commit({ ...edited, text: '' }) : undefined}
          onCancel={() => edit(undefined)}
        />
      ) : null}
      <MusicModal
        visible={editing.choosingMusic}
        takeMusictoparents={(track) => change({ track })}
        onClose={() => editing.setChoosingMusic(false)}
      />
    </StoryFrame>
  );
}

function Tools({ editing }: { editing: StoryEditing }) {
  const { draft, change, panel, togglePanel, edit, setChoosingMusic, sharing } = editing;
  return (
    <>
      <Tool title="Text" label="Add text" disabled={sharing} onPress={() => edit(newTextLayer())} />
      {draft.media ? (
        <Tool
          title="Filters"
          label="Filters"
          icon={panel === 'looks' ? 'color-filter' : 'color-filter-outline'}
          disabled={sharing}
          onPress={() => togglePanel('looks')}
        />
      ) : null}
      {isPhoto(draft) ? (
        <Tool
          title="Adjust"
          label="Brightness, contrast, colour"
          icon={panel === 'adjust' ? 'options' : 'options-outline'}
          disabled={sharing}
          onPress={() => togglePanel('adjust')}
        />
      ) : null}
      <Tool
        title="Music"
        label="Add music"
        icon={draft.track ? 'musical-notes' : 'musical-notes-outline'}
        disabled={sharing}
        onPress={() => setChoosingMusic(true)}
      />
      {draft.media ? null : (
        <Tool
          title="Colour"
          label="Change background"
          icon="color-palette-outline"
          disabled={sharing}
          onPress={() => change({ gradient: (draft.gradient + 1) % STORY_GRADIENTS.length })}
        />
      )}
    </>
  );
}

function PhotoButtons({ editing: { transform, sharing } }: { editing: StoryEditing }) {
  const buttons: [IconName, string, () => void][] = [
    ['remove', 'Make photo smaller', () => transform.nudgeScale(1 / NUDGE)],
    ['refresh', 'Rotate photo', () => transform.rotateBy(Math.PI / 2)],
    ['add', 'Make photo bigger', () => transform.nudgeScale(NUDGE)],
  ];
  return (
    <View pointerEvents="box-none" style={styles.buttons}>
      {buttons.map(([icon, label, onPress]) => (
        <IconButton
          key={label}
          icon={icon}
          label={label}
          size={20}
          disc={38}
          color={V.text}
          fill={V.scrimStrong}
          disabled={sharing}
          onPress={onPress}
        />
      ))}
    </View>
  );
}

function ShareButton({ editing: { draft, share, sharing, percent } }: { editing: StoryEditing }) {
  const off = sharing || !canShare(draft);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('Share to your story')}
      disabled={off}
      onPress={takesPlace(share)}
      style={({ pressed }) => [styles.share, (pressed || off) && { opacity: 0.5 }]}
    >
      {sharing ? <ActivityIndicator color={BLACK} /> : <Ionicons name="add-circle" size={22} color={BLACK} />}
      <Text style={styles.shareText}>
        {!sharing ? 'Your story' : percent < 100 ? `Uploading ${percent}%` : 'Sharing...'}
      </Text>
      {sharing ? null : <Ionicons name="chevron-forward" size={18} color={BLACK} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: 84,
    alignSelf: 'center',
    maxWidth: '80%',
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: V.space.md,
    borderRadius: V.radius.pill,
    backgroundColor: V.scrimStrong,
  },
  track: { flexShrink: 1, fontSize: 13, fontWeight: '600', color: V.text },
  buttons: { position: 'absolute', bottom: V.space.lg, alignSelf: 'center', flexDirection: 'row', gap: V.space.md },
  share: {
    alignSelf: 'stretch',
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: V.space.sm,
    borderRadius: V.radius.pill,
    backgroundColor: fixedColor('#FFFFFF'),
  },
  shareText: { fontSize: 16, fontWeight: '700', color: BLACK },
});
