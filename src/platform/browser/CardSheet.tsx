import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { ActivityIndicator, Modal, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { direction } from '../direction';
import { type Card, digitsOf, faultOf, shown } from './card';

interface CardSheetProps<Answer> {
  merchant: string;
  /** Without one the card is only saved. */
  amount?: string;
  /** Offers the test cards to choose from, as Google Pay offers the user's own. */
  wallet: boolean;
  /** When it rejects, the sheet stays for another try. */
  submit: (cardNumber: string) => Promise<Answer>;
}

/** Lies above the app, as the provider's own does. Gives nothing when the user closes it. */
export function showCardSheet<Answer>(props: CardSheetProps<Answer>) {
  const root = createRoot(document.createElement('div'));
  return new Promise<Answer | undefined>((end) => root.render(<CardSheet {...props} onEnd={end} />)).finally(() =>
    root.unmount(),
  );
}

function CardSheet<Answer>({
  merchant,
  amount,
  wallet,
  submit,
  onEnd,
}: CardSheetProps<Answer> & { onEnd: (answer?: Answer) => void }) {
  const [card, setCard] = useState<Card>({ number: wallet ? samples[0][1] : '', expiry: '', code: '' });
  const [fault, setFault] = useState<string>();
  const [busy, setBusy] = useState(false);

  // Money that is on its way can't be called back.
  const close = () => busy || onEnd();

  function send() {
    const found = wallet ? undefined : faultOf(card, new Date());
    setFault(found);
    if (found || busy) return;
    setBusy(true);
    submit(digitsOf(card.number)).then(onEnd, () => {
      setBusy(false);
      setFault('Something went wrong. Please try again.');
    });
  }

  const field = (name: keyof Card, label: string, placeholder: string) => (
    <View style={styles.field}>
      <Text id={`card-${name}`} style={styles.label}>
        {label}
      </Text>
      <TextInput
        aria-labelledby={`card-${name}`}
        inputMode="numeric"
        placeholder={placeholder}
        placeholderTextColor="#8A8D91"
        value={card[name]}
        readOnly={busy}
        onChangeText={(text) => setCard({ ...card, [name]: shown[name](text) })}
        onSubmitEditing={send}
        style={styles.input}
      />
    </View>
  );

  return (
    <Modal transparent onRequestClose={close}>
      <View {...direction.root} style={styles.backdrop}>
        <ScrollView style={styles.sheet} contentContainerStyle={styles.content}>
          <View style={styles.row}>
            <Text notranslate role="heading" style={styles.merchant}>
              {merchant}
            </Text>
            <Pressable role="button" onPress={close} style={styles.close}>
              <Text style={styles.closeTitle}>Close</Text>
            </Pressable>
          </View>
          {wallet ? (
            samples.map(([title, number]) => (
              <Pressable
                key={number}
                role="radio"
                aria-checked={number === card.number}
                disabled={busy}
                onPress={() => setCard({ ...card, number })}
                style={[styles.saved, number === card.number && styles.chosen]}
              >
                <Text style={styles.savedTitle}>{title}</Text>
                <Text style={[styles.label, styles.digits]}>•••• {number.slice(-4)}</Text>
              </Pressable>
            ))
          ) : (
            <>
              <View style={styles.row}>{field('number', 'Card number', '1234 1234 1234 1234')}</View>
              <View style={styles.row}>
                {field('expiry', 'Expiry date', 'MM/YY')}
                {field('code', 'Security code', '123')}
              </View>
            </>
          )}
          {fault ? (
            <Text role="alert" style={styles.fault}>
              {fault}
            </Text>
          ) : null}
          <Pressable role="button" aria-busy={busy} onPress={send} style={styles.button}>
            {busy ? <ActivityIndicator color="#FFFFFF" /> : null}
            <Text style={styles.buttonTitle}>{amount ? 'Pay' : 'Save card'}</Text>
            {amount ? <Text style={styles.buttonTitle}>{amount}</Text> : null}
          </Pressable>
          {wallet ? null : (
            <View style={styles.samples}>
              {samples.map(([title, number]) => (
                <View key={number} style={styles.sample}>
                  <Text style={styles.note}>{title}</Text>
                  <Text style={[styles.note, styles.digits]}>{number}</Text>
                </View>
              ))}
            </View>
          )}
        </ScrollView>
      </View>
    </Modal>
  );
}

const samples = [
  ['Test card that pays', '4242 4242 4242 4242'],
  ['Test card that is declined', '4000 0000 0000 0002'],
];

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    flexGrow: 0,
    width: '100%',
    maxWidth: 480,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: '#FFFFFF',
  },
  content: { padding: 20, paddingTop: 12, gap: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  merchant: { flex: 1, fontSize: 19, fontWeight: '700', color: '#050505' },
  close: { minHeight: 44, minWidth: 44, justifyContent: 'center' },
  closeTitle: { fontSize: 15, fontWeight: '600', color: '#1877F2' },
  field: { flex: 1, gap: 6 },
  label: { fontSize: 13, fontWeight: '600', color: '#65676B' },
  input: {
    height: 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: '#CED0D4',
    borderRadius: 10,
    fontSize: 16,
    color: '#050505',
    writingDirection: 'ltr',
  },
  saved: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: '#CED0D4',
    borderRadius: 10,
  },
  chosen: { borderColor: '#1877F2', backgroundColor: '#E7F3FF' },
  savedTitle: { flex: 1, fontSize: 15, color: '#050505' },
  fault: { fontSize: 14, color: '#D93025' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 50,
    borderRadius: 10,
    backgroundColor: '#1877F2',
  },
  buttonTitle: { fontSize: 16, fontWeight: '700', color: '#FFFFFF' },
  samples: { gap: 4, padding: 12, borderRadius: 10, backgroundColor: '#F0F2F5' },
  sample: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  note: { fontSize: 12, color: '#65676B' },
  digits: { writingDirection: 'ltr' },
});
