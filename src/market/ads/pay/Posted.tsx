import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import type { IconName } from '#/ui/IconButton';
import { ScrollScreen } from '#/ui/Screen';

interface PostedProps {
  title: string;
  message: string;
  action: string;
  icon?: IconName;
  onAction: () => void;
}

/** The page on which posting an ad ends. */
export const Posted = ({ title, message, action, icon, onAction }: PostedProps) => (
  <ScrollScreen
    width={D.column.form}
    contentStyle={styles.content}
    footer={<Button title={action} icon={icon} onPress={onAction} style={styles.action} />}
  >
    <View style={styles.disc}>
      <Ionicons name="checkmark-circle" size={96} color={D.online} />
    </View>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.message}>{message}</Text>
  </ScrollScreen>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: D.space.sm, padding: 32 },
  disc: {
    width: 140,
    height: 140,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: D.space.lg,
    borderRadius: D.radius.pill,
    backgroundColor: '#E6F6EA',
  },
  title: { ...D.font.title, fontSize: 24, textAlign: 'center' },
  message: { ...D.font.body, fontSize: 16, lineHeight: 22, color: D.textSecondary, textAlign: 'center' },
  action: { margin: D.space.xxl },
});
