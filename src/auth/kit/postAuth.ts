import * as v from 'valibot';
import { freshToken } from '#/core/net/apiClient';
import { direct } from '#/core/net/direct';
import { messageOf } from '#/core/net/errors';
import { isGood, refuses } from '#/core/net/http';
import { getLanguage } from '#/i18n/t';

const Reply = v.fallback(v.looseObject({}), {});

/** A call of the sign-up or the password reset. It rejects only without an answer: a refusal is one with `ok` off. */
export async function postAuth(path: string, body: object, { bearer }: { bearer?: boolean } = {}) {
  const send = () => direct(path, { body: { ...body, language: getLanguage() }, bearer });
  let answer = await send();
  if (bearer && answer.status === 401) {
    // The access token has run out while the user was choosing.
    await freshToken();
    answer = await send();
  }
  const { status, data } = answer;
  const reply = v.parse(Reply, data);
  return {
    status,
    ok: isGood(status) && !refuses(data),
    reply,
    message: messageOf(reply),
    /** Seconds until another code may be asked for. */
    retryAfter: Number(reply.retryAfter) || 60,
  };
}
export type AuthAnswer = Awaited<ReturnType<typeof postAuth>>;
