import { useState } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { LANGUAGES } from '#/i18n/languages';
import { baseOf, offersTranslation } from '#/i18n/offersTranslation';
import { getLanguage } from '#/i18n/t';
import { translate, type TranslationResult } from '#/i18n/translationApi';
import { UserText } from '#/ui/UserText';

interface SeeTranslationProps {
  /** As its author wrote it. */
  text: string;
  /** As the server stored it with the text. */
  language?: string | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
}

type Status = 'idle' | 'loading' | 'shown' | 'hidden' | 'failed';

const nameOf = (code: string) =>
  (
    LANGUAGES.find((entry) => entry.code.toLowerCase() === code.toLowerCase()) ??
    LANGUAGES.find((entry) => baseOf(entry.code) === baseOf(code))
  )?.english;

/** Under a text in another language than the app's: fetches, shows and hides its translation. */
export const SeeTranslation = (props: SeeTranslationProps) =>
  // An edited text is another text.
  offersTranslation(props.text, props.language) ? <TranslationLink key={props.text} {...props} /> : null;

function TranslationLink({ text, language, style, textStyle, linkStyle }: SeeTranslationProps) {
  const [status, setStatus] = useState<Status>('idle');
  const [translation, setTranslation] = useState<TranslationResult>();

  const toggle = async () => {
    if (status === 'shown') return setStatus('hidden');
    if (translation?.text) return setStatus('shown');
    setStatus('loading');
    const result = await translate(text, getLanguage()).catch(() => undefined);
    setTranslation(result);
    setStatus(result?.text ? 'shown' : 'failed');
  };

  const source = nameOf(translation?.source ?? language ?? '');
  const labels: Record<Status, string> = {
    idle: 'See translation',
    loading: 'See translation',
    hidden: 'See translation',
    shown: source ? `Translated from ${source} · See original` : 'See original',
    failed: 'Translation failed. Tap to retry.',
  };
  return (
    <View style={style}>
      {status === 'shown' ? <UserText style={[styles.translation, textStyle]}>{translation?.text}</UserText> : null}
      <Pressable
        accessibilityRole="button"
        disabled={status === 'loading'}
        hitSlop={{ top: 6, bottom: 6 }}
        onPress={() => void toggle()}
        style={styles.link}
      >
        <Text style={[styles.label, linkStyle]}>{labels[status]}</Text>
        {status === 'loading' ? <ActivityIndicator size="small" color={D.textSecondary} /> : null}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  translation: { ...D.font.body, marginTop: 6 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, marginTop: D.space.xs },
  label: { fontSize: 13, fontWeight: '600', color: D.textSecondary },
});
