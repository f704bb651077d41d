/*
 * Builds one centred sentence from `lead` and two pressable links, which open pages below
 * `WEB_URL`.
 */
import { StyleSheet, Text } from 'react-native';
import { WEB_URL } from '#/core/config';
import { openWeb } from '#/core/links';
import { DodovuPalette as D } from '#/core/theme/palette';
import { C } from './colors';

/** Names the terms that somebody agrees to; `lead` says by doing what. */
export function TermsLine({ lead, linkColor = C.text }: { lead: string; linkColor?: string }) {
  // A `Text` inside the line's `Text` wraps along with the sentence. `page` is appended to
  // `WEB_URL` as it stands, so it brings its own leading slash.
  const link = (title: string, page: string) => (
    <Text
      accessibilityRole="link"
      onPress={() => void openWeb(WEB_URL + page)}
      style={[styles.link, { color: linkColor }]}
    >
      {title}
    </Text>
  );
  return (
    <Text style={styles.line}>
      {lead} {link('Terms of Service', '/terms_of_use/')} and {link('Privacy Policy', '/policy/')}.
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: C.sub, paddingHorizontal: D.space.xxl },
  link: { fontWeight: '600' },
});
