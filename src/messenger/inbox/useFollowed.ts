import { readInteraction } from '#/core/session/interactions';
import { usePagedList } from '#/core/usePagedList';
import { fetchFollowed } from './inboxApi';

/** `list` names who shows them: a new page 1 for one list must not shorten another. */
export const useFollowed = (me: string, list: 'strip' | 'members') =>
  usePagedList({
    name: ['messenger-followed', list],
    load: (page = 1, signal) => fetchFollowed(me, Number(page), signal),
    idOf: (person) => person._id,
    gone: ({ _id }) => readInteraction(me, 'follow', _id) === 'none',
  });
