import * as v from 'valibot';
import { freshToken } from '#/core/net/apiClient';
import { direct } from '#/core/net/direct';
import { serverMessage } from '#/core/net/errors';
import { HttpError, isGood } from '#/core/net/http';
import { getLanguage } from '#/i18n/t';

export const CHECK_CONNECTION = 'Check your connection and try again.';

/** What to tell the user of a call that failed: the server's words, if it said any. */
export const failureText = (error: unknown, fallback: string) =>
  error instanceof HttpError && !error.status ? CHECK_CONNECTION : serverMessage(error, fallback);

const Reply = v.fallback(v.looseObject({ message: v.fallback(v.string(), '') }), { message: '' });

/**
 * Asks the server where there is no session yet. Any answer fulfils. `wait` is how many seconds must pass before
 * another code may be asked for.
 */
export async function ask(path: string, body: object, { bearer }: { bearer?: boolean } = {}) {
  const send = () => direct(path, { body: { ...body, language: getLanguage() }, bearer });
  let answer = await send();
  if (bearer && answer.status === 401) {
    // The access token has run out while the user was choosing.
    await freshToken();
    answer = await send();
  }
  const { status, data } = answer;
  const reply = v.parse(Reply, data);
  return { status, good: isGood(status), reply, message: reply.message, wait: Number(reply.retryAfter) || 60 };
}
