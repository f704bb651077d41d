import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { QrCode } from '#/ui/QrCode';
import { ScrollScreen } from '#/ui/Screen';

/** The same for everybody: what a personal code is to hold hasn't been decided. */
const PLACEHOLDER = '12345678901234567890123';

/** A page that nothing leads to yet: the user's own QR code. */
export default function ScanNumber({ route }: ScreenProps<'ScanNumber'>) {
  const user = route.params?.userinfo;
  return (
    <ScrollScreen
      title="QR Code"
      actions={<Ionicons name="ellipsis-vertical" size={20} color={D.text} />}
      background={D.page}
      width="100%"
      contentStyle={styles.content}
    >
      <View style={styles.card}>
        <Avatar image={user?.image} size={D.avatar.xl} />
        <Text notranslate numberOfLines={2} style={styles.name}>
          {user?.name}
        </Text>
        <QrCode text={PLACEHOLDER} size={200} />
        <Text style={styles.text}>Scan this QR code to connect instantly</Text>
      </View>
      <View style={styles.pill}>
        <Ionicons name="scan-outline" size={20} color={D.onPrimary} />
        <Text style={styles.pillText}>Scan Barcode</Text>
      </View>
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: D.space.xxl, padding: D.space.lg },
  card: {
    alignItems: 'center',
    gap: D.space.md,
    width: '100%',
    maxWidth: 340,
    paddingVertical: 28,
    paddingHorizontal: D.space.lg,
    borderRadius: D.radius.xl,
    backgroundColor: D.surface,
  },
  name: { ...D.font.title, textAlign: 'center' },
  text: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    height: 48,
    paddingHorizontal: D.space.xxl,
    borderRadius: D.radius.pill,
    backgroundColor: D.primary,
  },
  pillText: { ...D.font.name, color: D.onPrimary },
});
