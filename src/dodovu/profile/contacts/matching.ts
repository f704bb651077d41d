import type { FollowState } from '#/core/session/interactions';
import type { FollowReply } from '#/core/session/users';

/** What a number is matched by: the same with a leading zero and with its calling code. None for one too short. */
export function phoneKey(number: string) {
  const digits = number.replace(/\D/g, '');
  return digits.length < 7 ? undefined : digits.slice(-9);
}

/** Each key once, in the order of the book. */
export const keysOf = (contacts: { numbers: string[] }[]) => [
  ...new Set(contacts.flatMap(({ numbers }) => numbers.flatMap((number) => phoneKey(number) ?? []))),
];

export const stateOfReply = ({ status, message }: FollowReply): FollowState =>
  /request/i.test(String(status || message || '')) ? 'requested' : 'following';
