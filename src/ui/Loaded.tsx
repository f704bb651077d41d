import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ServerData } from '#/core/useServerData';
import { LoadFailed } from './LoadFailed';
import { Spinner } from './Spinner';

interface LoadedProps<Data> {
  from: ServerData<Data>;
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
  return typeof failed === 'object' ? failed : <LoadFailed title={failed} onRetry={() => void from.reload()} />;
}

const styles = StyleSheet.create({ loading: { flexGrow: 1, padding: 40 } });
