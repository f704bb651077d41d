import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';
import { Screen } from '#/ui/Screen';
import { SearchButton } from '#/ui/SearchButton';
import { AdSearchSheet } from './AdSearchSheet';
import { FilterSheet } from './FilterSheet';
import type { Finder } from './finders';

interface FinderScreenProps extends PropsWithChildren {
  finder: Finder;
  /** With a title the search is only a magnifier, and there is no filter. */
  title?: string;
  onBack?: () => void;
  /** At the end of the top bar. */
  action?: ReactNode;
  /** A filter has been applied; its results open by themselves. */
  onFiltered?: () => void;
}

/** The frame of a home or a result list: the top bar, and the search and filter sheets that it opens. */
export function FinderScreen({ finder, title, onBack, action, onFiltered, children }: FinderScreenProps) {
  const navigation = useNavigation();
  const [sheet, setSheet] = useState<'search' | 'filter'>();
  const close = () => setSheet(undefined);
  const round = { size: 22, disc: 40, fill: D.page };

  const header = (
    <View style={styles.bar}>
      <IconButton icon="arrow-back" label="Back" style={styles.back} onPress={onBack ?? (() => navigation.goBack())} />
      {title ? (
        <>
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <IconButton icon="search" label="Search" {...round} onPress={() => setSheet('search')} />
        </>
      ) : (
        <>
          <SearchButton style={styles.search} onPress={() => setSheet('search')} />
          <IconButton icon="options-outline" label="Filter" {...round} onPress={() => setSheet('filter')} />
        </>
      )}
      {action}
    </View>
  );

  const cover =
    sheet === 'search' ? (
      <AdSearchSheet finder={finder} onClose={close} />
    ) : sheet === 'filter' ? (
      <FilterSheet
        filter={finder.filter}
        onClose={close}
        onApply={(params) => {
          onFiltered?.();
          navigation.navigate(finder.results.route, params);
        }}
      />
    ) : null;

  return (
    <Screen header={header} cover={cover}>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm, height: 58, paddingHorizontal: D.space.lg },
  back: { marginEnd: D.space.xs },
  title: { ...D.font.title, flex: 1, marginStart: D.space.xs },
  search: { flex: 1 },
});
