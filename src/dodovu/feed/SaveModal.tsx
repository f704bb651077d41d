import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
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
      <Pressable accessibilityRole="button" accessibilityLabel={t('Close')} hitSlop={12} onPress={onClose}>
        <Ionicons name="bookmark-outline" size={24} color={D.text} />
      </Pressable>
    </View>
    <Button title="Save Reel" icon="bookmark" onPress={() => onSave(savedata)} style={styles.save} />
  </Sheet>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  title: { ...D.font.name, flex: 1 },
  save: { margin: 16 },
});
