import { Text, type TextProps } from 'react-native';

/**
 * A phone draws each text as one picture. Of one taller than 16,384 pixels, which is 5,461 points, an iPhone shows nothing,
 * and one of many thousand lines would take all its memory.
 */
export const MOST_LINES = 200;

/** A text as a user wrote it: names, posts, codes. It is never searched for phrases to translate. */
export const UserText = (props: TextProps) => <Text {...props} notranslate />;
