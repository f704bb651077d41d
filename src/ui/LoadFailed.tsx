import { CHECK_CONNECTION, serverMessage } from '#/core/net/errors';
import { EmptyState } from './EmptyState';

interface LoadFailedProps {
  title?: string;
  /** Where the server has said why, that shows, and the connection isn't blamed. */
  error?: unknown;
  onRetry: () => void;
  busy?: boolean;
}

/** In place of what couldn't be loaded. */
export function LoadFailed({ title = "Couldn't load this", error, onRetry, busy }: LoadFailedProps) {
  const reason = serverMessage(error, '') || CHECK_CONNECTION;
  return (
    <EmptyState
      icon="cloud-offline-outline"
      title={title}
      message={reason === title ? undefined : reason}
      action="Try again"
      onAction={onRetry}
      busy={busy}
    />
  );
}
