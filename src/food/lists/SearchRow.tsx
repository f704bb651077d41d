/*
 * Lays a search field out in a padded row, with its children beside it. The caller's props come
 * after the limit of 200 and can replace it, but before the style, which they can't.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { SearchField } from '#/ui/form/SearchField';

export const SearchRow = ({ children, ...field }: ComponentProps<typeof SearchField>) => (
  <View style={styles.row}>
    <SearchField maxLength={200} {...field} style={styles.field} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  field: { flex: 1 },
});
