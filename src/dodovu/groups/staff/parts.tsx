import type { PropsWithChildren, ReactElement, ReactNode } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { ServerData } from '#/core/useServerData';
import { RefreshControl } from '#/platform/RefreshControl';
import { Avatar } from '#/ui/Avatar';
import { EmptyState } from '#/ui/EmptyState';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { groupError } from '../groups';

export const Waiting = () => <Spinner style={styles.waiting} />;

/** In place of what couldn't be loaded. It says why: the viewer may have lost the right to it. */
export const Failed = ({ error, onRetry }: { error: unknown; onRetry: () => unknown }) => (
  <EmptyState
    icon="alert-circle-outline"
    title="Couldn't load this"
    message={groupError(error)}
    action="Retry"
    onAction={() => void onRetry()}
  />
);

interface StaffListProps<Row> {
  from: Pick<ServerData<Row[]>, 'data' | 'error' | 'refresh' | 'refreshing'>;
  /** Loads anew whatever else the console shows. */
  onRefresh: () => void;
  renderRow: (row: Row) => ReactElement;
  empty?: ReactElement;
}

/** A load that fails leaves the rows that were there; without any it says so. */
export function StaffList<Row extends { _id: string }>({ from, onRefresh, renderRow, empty }: StaffListProps<Row>) {
  const refresh = () => {
    onRefresh();
    void from.refresh();
  };
  return (
    <FlatList
      data={from.data}
      keyExtractor={(row) => row._id}
      renderItem={({ item }) => renderRow(item)}
      contentContainerStyle={styles.list}
      refreshControl={<RefreshControl refreshing={from.refreshing} onRefresh={refresh} color={D.primary} />}
      ListEmptyComponent={
        from.error ? <Failed error={from.error} onRetry={refresh} /> : from.data ? empty : <Waiting />
      }
    />
  );
}

interface PersonLineProps {
  /** Missing for an account that is gone. */
  user?: { name?: string; image?: string | null };
  size?: number;
  /** Shown as it is given. */
  line?: string;
  end?: ReactNode;
}

export function PersonLine({ user, size = 44, line, end }: PersonLineProps) {
  return (
    <View style={styles.person}>
      <Avatar image={user?.image} size={size} />
      <View style={styles.texts}>
        <Text notranslate={!!user?.name} numberOfLines={1} style={styles.name}>
          {user?.name || 'Deleted account'}
        </Text>
        {line ? <UserText style={styles.line}>{line}</UserText> : null}
      </View>
      {end}
    </View>
  );
}

/** A titled white block. */
export const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** Fields, and under them what saves them. */
export const Form = ({ buttons, children }: PropsWithChildren<{ buttons: ReactNode }>) => (
  <View style={styles.form}>
    {children}
    <View style={styles.buttons}>{buttons}</View>
  </View>
);

const styles = StyleSheet.create({
  waiting: { flexGrow: 1, padding: 40 },
  list: { flexGrow: 1, paddingVertical: D.space.sm },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: 10,
  },
  // A name in another script stays beside its picture.
  texts: { flex: 1, gap: 2, alignItems: 'flex-start' },
  name: { ...D.font.name, maxWidth: '100%' },
  line: { ...D.font.meta, maxWidth: '100%' },
  section: { marginTop: D.card.gap, paddingBottom: D.space.sm, backgroundColor: D.surface },
  form: { gap: 10, paddingHorizontal: D.space.lg, paddingTop: D.space.md, paddingBottom: D.space.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: D.space.sm },
  title: { ...D.font.title, paddingHorizontal: D.space.lg, paddingTop: D.space.lg, paddingBottom: D.space.sm },
});
