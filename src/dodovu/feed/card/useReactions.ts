import { useState } from 'react';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import {
  interactionGeneration,
  type PostReactions,
  publishInteraction,
  readInteraction,
  useInteraction,
} from '#/core/session/interactions';
import { useAction } from '#/core/useAction';
import { reacted } from './reactions';

const Tally = v.object({
  total: v.number(),
  counts: v.nullish(v.record(v.string(), v.number()), {}),
  myReaction: v.nullish(v.string(), null),
});

/** Gives back the new tally: the expected one where the server doesn't name its own. */
async function sendReaction(
  postId: string,
  userId: string,
  type: string,
  expected: PostReactions,
): Promise<PostReactions> {
  const { data } = await apiClient.post(apiPath`/apis/engagement/posts/${postId}/react`, { userId, type });
  return v.parse(v.fallback(Tally, expected), (data as { data?: unknown }).data ?? data);
}

interface ReactionOptions {
  postId: string;
  viewerId?: string;
  /** What the post came with. */
  initial: PostReactions;
  /** Told of what this card changes: a choice, the server's answer, and that it was refused. */
  onChange?: (reactions: PostReactions) => void;
}

/** The tally of a post. A choice shows at once; the server's answer shows on every card of the post. */
export function useReactions({ postId, viewerId, initial, onChange }: ReactionOptions) {
  const published = useInteraction(viewerId, 'reactions', postId);
  const [taken, setTaken] = useState(published);
  const [tally, setTally] = useState(published ?? initial);
  if (published !== taken) {
    setTaken(published);
    if (published) setTally(published);
  }

  const show = (next: PostReactions) => {
    setTally(next);
    onChange?.(next);
  };

  const { run: react, busy } = useAction(async (kind: string) => {
    if (!viewerId) return;
    const generation = interactionGeneration();
    const expected = reacted(tally, kind);
    show(expected);
    const answer = await sendReaction(postId, viewerId, kind, expected).catch(() => undefined);
    // Somebody else may have signed in meanwhile: nothing of this is theirs.
    if (generation !== interactionGeneration()) return;
    if (answer) publishInteraction(viewerId, 'reactions', postId, answer);
    show(answer ?? readInteraction(viewerId, 'reactions', postId) ?? tally);
  });

  return { tally, react, busy };
}
