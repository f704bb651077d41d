import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { GooglePayButton } from '#/platform/GooglePayButton';
import { Sheet } from '#/ui/Sheet';
import { Spinner } from '#/ui/Spinner';
import { Sum } from './Sum';
import type { Payment } from './usePayment';

/** First the ways to pay, then the one chosen. One layer for both: iOS opens none while another is closing. */
export function PaymentSheet({ sheet, method, openGooglePay, pay, closeSheet }: Payment) {
  if (!sheet) return null;
  const paying = sheet.shows === 'googlepay';
  const ink = method ? D.onPrimary : D.text;
  return (
    <Sheet
      visible
      title={paying ? 'Google Pay' : 'Select Payment Method'}
      onClose={closeSheet}
      closeOnBackdrop={!pay.busy}
    >
      {paying ? (
        <View style={styles.content}>
          <Text style={D.font.name}>{sheet.assigned.name}</Text>
          <Sum chosen={sheet.assigned} />
          {pay.busy ? (
            <Spinner style={styles.button} />
          ) : (
            <GooglePayButton
              label={t('Pay with Google Pay')}
              onPress={() => pay.run(sheet.assigned)}
              style={styles.button}
            />
          )}
        </View>
      ) : (
        <View style={styles.content}>
          <Pressable role="button" onPress={openGooglePay} style={[styles.method, method && styles.chosen]}>
            <Ionicons name="logo-google" size={22} color={ink} />
            <Text style={[styles.name, { color: ink }]}>Google Pay</Text>
            <Ionicons name="chevron-forward" size={20} color={ink} />
          </Pressable>
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: D.space.md, paddingHorizontal: D.space.lg, paddingVertical: D.space.sm },
  button: { height: 48, padding: 0, justifyContent: 'center', marginTop: D.space.sm },
  method: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    borderRadius: D.radius.lg,
    backgroundColor: D.raised,
  },
  chosen: { backgroundColor: D.primary },
  name: { ...D.font.name, flex: 1, fontSize: 16 },
});
