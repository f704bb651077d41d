import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type AlertButton, type AlertShown, closeAlert, usePopups } from '#/core/tell';
import { Overlay } from './Overlay';

/** Draws alerts where the phone has none of its own. */
export function AlertHost() {
  const shown = usePopups((popups) => popups.alerts[0]);
  // A layer lies where it was when it appeared: a new one for each alert is above whatever is open by then.
  return shown ? <AlertCard key={shown.id} {...shown} /> : null;
}

function AlertCard(shown: AlertShown) {
  const press = (button: AlertButton) => {
    closeAlert(shown.id);
    button.onPress?.();
  };
  const stacked = shown.buttons.length > 2;
  return (
    <Overlay dimmed style={styles.centered}>
      <View style={styles.card} role="alertdialog" aria-label={shown.title}>
        <Text notranslate style={styles.title}>
          {shown.title}
        </Text>
        {shown.message ? (
          <Text notranslate style={styles.message}>
            {shown.message}
          </Text>
        ) : null}
        <View style={[styles.buttons, stacked && styles.stacked]}>
          {shown.buttons.map((button, index) => (
            <Pressable
              key={index}
              accessibilityRole="button"
              onPress={() => press(button)}
              style={({ pressed }) => [styles.button, pressed && { backgroundColor: D.fill }]}
            >
              <Text
                notranslate
                style={[
                  styles.label,
                  button.style === 'destructive' && { color: D.danger },
                  button.style === 'cancel' && styles.cancel,
                ]}
              >
                {button.text}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  centered: { alignItems: 'center', justifyContent: 'center', padding: 32 },
  card: {
    width: '100%',
    maxWidth: 340,
    borderRadius: 16,
    backgroundColor: D.surface,
    paddingTop: 22,
    paddingHorizontal: D.space.sm,
    paddingBottom: D.space.sm,
  },
  title: { ...D.font.title, fontSize: 18, paddingHorizontal: D.space.lg },
  message: { ...D.font.body, color: D.textSecondary, marginTop: D.space.sm, paddingHorizontal: D.space.lg },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: D.space.lg, gap: D.space.xs },
  stacked: { flexDirection: 'column', alignItems: 'flex-end' },
  button: {
    minHeight: 44,
    minWidth: 64,
    paddingHorizontal: D.space.lg,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontSize: 15, fontWeight: '600', color: D.primary },
  cancel: { color: D.textSecondary },
});
