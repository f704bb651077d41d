import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactElement } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { PagedListState } from '#/core/usePagedList';
import { t } from '#/i18n/t';
import { HorizontalList } from '#/platform/HorizontalList';
import type { IconName } from '#/ui/IconButton';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';

interface TileProps extends PropsWithChildren {
  name: string;
  /** For screen readers, where a press does something else than open it. */
  label?: string;
  onPress: () => void;
}

/** A picture with a name below it. */
export const Tile = ({ name, label, onPress, children }: TileProps) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    {children}
    <UserText numberOfLines={1} style={styles.name}>
      {name}
    </UserText>
  </Pressable>
);

interface ActionTileProps {
  icon: IconName;
  title: string;
  label?: string;
  onPress: () => void;
}

export const ActionTile = ({ icon, title, label = title, onPress }: ActionTileProps) => (
  <Pressable
    role="button"
    aria-label={t(label)}
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <View style={[styles.disc, { backgroundColor: D.primarySoft }]}>
      <Ionicons name={icon} size={28} color={D.primary} />
    </View>
    <Text numberOfLines={2} style={styles.name}>
      {title}
    </Text>
  </Pressable>
);

interface StripProps<Row> {
  list: PagedListState<Row>;
  first: ReactElement;
  tile: (row: Row) => ReactElement;
}

/** People or groups side by side, in pages. */
export function Strip<Row extends { _id: string }>({ list, first, tile }: StripProps<Row>) {
  const failed = list.status === 'failed' || list.moreFailed;
  const waiting = <Spinner style={styles.disc} />;
  return (
    <HorizontalList
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.strip}
      data={list.rows}
      keyExtractor={(row) => row._id}
      renderItem={({ item }) => tile(item)}
      onEndReached={list.more}
      ListHeaderComponent={first}
      ListFooterComponent={
        failed ? (
          <ActionTile icon="refresh" title="Try again" onPress={list.retry} />
        ) : list.ended ? null : (
          <View style={styles.tile}>{list.status === 'loading' || list.loadingMore ? waiting : null}</View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: D.space.sm, paddingVertical: D.space.sm },
  tile: { width: 72, alignItems: 'center', gap: 6 },
  pressed: { opacity: 0.6 },
  disc: {
    width: D.avatar.lg,
    height: D.avatar.lg,
    borderRadius: D.avatar.lg / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { ...D.font.tiny, color: D.text, textAlign: 'center', maxWidth: 68 },
});
