/*
 * Lets the user add a mobile number and delivery instructions to an order. The texts belong to the
 * parent: each keystroke goes up through `onContactChange` and comes back as `contact`. All that
 * is kept here is whether the form is open. Folded, it shows what was entered in place of the
 * fields.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { foodForm, PINK, SOFT_PINK } from '../FoodColors';

/** The order stores the instructions as its `email`. */
interface Contact {
  /**
   * Also decides whether the folded form shows anything: while it is empty, instructions alone
   * aren't displayed.
   */
  mobile: string;
  email: string;
}

interface FoodDeliveryAddressProps {
  /**
   * The fields display this value directly, so the parent must pass the changed contact back or
   * typing has no effect.
   */
  contact: Contact;
  /**
   * Gets a whole new contact each time, made by copying the current one and replacing the edited
   * field, so the other field survives.
   */
  onContactChange: (contact: Contact) => void;
}

/** What is typed counts at once: an order may be placed with the form still open. */
export function FoodDeliveryAddress({ contact, onContactChange }: FoodDeliveryAddressProps) {
  // Save and Close both do no more than set this to false. Neither sends anything nor brings back
  // an earlier text.
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.box}>
      <View style={styles.row}>
        <View style={styles.grow}>
          <Text accessibilityRole="header" style={D.font.name}>
            Delivery Instructions
          </Text>
          <Text style={D.font.meta}>Optional Floor or Apt No or tell us how we can find your address easily</Text>
        </View>
        <IconButton
          icon="pencil"
          label="Edit"
          size={17}
          disc={40}
          color={PINK}
          fill={SOFT_PINK}
          onPress={() => setOpen(true)}
        />
      </View>
      {open ? (
        <>
          <Field
            label="Mobile no.:"
            keyboardType="phone-pad"
            autoComplete="tel"
            maxLength={200}
            colors={foodForm}
            value={contact.mobile}
            onChangeText={(mobile) => onContactChange({ ...contact, mobile })}
          />
          <Field
            label="Delivery Instructions :"
            multiline
            maxLength={1000}
            colors={foodForm}
            value={contact.email}
            onChangeText={(email) => onContactChange({ ...contact, email })}
          />
          <View style={styles.row}>
            <Button title="Save" colors={foodForm} style={styles.grow} onPress={() => setOpen(false)} />
            <Button title="Close" variant="grey" style={styles.grow} onPress={() => setOpen(false)} />
          </View>
        </>
      ) : contact.mobile ? (
        <View>
          <UserText style={D.font.body}>{leftToRight(contact.mobile)}</UserText>
          <UserText style={D.font.body}>{contact.email}</UserText>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `grow` gives the two buttons equal widths, and in the heading row leaves the pencil its own
 * size.
 */
const styles = StyleSheet.create({
  box: { gap: D.space.md, paddingHorizontal: D.space.lg, paddingVertical: D.space.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  grow: { flex: 1 },
});
