import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import type { DodovuPost } from './records';

interface SaveModalProps {
  visible: boolean;
  savedata: DodovuPost;
  onClose: () => void;
  onSave: (post: DodovuPost) => void;
}

/** Asks whether a post or reel is to be kept. */
export const SaveModal = ({ visible, savedata, onClose, onSave }: SaveModalProps) => (
  <Sheet visible={visible} onClose={onClose} label="Save" closeOnBack={false}>
    <View style={styles.head}>
      <UserText numberOfLines={1} style={styles.title}>
        {savedata.videoTitle}
      </UserText>
      <IconButton icon="bookmark-outline" label="Close" onPress={onClose} />
    </View>
    <Button title="Save Reel" icon="bookmark" onPress={() => onSave(savedata)} style={styles.save} />
  </Sheet>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 52,
    paddingHorizontal: D.space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  title: { ...D.font.name, flex: 1 },
  save: { margin: D.space.lg },
});
