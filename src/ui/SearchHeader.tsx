import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { SearchField } from './form/SearchField';
import { IconButton } from './IconButton';

/** The top of a screen that searches: a way back and the search box, then its `children`. */
export function SearchHeader({
  onBack,
  children,
  ...field
}: ComponentProps<typeof SearchField> & { onBack?: () => void }) {
  const navigation = useNavigation();
  return (
    <View style={styles.row}>
      <IconButton icon="arrow-back" label="Back" onPress={onBack ?? (() => navigation.goBack())} />
      <SearchField maxLength={200} {...field} style={styles.field} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
    backgroundColor: D.surface,
  },
  field: { flex: 1 },
});
