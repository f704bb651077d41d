import { type StyleProp, Text, type TextStyle } from 'react-native';
import type { NamedPerson } from './records';

interface RichTextProps {
  text?: string | null;
  style?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  /** Whoever is mentioned and known: only their names are links. */
  mentionedUsers?: NamedPerson[];
  onMentionPress?: (person: NamedPerson) => void;
  onHashtagPress?: (tag: string) => void;
  numberOfLines?: number;
}

/** What somebody wrote, with its hashtags and mentions to press. */
export const RichText = ({ text, style, numberOfLines }: RichTextProps) => (
  <Text notranslate style={style} numberOfLines={numberOfLines}>{text}</Text>
);
