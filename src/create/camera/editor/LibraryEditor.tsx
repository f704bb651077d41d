import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { VideoPalette as V } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { files } from '#/platform/files';
import { permissions } from '#/platform/permissions';
import { UnreadablePhoto } from '#/platform/pickedMedia';
import { picker } from '#/platform/picker';
import { Spinner } from '#/ui/Spinner';
import { placeOf } from '../canvas/layers';
import { SoundPill } from '../canvas/SoundPill';
import { PublishSheet } from '../publish/PublishSheet';
import type { Creation } from '../publish/records';
import { CanvasEditor } from './CanvasEditor';
import { Pill } from '../canvas/Pill';
import { type Tool, ToolRow } from './ToolRow';
import { cannotOpenPhoto, useCanvasEditor } from './useCanvasEditor';

interface LibraryEditorProps {
  /** Its tools have captions and wait for media, and it says how to begin. Otherwise it is bare, with one more tool. */
  guided?: boolean;
  loop?: boolean;
  musicFirst?: boolean;
  /** The address of what it opens with. */
  address?: string;
  isClip?: boolean;
}

const cannotOpen = () => alert('Could not open that file', 'Choose it again with the Photo or Video button.');

/** The phone's library lends its files only for a while. */
const ownCopy = async (address: string, isClip?: boolean) =>
  /^(content|ph):/i.test(address) ? files.copy(address, `reel_pick_${Date.now()}.${isClip ? 'mp4' : 'jpg'}`) : address;

async function askPermissions() {
  await permissions.request('camera');
  await permissions.request('microphone');
  if (permissions.photosSetting === 'media') await permissions.requestPhotos();
}

/** Makes a reel of a photo or a clip from the phone. */
export function LibraryEditor({ guided = false, loop, musicFirst, address, isClip }: LibraryEditorProps) {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const editor = useCanvasEditor({ loop, musicFirst });
  const { photo, clip, panel, track } = editor;
  const [finished, setFinished] = useState<Creation>();
  const [opened, setOpened] = useState<string>();
  const load = (uri: string, asClip?: boolean) => (asClip ? editor.loadClip(uri) : editor.loadPhoto(uri));

  useEffect(() => void askPermissions().catch(() => undefined), []);

  const open = useEffectEvent((copy?: string) => {
    setOpened(address);
    if (copy) void load(copy, isClip);
    else cannotOpen();
  });
  useEffect(() => {
    if (!address) return;
    let wanted = true;
    void ownCopy(address, isClip)
      .catch(() => undefined)
      .then((copy) => wanted && open(copy));
    return () => void (wanted = false);
  }, [address, isClip]);

  const pick = useAction(
    async (kind: 'photos' | 'videos') => {
      const [picked] = await picker.library({ kind });
      if (picked) void load(picked.uri, kind === 'videos');
    },
    (error) => (error instanceof UnreadablePhoto ? cannotOpenPhoto() : logFailure('A pick failed', error)),
  );

  const next = useAction(
    async () => {
      if (photo) setFinished({ imageurl: await editor.snapshot(), isimagefile: 'Image' });
      else if (clip) setFinished({ imageurl: clip, isimagefile: 'video' });
    },
    (error) => logFailure('The canvas was not saved', error),
  );

  const waiting = guided && !photo && !clip;
  const loading = editor.loading || (!!address && opened !== address);
  const tools: Tool[] = [
    { label: 'Close', icon: 'close', onPress: () => navigation.goBack() },
    { label: 'Text', icon: 'text', disabled: waiting, onPress: editor.addText },
    { label: 'Photo', icon: 'image-outline', onPress: () => pick.run('photos') },
    { label: 'Video', icon: 'videocam-outline', onPress: () => pick.run('videos') },
    { label: 'Sound', icon: 'musical-notes', onPress: editor.openMusic },
    {
      label: 'Filters',
      icon: 'options-outline',
      disabled: waiting,
      open: panel === 'looks',
      onPress: () => editor.toggle('looks'),
    },
    {
      label: 'Stickers',
      icon: 'happy-outline',
      disabled: waiting,
      open: panel === 'stickers',
      onPress: () => editor.toggle('stickers'),
    },
  ];

  const bottom = (
    <View style={[styles.bottom, { paddingBottom: insets.bottom + 8 }]}>
      <Pill title="Back" />
      <SoundPill name={track.name} fill={V.accent} onRemove={track.remove} />
      {waiting ? null : (
        <Pill
          title={guided ? 'Next' : undefined}
          label="Next: add a caption and share"
          icon="arrow-forward"
          busy={next.busy}
          onPress={next.run}
        />
      )}
    </View>
  );

  return (
    <CanvasEditor
      editor={editor}
      top={
        <ToolRow
          captions={guided}
          tools={guided ? tools : [...tools, { label: 'Volume', icon: 'volume-high-outline' }]}
        />
      }
      bottom={bottom}
      covered={!!finished}
      onClipError={() => {
        editor.dropClip();
        cannotOpen();
      }}
    >
      {loading ? <Spinner size="large" color={V.text} pointerEvents="none" style={styles.middle} /> : null}
      {waiting && !loading ? (
        <View pointerEvents="box-none" style={styles.middle}>
          <Ionicons name="film-outline" size={40} color="rgba(255,255,255,0.7)" />
          <Text style={styles.title}>Add a photo or video</Text>
          <Text style={styles.line}>Then add text, stickers, a filter and a sound before you share it.</Text>
          <View style={styles.choices}>
            <Pill title="Choose photo" onPress={() => pick.run('photos')} />
            <Pill title="Choose video" onPress={() => pick.run('videos')} />
          </View>
        </View>
      ) : null}
      {finished ? (
        <PublishSheet
          kind="CameraReelsSubmit"
          {...finished}
          soundurl={track.choice}
          textoverlays={editor.texts}
          emojioverlays={editor.stickers.map(placeOf)}
          onClose={() => {
            track.resume();
            setFinished(undefined);
          }}
        />
      ) : null}
    </CanvasEditor>
  );
}

const styles = StyleSheet.create({
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: V.space.sm,
    paddingTop: 8,
    paddingHorizontal: V.space.md,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32 },
  title: { marginTop: 14, fontSize: 19, fontWeight: '700', color: V.text },
  line: { marginTop: 6, fontSize: 14.5, lineHeight: 20, textAlign: 'center', color: V.textSecondary },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, marginTop: 18 },
});
