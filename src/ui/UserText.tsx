import { Text, type TextProps } from 'react-native';
import { MOST_LINES } from '#/platform/mostLines';

/** A text as a user wrote it: names, posts, codes. It is never searched for phrases to translate. */
export const UserText = ({ numberOfLines = MOST_LINES, ...props }: TextProps) => (
  <Text {...props} numberOfLines={numberOfLines} notranslate />
);
