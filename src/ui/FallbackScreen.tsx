import { ScrollView, StyleSheet, Text } from 'react-native';
import { useAction } from '#/core/useAction';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from './form/Button';

export interface FallbackScreenProps {
  kind: 'offline' | 'crash' | 'server' | 'notFound';
  title?: string;
  message?: string;
  primaryLabel?: string;
  onPrimary?: () => unknown;
  secondaryLabel?: string;
  onSecondary?: () => void;
  /** For the developer; it isn't shown. */
  detail?: string;
  /** Off: only as tall as its content. */
  fullScreen?: boolean;
}

const texts = {
  offline: ["You're offline", "Check your Wi-Fi or mobile data. We'll reconnect as soon as your connection is back.", 'Try again'],
  crash: ['Something went wrong', "This page ran into a problem. It's not you, it's us — we're on it. Try again, or go back to where you were.", 'Try again'],
  server: ["We can't reach Plendi right now", "Your internet is fine, but our servers aren't answering. This usually clears up in a minute.", 'Try again'],
  notFound: ["This content isn't available", "It may have been removed, or it's only visible to some people.", 'Go back'],
} as const;

/** A whole page in place of one that can't be shown. */
export function FallbackScreen({ kind, title, message, primaryLabel, onPrimary, secondaryLabel, onSecondary, fullScreen = true }: FallbackScreenProps) {
  const { run, busy } = useAction(async () => onPrimary?.(), () => undefined);
  return (
    <ScrollView style={fullScreen && styles.full} contentContainerStyle={styles.page} bounces={false}>
      <Text accessibilityRole="header" style={styles.title}>{title || texts[kind][0]}</Text>
      <Text style={styles.message}>{message || texts[kind][1]}</Text>
      {onPrimary ? <Button title={primaryLabel || texts[kind][2]} onPress={run} loading={busy} style={styles.primary} /> : null}
      {onSecondary && secondaryLabel ? <Text accessibilityRole="button" onPress={onSecondary} style={styles.secondary}>{secondaryLabel}</Text> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1, backgroundColor: D.surface },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, paddingVertical: 40 },
  title: { fontSize: 22, fontWeight: '700', color: D.text, textAlign: 'center', marginTop: 18 },
  message: { fontSize: 15, lineHeight: 21, color: D.textSecondary, textAlign: 'center', marginTop: 8, maxWidth: 320 },
  primary: { marginTop: 26, minWidth: 200, borderRadius: D.radius.md },
  secondary: { marginTop: 12, padding: 10, fontSize: 15, fontWeight: '600', color: D.primary },
});
