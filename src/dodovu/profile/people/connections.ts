import { serverMessage } from '#/core/net/errors';
import { HttpError } from '#/core/net/http';
import { asNoun, t } from '#/i18n/t';
import type { ConnectionKind } from '../peopleApi';

/** Whose list it is. What is no id means the viewer's own. */
export function ownerOf({ userId, username }: { userId?: string; username?: string }, viewerId: string) {
  const given = userId || username || '';
  return /^[\da-f]{24}$/i.test(given) ? given : viewerId;
}

const titles = {
  followers: { own: 'Your followers', named: "{{name}}'s followers", unnamed: 'Followers' },
  following: { own: 'People you follow', named: 'Followed by {{name}}', unnamed: 'Following' },
};

/** In the user's language. */
export const titleOf = (kind: ConnectionKind, own: boolean, name: string) =>
  own ? t(titles[kind].own) : name ? t(titles[kind].named, { name }) : asNoun(titles[kind].unnamed);

/** Why the viewer may not see the list; none for a failure that is worth another try. */
export const refusalOf = (error: unknown) =>
  error instanceof HttpError && (error.status === 403 || error.status === 404)
    ? serverMessage(error, 'This list is private')
    : undefined;
