import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';
import { liveColors } from '../room/look';

interface SuccessModalProps {
  /** Comes with a green check. */
  title?: string;
  message: string;
  onClose: () => void;
}

/** Says what has become of a viewer's request or gift. */
export const SuccessModal = ({ title, message, onClose }: SuccessModalProps) => (
  <Sheet visible placement="center" label={title ?? message} closeOnBackdrop={false} onClose={onClose}>
    <View style={styles.body}>
      <IconButton icon="close" label="Close" color={D.textSecondary} onPress={onClose} style={styles.close} />
      {title ? (
        <>
          <Ionicons name="checkmark-circle" size={64} color={D.online} />
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
        </>
      ) : null}
      <Text style={[styles.message, !!title && styles.secondary]}>{message}</Text>
      <Button title="OK" colors={liveColors} onPress={onClose} style={styles.button} />
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: D.space.xs, paddingHorizontal: D.space.lg, paddingBottom: D.space.xs },
  close: { alignSelf: 'flex-end' },
  title: { ...D.font.title, fontSize: 19, textAlign: 'center' },
  message: { ...D.font.body, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  secondary: { color: D.textSecondary },
  button: { alignSelf: 'stretch', marginTop: D.space.lg },
});
