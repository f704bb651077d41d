import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { AlertText } from '#/ui/AlertText';
import { Button } from '#/ui/form/Button';
import { OptionRow } from '#/ui/form/OptionRow';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { Sheet } from '#/ui/Sheet';
import { Spinner } from '#/ui/Spinner';
import { type Form, type FormRow, forms } from './forms';
import { useMessengerSettings } from './useMessengerSettings';

/** The screen of each route in `forms`. */
export default function SettingsForm({ route }: ScreenProps<keyof typeof forms>) {
  const { section, note, rows }: Form = forms[route.name];
  const { settings, ready, saving, error, update, reload } = useMessengerSettings();
  const [choosing, setChoosing] = useState<FormRow>();
  const values: Record<string, unknown> = settings[section];
  const disabled = !ready || saving;
  const close = () => setChoosing(undefined);

  function save(key: string, value: unknown) {
    close();
    update({ [section]: { [key]: value } }).catch(({ message }: Error) => alert('Settings not saved', message));
  }

  return (
    <ScrollScreen contentStyle={styles.page}>
      {note ? <Text style={styles.note}>{note}</Text> : null}
      {error ? (
        <Pressable role="button" onPress={() => void reload()}>
          <AlertText notranslate style={styles.error}>{`${t(error)} ${t('Tap to retry.')}`}</AlertText>
        </Pressable>
      ) : null}
      {!ready && !error ? <Spinner style={styles.spinner} /> : null}
      {rows.map((row: FormRow) => {
        const { key, title, options, detail } = row;
        if (!options) {
          const on = values[key] === true;
          return (
            <SwitchRow
              key={key}
              title={title}
              subtitle={detail}
              value={on}
              disabled={disabled}
              onChange={(next) => save(key, next)}
            />
          );
        }
        const chosen = options.find(([value]) => value === values[key])?.[1] ?? '';
        return (
          <View key={key} style={disabled && styles.disabled}>
            <NavRow
              title={title}
              subtitle={chosen}
              label={`${t(title)}, ${t(chosen)}`}
              disabled={disabled}
              onPress={() => setChoosing(row)}
            />
            {detail ? <Text style={styles.detail}>{detail}</Text> : null}
          </View>
        );
      })}
      {saving ? <Spinner aria-label={t('Saving settings')} style={styles.spinner} /> : null}
      {choosing ? (
        <Sheet visible placement="center" title={choosing.title} onClose={close}>
          <View style={styles.options}>
            {choosing.options?.map(([value, label]) => (
              <OptionRow
                key={value}
                label={label}
                selected={value === values[choosing.key]}
                onPress={() => save(choosing.key, value)}
              />
            ))}
          </View>
          <Button title="Cancel" variant="plain" onPress={close} style={styles.cancel} />
        </Sheet>
      ) : null}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  page: { paddingVertical: D.space.sm },
  note: {
    ...D.font.meta,
    lineHeight: 19,
    marginHorizontal: D.space.lg,
    marginVertical: D.space.sm,
    padding: D.space.md,
    borderRadius: D.radius.lg,
    backgroundColor: D.raised,
  },
  error: { ...D.font.body, color: D.danger, paddingHorizontal: D.space.lg, paddingVertical: D.space.md },
  spinner: { padding: D.space.md },
  disabled: { opacity: 0.5 },
  detail: {
    ...D.font.tiny,
    lineHeight: 17,
    color: D.textSecondary,
    paddingHorizontal: D.space.lg,
    paddingBottom: D.space.md,
  },
  options: { paddingVertical: D.space.sm },
  cancel: { marginHorizontal: D.space.lg, marginBottom: D.space.lg },
});
