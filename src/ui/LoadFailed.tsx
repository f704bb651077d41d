import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { EmptyState } from './EmptyState';

interface LoadFailedProps {
  title?: string;
  /** Where the server has said why, the connection isn't to blame. */
  error?: unknown;
  onRetry: () => void;
  busy?: boolean;
}

/** In place of what couldn't be loaded. */
export const LoadFailed = ({ title = "Couldn't load this", error, onRetry, busy }: LoadFailedProps) => (
  <EmptyState
    icon="cloud-offline-outline"
    title={title}
    message={serverMessage(error, '') ? undefined : CHECK_CONNECTION}
    action="Try again"
    onAction={onRetry}
    busy={busy}
  />
);
