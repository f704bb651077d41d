import type { AppNotification } from '#/core/notifications/records';
import { renewTop } from '#/core/usePagedList';

/** As `renewTop`: a row also takes the place of others that it stands for by now. */
export function renewRows(first: AppNotification[], held: AppNotification[]) {
  const replaced = new Set(first.flatMap(({ _id, ids }) => ids.filter((one) => one !== _id)));
  return renewTop(
    first,
    held.filter(({ _id }) => !replaced.has(_id)),
    ({ _id }) => _id,
  );
}
