import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { Heading } from '../layouts';

/** A heading above what answers it; `beside` stands at the heading's end. */
export function Question({ heading, hint, beside, children }: PropsWithChildren<Heading & { beside?: ReactNode }>) {
  if (!heading) return children;
  return (
    <View style={styles.question}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={styles.heading}>
            {heading}
          </Text>
          {hint ? <Text style={D.font.meta}>{hint}</Text> : null}
        </View>
        {beside}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: 10, paddingVertical: D.space.xs },
  head: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  texts: { flex: 1, gap: 2 },
  heading: { ...D.font.title, fontSize: 16 },
});
