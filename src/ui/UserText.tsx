import { Text, type TextProps } from 'react-native';

/** A text as a user wrote it: names, posts, codes. It is never searched for phrases to translate. */
export const UserText = (props: TextProps) => <Text {...props} notranslate />;
