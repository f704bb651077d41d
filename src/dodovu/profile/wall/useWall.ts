import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isDropped } from '#/core/net/http';
import { type FollowState, type PostReactions, readInteraction } from '#/core/session/interactions';
import { alert, confirm, toast } from '#/core/tell';
import { type Page, renewTop, usePagedList } from '#/core/usePagedList';
import { serverMessage } from '#/core/net/errors';
import { deletePost } from '#/dodovu/feed/postApi';
import type { DodovuPost } from '#/dodovu/feed/records';
import { bringPostBack, isRemoved, removePost, useRemovedIds } from '#/dodovu/feed/removedPosts';
import { settleRequests, useFollow } from '../follow';
import { useProfile } from '../useProfile';
import type { WallKind, WallTab } from './records';
import { counted, followerStep, lockOfFailure, stateOfAuthor, summaryOf, type WallSummary } from './rules';
import { fetchWall } from './wallApi';

export type Wall = ReturnType<typeof useWall>;

/** Somebody's wall as the viewer sees it: profile, the open tab's posts, and how the two stand to each other. */
export function useWall(ownerId: string, viewerId: string) {
  const focused = useIsFocused();
  const [tab, setTab] = useState<WallTab>('posts');
  const [summary, setSummary] = useState<WallSummary>({});
  const profile = useProfile(ownerId);
  const removed = useRemovedIds();

  const load = (kind: WallKind, page: number, signal: AbortSignal): Promise<Page<DodovuPost>> => {
    const settle = settleRequests(viewerId);
    return fetchWall(ownerId, viewerId, kind, page, signal).then(
      (answer) => {
        if (!signal.aborted) setSummary((before) => summaryOf(answer, kind, before));
        if (answer.author) settle(ownerId, stateOfAuthor(answer.author));
        return { rows: answer.posts, next: answer.hasMore ? page + 1 : undefined };
      },
      (error) => {
        const lock = lockOfFailure(error);
        if (!lock) throw error;
        if (!signal.aborted) setSummary((before) => ({ ...before, lock }));
        return { rows: [] };
      },
    );
  };
  const list = usePagedList({
    name: ['wall', ownerId, tab],
    load: async (page, signal) => {
      if (tab !== 'about') return load(tab, Number(page ?? 1), signal);
      // Whoever opens it at once calls off the answer that the header waits for.
      if (!summary.counts && !summary.lock) load('posts', 1, signal).catch(() => undefined);
      return { rows: [] };
    },
    idOf: (post) => post._id,
    merge: renewTop,
    gone: isRemoved,
    enabled: focused && !!ownerId,
    gcTime: 0,
  });
  const { change, remove } = list;

  const follow = useFollow(ownerId, {
    known: stateOfAuthor(summary.author),
    namesViewer: true,
    stateOf: ({ status }) => (status === 'requested' || status === 'following' ? status : 'none'),
    onDone(state) {
      if (state === 'requested') toast({ type: 'success', title: 'Follow request sent' });
      // What is for followers only opens or closes with it.
      else void list.reload();
    },
    onFail: (message, before) =>
      toast({ type: 'error', title: message || (before === 'following' ? 'Could not unfollow' : 'Could not follow') }),
  });
  useFollowChange(follow.state, (before, now) => {
    // Without an entry it was a page that brought the state, not the viewer who changed it.
    if (!readInteraction(viewerId, 'follow', ownerId)) return;
    const step = followerStep(before, now);
    profile.change((held) => held && { ...held, followersCount: Math.max(0, held.followersCount + step) });
  });

  async function deleteTile(postId: string) {
    if (tab === 'about') return;
    const warning = "It will be removed from your wall and from everyone's timeline.";
    if (!(await confirm('Delete this post?', warning, 'Delete'))) return;
    removePost(postId);
    setSummary((before) => counted(before, tab, -1));
    await deletePost(postId, viewerId).then(
      () => remove(postId),
      (error) => {
        if (isDropped(error)) return;
        bringPostBack(postId);
        setSummary((before) => counted(before, tab, 1));
        alert('Could not delete that post', serverMessage(error, ''));
      },
    );
  }

  return {
    ownerId,
    viewerId,
    isMine: !!viewerId && viewerId === ownerId,
    profile: profile.data ?? undefined,
    about: profile,
    ...summary,
    tab,
    setTab,
    follow,
    list: {
      ...list,
      rows: summary.lock ? [] : list.rows.filter((post) => !removed.includes(post._id)),
      refresh: () => Promise.all([list.refresh(), profile.reload()]).then(() => undefined),
      retry() {
        list.retry();
        if (profile.error) void profile.reload();
      },
    },
    deleteTile,
    noteReactions: (postId: string, reactions: PostReactions) =>
      change((rows) =>
        rows.map((post) => (post._id === postId ? { ...post, reactions, likes: reactions.total } : post)),
      ),
    noteDeleted(postId: string) {
      remove(postId);
      setSummary((before) => counted(before, 'posts', -1));
    },
  };
}

/** Once for each change, on whatever screen it was made. */
function useFollowChange(state: FollowState, onChange: (before: FollowState, now: FollowState) => void) {
  const shown = useRef(state);
  const changed = useEffectEvent(onChange);
  useEffect(() => {
    if (shown.current !== state) changed(shown.current, state);
    shown.current = state;
  }, [state]);
}
