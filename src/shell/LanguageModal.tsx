import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type LanguageEntry, languageOf } from '#/i18n/languages';
import { t } from '#/i18n/t';
import { useLanguage } from '#/i18n/TranslationProvider';
import { AlertText } from '#/ui/AlertText';
import { Button } from '#/ui/form/Button';
import { OptionRow } from '#/ui/form/OptionRow';
import { SearchField } from '#/ui/form/SearchField';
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

  const open = useRef(visible);
  useEffect(() => {
    open.current = visible;
    return () => {
      open.current = false;
    };
  }, [visible]);

  const close = () => {
    setSearch('');
    setFailed(undefined);
    onClose();
  };

  const choose = async (entry: LanguageEntry) => {
    setFailed(undefined);
    setPending(entry.code);
    const shown = await setLanguage(entry.code, () => open.current);
    setPending(undefined);
    if (!shown) setFailed(entry);
    else if (open.current) close();
  };

  const hintOf = ({ code, english }: LanguageEntry) =>
    code === 'en' ? undefined : code === pending ? `${t(english)} · ${t('Downloading…')}` : english;

  const footnote = languageOf(language)?.rtl
    ? 'Switching to a left-to-right language restarts the app.'
    : 'Arabic, Urdu, Persian, Hebrew and Pashto restart the app to switch the layout to right-to-left.';

  return (
    <Sheet visible={visible} onClose={close} title="Language" tall scrolls={false}>
      <SearchField placeholder="Search languages" value={search} onChangeText={setSearch} style={styles.search} />
      {failed ? (
        <AlertText style={styles.failed}>
          {`Couldn't download ${failed.english}. Check your connection and try again.`}
        </AlertText>
      ) : null}
      <FlatList
        key={search}
        data={findLanguages(search, language)}
        keyExtractor={(entry) => entry.code}
        renderItem={({ item }) => (
          <OptionRow
            notranslate
            label={item.name}
            hint={hintOf(item)}
            selected={item.code === language}
            busy={item.code === pending}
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

const styles = StyleSheet.create({
  search: { marginHorizontal: D.space.lg, marginBottom: D.space.sm },
  failed: { ...D.font.meta, color: D.danger, marginHorizontal: D.space.xl, marginVertical: 6 },
  list: { flex: 1 },
  none: { ...D.font.body, color: D.textSecondary, textAlign: 'center', padding: 32 },
  footnote: {
    ...D.font.tiny,
    color: D.textSecondary,
    textAlign: 'center',
    marginHorizontal: D.space.xxl,
    marginVertical: 10,
  },
  done: { marginHorizontal: D.space.lg },
});
