import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';

interface CameraSheetProps extends PropsWithChildren {
  label: string;
  /** Beside the camera. */
  heading: ReactNode;
  /** It can't be closed meanwhile. */
  loading?: boolean;
  onClose: () => void;
}

/** Asks the host about going on camera: the own, or a viewer's. */
export const CameraSheet = ({ label, heading, loading, onClose, children }: CameraSheetProps) => (
  <Sheet visible label={label} onClose={onClose} closeOnBack={!loading} closeOnBackdrop={!loading}>
    <View style={styles.body}>
      <View style={styles.head}>
        <View style={styles.disc}>
          <Ionicons name="videocam" size={26} color={V.accent} />
        </View>
        <View style={styles.heading}>{heading}</View>
        <IconButton
          icon="close"
          label="Close"
          color={D.textSecondary}
          disabled={loading}
          onPress={onClose}
          style={styles.close}
        />
      </View>
      {children}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  body: { gap: D.space.lg, paddingHorizontal: D.space.lg, paddingVertical: D.space.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  disc: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.dangerSoft,
  },
  heading: { flex: 1, gap: 2 },
  close: { alignSelf: 'flex-start' },
});
