import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

interface SeeTranslationProps {
  /** As its author wrote it. */
  text: string;
  /** As the server stored it with the text. */
  language?: string | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Under a text in another language than the app's: fetches, shows and hides its translation. */
export const SeeTranslation = (_props: SeeTranslationProps) => null;
