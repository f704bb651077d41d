import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { CallingCodePicker } from '#/ui/form/CallingCodePicker';
import type { Country } from '#/ui/form/country';
import { Field } from '#/ui/form/Field';
import { ScrollScreen } from '#/ui/Screen';
import type { ProfileFields } from '../routes';

interface ProfileFormProps {
  fields: ProfileFields;
  change: (changed: ProfileFields) => void;
  country: Country;
  setCountry: (country: Country) => void;
  busy?: boolean;
  onPhoto?: () => void;
  onSave?: () => void;
}

const PHOTO = 100;

export function ProfileForm({ fields, change, country, setCountry, busy, onPhoto, onSave }: ProfileFormProps) {
  const bound = (name: keyof ProfileFields) => ({
    value: fields[name] ?? '',
    onChangeText: (text: string) => change({ [name]: text }),
  });
  return (
    <ScrollScreen title="Edit Profile" contentStyle={styles.form}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('Change photo')}
        disabled={busy}
        onPress={() => onPhoto?.()}
        style={styles.photo}
      >
        {busy ? <ActivityIndicator size="large" color={D.primary} /> : <Avatar image={fields.image} size={PHOTO} />}
        <View style={styles.camera}>
          <Ionicons name="camera" size={16} color={D.onPrimary} />
        </View>
      </Pressable>
      <Field label="Name" placeholder="Enter your name" autoComplete="name" {...bound('name')} />
      <Field
        label="Email Address"
        placeholder="Enter your username"
        keyboardType="email-address"
        autoComplete="email"
        {...bound('email')}
      />
      <View style={styles.number}>
        <CallingCodePicker value={country} onChange={setCountry} />
        <View style={styles.digits}>
          <Field
            label="Mobile No"
            placeholder="Phone number"
            keyboardType="phone-pad"
            autoComplete="tel"
            {...bound('mobileno')}
          />
        </View>
      </View>
      <Field
        label="Bio "
        placeholder="Write something about yourself"
        multiline
        textAlignVertical="top"
        style={styles.bio}
        {...bound('bio')}
      />
      <Button title="Update" loading={busy} onPress={() => onSave?.()} style={styles.update} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  form: { gap: D.space.md, padding: D.space.lg },
  photo: {
    width: PHOTO,
    height: PHOTO,
    borderRadius: PHOTO / 2,
    alignSelf: 'center',
    justifyContent: 'center',
    marginVertical: D.space.md,
    backgroundColor: D.fill,
  },
  camera: {
    position: 'absolute',
    end: -2,
    bottom: -2,
    padding: 6,
    borderRadius: 17,
    borderWidth: 3,
    borderColor: D.surface,
    backgroundColor: D.primary,
  },
  number: { flexDirection: 'row', gap: D.space.sm },
  digits: { flex: 1 },
  // The label has a line of its own: a long text would scroll through it.
  bio: { minHeight: 80, marginTop: D.space.xxl, paddingTop: 0 },
  update: { marginTop: D.space.sm },
});
