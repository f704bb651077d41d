import * as v from 'valibot';
import { direct } from '#/core/net/direct';
import { isGood } from '#/core/net/http';
import { getLanguage } from '#/i18n/t';

export const CHECK_CONNECTION = 'Check your connection and try again.';

const Reply = v.fallback(v.looseObject({ message: v.fallback(v.string(), '') }), { message: '' });

/**
 * Asks the server where there is no session yet. Any answer fulfils. `wait` is how many seconds must pass before
 * another code may be asked for.
 */
export async function ask(path: string, body: object, { bearer }: { bearer?: boolean } = {}) {
  const { status, data } = await direct(path, { body: { ...body, language: getLanguage() }, bearer });
  const reply = v.parse(Reply, data);
  return { status, good: isGood(status), reply, message: reply.message, wait: Number(reply.retryAfter) || 60 };
}
