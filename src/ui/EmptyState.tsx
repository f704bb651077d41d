import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from './form/Button';
import type { IconName } from './IconButton';

/** `children` are buttons, where one `action` isn't enough. */
interface EmptyStateProps extends PropsWithChildren {
  icon: IconName;
  title: string;
  message?: string;
  action?: string;
  onAction?: () => void;
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** In place of rows: that there are none, or that they couldn't be loaded. */
export function EmptyState({ icon, title, message, action, onAction, busy, style, children }: EmptyStateProps) {
  return (
    <View style={[styles.box, style]}>
      <View style={styles.disc}>
        <Ionicons name={icon} size={34} color={D.textTertiary} />
      </View>
      <Text style={styles.title}>{title}</Text>
      {message ? <Text style={styles.message}>{message}</Text> : null}
      {action ? (
        <Button title={action} onPress={onAction} loading={busy} variant="outline" style={styles.action} />
      ) : null}
      {children ? <View style={styles.buttons}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, paddingVertical: 48 },
  disc: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.fill,
    marginBottom: D.space.lg,
  },
  title: { ...D.font.title, textAlign: 'center' },
  message: { ...D.font.body, color: D.textSecondary, textAlign: 'center', marginTop: 6, maxWidth: 320 },
  action: { marginTop: D.space.xl, minWidth: 140 },
  buttons: { marginTop: D.space.xl, minWidth: 220, gap: D.space.sm },
});
