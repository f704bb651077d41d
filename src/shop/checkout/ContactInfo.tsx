import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';

export interface Contact {
  mobile: string;
  email: string;
}

/** How the courier reaches the user. What is typed counts at once: "Pay" may be pressed with the form still open. */
export function ContactInfo({
  contact,
  onContactChange,
}: {
  contact: Contact;
  onContactChange: (contact: Contact) => void;
}) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={D.font.name}>
            Contact Information
          </Text>
          {!open && contact.mobile ? <UserText style={D.font.meta}>{leftToRight(contact.mobile)}</UserText> : null}
          {!open && contact.email ? <UserText style={D.font.meta}>{contact.email}</UserText> : null}
        </View>
        {open ? null : (
          <IconButton
            icon="pencil"
            label="Edit"
            size={17}
            disc={36}
            color={D.onPrimary}
            fill={D.primary}
            onPress={() => setOpen(true)}
          />
        )}
      </View>
      {open ? (
        <>
          <Field
            label="Mobile no.:"
            autoFocus
            keyboardType="phone-pad"
            autoComplete="tel"
            maxLength={200}
            value={contact.mobile}
            onChangeText={(mobile) => onContactChange({ ...contact, mobile })}
          />
          <Field
            label="Email:"
            keyboardType="email-address"
            autoComplete="email"
            maxLength={200}
            value={contact.email}
            onChangeText={(email) => onContactChange({ ...contact, email })}
            onSubmitEditing={close}
          />
          <Button title="Save" onPress={close} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: D.space.md, padding: D.space.md, borderRadius: D.radius.lg, backgroundColor: D.page },
  head: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, minHeight: 36 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
});
