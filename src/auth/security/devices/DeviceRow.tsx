import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';
import type { DeviceSession } from './records';

interface DeviceRowProps extends PropsWithChildren {
  device: DeviceSession;
  icon: IconName;
  /** A device is being signed out. */
  busy: boolean;
  onSignOut: (device: DeviceSession) => void;
}

/** A signed-in device. Its children say when it was used last; this one needs no such line, and no way out. */
export function DeviceRow({ device, icon, busy, onSignOut, children }: DeviceRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.disc}>
        <Ionicons name={icon} size={22} color={D.text} />
      </View>
      <View style={styles.texts}>
        <Text notranslate numberOfLines={1} style={D.font.name}>
          {device.deviceName}
        </Text>
        {device.current ? <Text style={styles.current}>This device</Text> : children}
        {device.location ? (
          <Text notranslate numberOfLines={2} style={D.font.meta}>
            {device.location}
          </Text>
        ) : null}
      </View>
      {device.current ? null : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('Sign out {{name}}', { name: device.deviceName })}
          disabled={busy}
          hitSlop={14}
          onPress={() => onSignOut(device)}
          style={({ pressed }) => (pressed || busy) && { opacity: 0.5 }}
        >
          <Text style={styles.signOut}>Sign out</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, minHeight: 68, paddingVertical: 10 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.page,
  },
  texts: { flex: 1, gap: 1 },
  current: { ...D.font.meta, color: '#1E7E34', fontWeight: '600' },
  signOut: { ...D.font.action, color: D.danger },
});
