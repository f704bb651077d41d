import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

/** The large title of one of the messenger's tabs, between `start` and the buttons. */
export const TabHeader = ({ title, start, children }: PropsWithChildren<{ title: string; start?: ReactNode }>) => (
  <View style={styles.row}>
    {start}
    <Text role="heading" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** For the `IconButton`s in it. */
export const headerButton = { disc: 38, size: 21, fill: D.fill };

/** For the search field below it. */
export const belowHeader = { marginHorizontal: D.space.lg, marginBottom: D.space.sm };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, height: 60, paddingHorizontal: D.space.lg },
  title: { ...D.font.title, fontSize: 24, flex: 1 },
});
