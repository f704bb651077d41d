import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { GrowingInput } from '#/ui/form/GrowingInput';
import { IconButton } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';
import { Preview } from './Preview';

interface SubmitPostTemplateProps {
  /** The rendered video's path. */
  videourl: string;
  loading: boolean;
  onSubmit: (caption: string) => void;
  onClose: () => void;
}

/** Draw it only while it is open. */
export function SubmitPostTemplate({ videourl, loading, onSubmit, onClose }: SubmitPostTemplateProps) {
  const [caption, setCaption] = useState('');
  return (
    <Sheet visible label="Submit to Reels" scrolls={false} closeOnBackdrop={false} onClose={onClose}>
      <Pressable accessible={false} tabIndex={-1} onPress={() => Keyboard.dismiss()} style={styles.head}>
        <IconButton icon="close" label="Close" onPress={onClose} />
        <Button title="Submit" compact loading={loading} disabled={!caption.trim()} onPress={() => onSubmit(caption)} />
      </Pressable>
      <Preview uri={mediaUrl(videourl)!} style={styles.preview} />
      <View style={styles.field}>
        <GrowingInput
          placeholder="What’s on your mind?"
          value={caption}
          onChangeText={setCaption}
          style={styles.caption}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  // It gives way to the keyboard.
  preview: { height: 400, flexShrink: 1 },
  field: { height: 120, marginTop: D.space.lg, marginHorizontal: D.space.lg },
  caption: { paddingVertical: D.space.md, borderRadius: D.radius.lg, textAlignVertical: 'top' },
});
