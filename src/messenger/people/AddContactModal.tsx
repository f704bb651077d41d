import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { plainDigits } from '#/core/digits';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { contacts } from '#/platform/contacts';
import { permissions } from '#/platform/permissions';
import { Button } from '#/ui/form/Button';
import { CallingCodePicker } from '#/ui/form/CallingCodePicker';
import { type Country, fullNumber, UAE } from '#/ui/form/country';
import { Field } from '#/ui/form/Field';
import { Sheet } from '#/ui/Sheet';

/** An address book is used abroad as well: here a landline of the Emirates gets its calling code, too. */
function wholeNumber(chosen: Country, typed: string) {
  const digits = plainDigits(typed);
  // The form opens on +1, and no number there begins with a zero: this one was typed as people here dial it.
  const country = chosen.callingCode === '1' && digits.startsWith('0') ? UAE : chosen;
  const isLandline = country.callingCode === UAE.callingCode && !typed.includes('+') && /^[234679]\d{7}$/.test(digits);
  return isLandline ? `+${UAE.callingCode}${digits}` : fullNumber(country, typed);
}

/** Writes a contact into the phone's address book. */
export function AddContactModal({ onClose }: { onClose: () => void }) {
  const [name, setName] = useState('');
  const [country, setCountry] = useState<Country>({ code: 'US', callingCode: '1' });
  const [number, setNumber] = useState('');
  const [email, setEmail] = useState('');
  const [group, setGroup] = useState('');

  const add = useAction(
    async () => {
      if (!name.trim() || !number.trim()) return alert('Error', 'Name and phone number are required');
      if (!(await permissions.request('writeContacts'))) return alert('Permission Denied', 'Cannot write contacts');
      await contacts.add({ name, number: wholeNumber(country, number), email });
      onClose();
      alert('Success', 'Contact added successfully');
    },
    () => alert('Error', 'Failed to add contact'),
  );

  return (
    <Sheet visible placement="center" title="Add Contact" closeOnBackdrop={false} onClose={onClose}>
      <View style={styles.form}>
        <Field label="Full Name" value={name} onChangeText={setName} autoCapitalize="words" autoCorrect={false} />
        <View style={styles.row}>
          <CallingCodePicker value={country} onChange={setCountry} />
          <View style={styles.wide}>
            <Field label="Phone Number" value={number} onChangeText={setNumber} keyboardType="phone-pad" />
          </View>
        </View>
        <Field
          label="Email (optional)"
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
        />
        <Field label="Group (optional)" value={group} onChangeText={setGroup} />
        <View style={styles.row}>
          <Button title="Add" loading={add.busy} onPress={() => void add.run()} style={styles.wide} />
          <Button title="Cancel" variant="plain" onPress={onClose} style={styles.wide} />
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  form: { gap: D.space.md, padding: D.space.lg },
  row: { flexDirection: 'row', gap: D.space.sm },
  wide: { flex: 1 },
});
