import type { ComponentProps, PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { ScrollScreen } from '#/ui/Screen';

/** A grey page for `Section`s. */
export const SectionsScreen = (props: ComponentProps<typeof ScrollScreen>) => (
  <ScrollScreen background={D.page} contentStyle={styles.page} {...props} />
);

/** Rows that belong together, on one card. */
export const Section = ({ title, hint, children }: PropsWithChildren<{ title?: string; hint?: string }>) => (
  <View style={styles.section}>
    {title ? (
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    ) : null}
    {hint ? <Text style={styles.hint}>{hint}</Text> : null}
    <View style={styles.card}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: D.space.md, padding: D.space.md },
  section: { gap: 6 },
  title: {
    ...D.font.meta,
    fontWeight: '600',
    textTransform: 'uppercase',
    marginTop: D.space.xs,
    paddingHorizontal: D.space.xs,
  },
  hint: { ...D.font.meta, paddingHorizontal: D.space.xs, marginBottom: 2 },
  card: { borderRadius: D.radius.lg, overflow: 'hidden', backgroundColor: D.surface },
});
