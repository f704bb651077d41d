import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { ServerData } from '#/core/useServerData';
import { Button } from './form/Button';
import { LoadFailed } from './LoadFailed';
import { Spinner } from './Spinner';

interface LoadedProps<Data> {
  from: Omit<ServerData<Data>, 'change'>;
  children: (data: Data) => ReactNode;
  /** In place of the spinner. */
  loading?: ReactElement;
  /** The title above "Try again", or something else altogether. */
  failed?: string | ReactElement;
}

/** What `useServerData` has loaded; until then that it is loading, or that it failed with a way to try again. */
export function Loaded<Data>({ from, children, loading, failed }: LoadedProps<Data>) {
  if (from.data !== undefined) return children(from.data);
  if (from.status === 'loading') return loading ?? <Spinner style={styles.loading} />;
  if (typeof failed === 'object') return failed;
  return <LoadFailed title={failed} error={from.error} onRetry={() => void from.reload()} />;
}

/** The same for one line of a form, such as its chips. */
export function LoadedLine<Data>({ from, children }: Pick<LoadedProps<Data>, 'from' | 'children'>) {
  const failed = (
    <View style={styles.line}>
      <Text style={styles.failed}>{"Couldn't load this"}</Text>
      <Button compact variant="soft" title="Try again" onPress={() => void from.reload()} />
    </View>
  );
  return (
    <Loaded from={from} loading={<Spinner style={styles.line} />} failed={failed}>
      {children}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  loading: { flexGrow: 1, padding: 40 },
  line: { height: 36, flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  failed: { ...D.font.body, flexShrink: 1, color: D.textSecondary },
});
