import { HttpError, isDropped } from './http';

/** The server's own words about a call that failed, or the fallback; empty when there is nothing to say. */
export function serverMessage(error: unknown, fallback: string) {
  if (isDropped(error)) return '';
  const said =
    error instanceof HttpError ? (error.data as { message?: unknown } | null | undefined)?.message : undefined;
  return typeof said === 'string' && said.trim() ? said : fallback;
}

/** A line in the developer's log: never the error itself, which may hold what was sent. */
export function logFailure(label: string, error: unknown) {
  const status = error instanceof HttpError ? (error.status ?? 'no answer') : '';
  console.warn(label, status, error instanceof Error ? error.message : '');
}
