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

/** How the courier reaches the user: two lines, and a form in their place while they are edited. */
export function ContactInfo({
  contact,
  onContactChange,
}: {
  contact: Contact;
  onContactChange: (contact: Contact) => void;
}) {
  const [typed, setTyped] = useState<Contact>();
  const save = (saved: Contact) => {
    onContactChange(saved);
    setTyped(undefined);
  };
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={D.font.name}>
            Contact Information
          </Text>
          {!typed && contact.mobile ? <UserText style={D.font.meta}>{leftToRight(contact.mobile)}</UserText> : null}
          {!typed && contact.email ? <UserText style={D.font.meta}>{contact.email}</UserText> : null}
        </View>
        {typed ? null : (
          <IconButton
            icon="pencil"
            label="Edit"
            size={17}
            disc={36}
            color={D.onPrimary}
            fill={D.primary}
            onPress={() => setTyped(contact)}
          />
        )}
      </View>
      {typed ? (
        <>
          <Field
            label="Mobile no.:"
            autoFocus
            keyboardType="phone-pad"
            maxLength={200}
            value={typed.mobile}
            onChangeText={(mobile) => setTyped({ ...typed, mobile })}
          />
          <Field
            label="Email:"
            keyboardType="email-address"
            autoCapitalize="none"
            maxLength={200}
            value={typed.email}
            onChangeText={(email) => setTyped({ ...typed, email })}
            onSubmitEditing={() => save(typed)}
          />
          <Button title="Save" onPress={() => save(typed)} />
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
