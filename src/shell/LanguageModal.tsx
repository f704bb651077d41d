import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, FlatList, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type LanguageEntry, languageOf } from '#/i18n/languages';
import { t } from '#/i18n/t';
import { useLanguage } from '#/i18n/TranslationProvider';
import { Button } from '#/ui/form/Button';
import { Sheet } from '#/ui/Sheet';
import { findLanguages } from './language/findLanguages';

interface LanguageModalProps {
  visible: boolean;
  onClose: () => void;
}

/** Where the user chooses the app's language. */
export function LanguageModal({ visible, onClose }: LanguageModalProps) {
  const { language, setLanguage } = useLanguage();
  const [search, setSearch] = useState('');
  const [pending, setPending] = useState<string>();
  const [failed, setFailed] = useState<LanguageEntry>();

  const close = () => {
    setSearch('');
    setFailed(undefined);
    onClose();
  };

  const choose = async (entry: LanguageEntry) => {
    if (entry.code === language) return close();
    setFailed(undefined);
    setPending(entry.code);
    const shown = await setLanguage(entry.code);
    setPending(undefined);
    if (shown) close();
    else setFailed(entry);
  };

  const footnote = languageOf(language)?.rtl
    ? 'Switching to a left-to-right language restarts the app.'
    : 'Arabic, Urdu, Persian, Hebrew and Pashto restart the app to switch the layout to right-to-left.';

  return (
    <Sheet visible={visible} onClose={close} title="Language" tall scrolls={false}>
      <View style={styles.search}>
        <Ionicons name="search" size={18} color={D.textSecondary} />
        <TextInput
          value={search}
          onChangeText={setSearch}
          placeholder="Search languages"
          placeholderTextColor={D.textSecondary}
          accessibilityLabel={t('Search languages')}
          autoCorrect={false}
          autoCapitalize="none"
          style={styles.input}
        />
        {search ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('Clear')}
            hitSlop={8}
            onPress={() => setSearch('')}
          >
            <Ionicons name="close-circle" size={18} color={D.textTertiary} />
          </Pressable>
        ) : null}
      </View>
      {failed ? (
        <Text accessibilityRole="alert" style={styles.failed}>
          {`Couldn't download ${failed.english}. Check your connection and try again.`}
        </Text>
      ) : null}
      <FlatList
        data={findLanguages(search, language)}
        keyExtractor={(entry) => entry.code}
        renderItem={({ item }) => (
          <LanguageRow
            entry={item}
            current={item.code === language}
            pending={item.code === pending}
            disabled={!!pending}
            onPress={() => void choose(item)}
          />
        )}
        ListEmptyComponent={
          <Text notranslate style={styles.none}>
            {t('No language matches “{{q}}”.', { q: search })}
          </Text>
        }
        initialNumToRender={14}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
      />
      <Text style={styles.footnote}>{footnote}</Text>
      <Button title="Done" onPress={close} style={styles.done} />
    </Sheet>
  );
}

interface LanguageRowProps {
  entry: LanguageEntry;
  current: boolean;
  pending: boolean;
  disabled: boolean;
  onPress: () => void;
}

function LanguageRow({ entry, current, pending, disabled, onPress }: LanguageRowProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={current}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, current ? styles.current : pressed && styles.pressed]}
    >
      <View style={styles.names}>
        <Text notranslate numberOfLines={1} style={styles.name}>
          {entry.name}
        </Text>
        {entry.code === 'en' ? null : (
          <Text notranslate numberOfLines={1} style={styles.english}>
            {pending ? `${entry.english} · Downloading…` : entry.english}
          </Text>
        )}
      </View>
      {pending ? (
        <ActivityIndicator size="small" color={D.primary} />
      ) : (
        <Ionicons
          name={current ? 'radio-button-on' : 'radio-button-off'}
          size={22}
          color={current ? D.primary : D.divider}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 42,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 12,
    borderRadius: 21,
    backgroundColor: D.page,
  },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 16, color: D.text },
  failed: { ...D.font.meta, color: D.danger, marginHorizontal: 20, marginVertical: 6 },
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginHorizontal: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: D.radius.lg,
  },
  current: { backgroundColor: D.primarySoft },
  pressed: { backgroundColor: D.page },
  names: { flex: 1 },
  name: { ...D.font.name, fontSize: 16 },
  english: { ...D.font.meta, marginTop: 1 },
  none: { ...D.font.body, color: D.textSecondary, textAlign: 'center', padding: 32 },
  footnote: { ...D.font.tiny, color: D.textSecondary, textAlign: 'center', marginHorizontal: 24, marginVertical: 10 },
  done: { marginHorizontal: 16 },
});
