import { CHECK_CONNECTION } from '#/core/net/errors';
import { EmptyState } from './EmptyState';

interface LoadFailedProps {
  title?: string;
  onRetry: () => void;
  busy?: boolean;
}

/** In place of what couldn't be loaded. */
export const LoadFailed = ({ title = "Couldn't load this", onRetry, busy }: LoadFailedProps) => (
  <EmptyState
    icon="cloud-offline-outline"
    title={title}
    message={CHECK_CONNECTION}
    action="Try again"
    onAction={onRetry}
    busy={busy}
  />
);
