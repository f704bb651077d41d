import { isValiError } from 'valibot';
import { HttpError, isDropped } from './http';

export const CHECK_CONNECTION = 'Check your connection and try again.';

/** What the body of an answer says in words, as `message` or as `error`; empty when it says nothing. */
export function messageOf(body: unknown) {
  const { message, error } = (body ?? {}) as Record<string, unknown>;
  return [message, error].find((words): words is string => typeof words === 'string' && !!words.trim()) ?? '';
}

/**
 * The server's own words about a call that failed, or the fallback; `unanswered` when the call got no answer at all.
 * Empty for a call that was called off: there is nothing to say.
 */
export function serverMessage(error: unknown, fallback: string, unanswered = fallback) {
  if (isDropped(error)) return '';
  if (!(error instanceof HttpError)) return fallback;
  return error.status ? messageOf(error.data) || fallback : unanswered;
}

/** What a failure says of itself. Empty for an answer that couldn't be read: those words are for developers. */
export const ownWords = (error: unknown) => (error instanceof Error && !isValiError(error) ? error.message : '');

/** A line in the developer's log: never the error itself, which may hold what was sent. */
export function logFailure(label: string, error: unknown) {
  const status = error instanceof HttpError ? (error.status ?? 'no answer') : '';
  console.warn(label, status, error instanceof Error ? error.message : '');
}
