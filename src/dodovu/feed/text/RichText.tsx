import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { NamedPerson } from '../records';
import { directionOf } from '#/i18n/directionOf';
import { piecesOf } from './pieces';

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
export const RichText = ({
  text,
  style,
  linkStyle,
  mentionedUsers,
  onMentionPress,
  onHashtagPress,
  numberOfLines,
}: RichTextProps) => (
  <Text notranslate style={style} numberOfLines={numberOfLines}>
    {piecesOf(text ?? '', mentionedUsers).map(({ text: piece, tag, person }, index) => {
      if (tag === undefined && !person) return piece;
      const open = person
        ? onMentionPress && (() => onMentionPress(person))
        : onHashtagPress && (() => onHashtagPress(tag!));
      // The sign has no direction of its own: in a sentence of other letters it would stand behind the name.
      return (
        <Text
          key={index}
          notranslate
          accessibilityRole={open && 'link'}
          onPress={open}
          style={[styles.link, linkStyle]}
        >
          {directionOf(piece) + piece}
        </Text>
      );
    })}
  </Text>
);

const styles = StyleSheet.create({
  link: { color: D.primary, fontWeight: '600' },
});
