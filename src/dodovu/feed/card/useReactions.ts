import { useState } from 'react';
import {
  interactionGeneration,
  type PostReactions,
  publishInteraction,
  readInteraction,
  useInteraction,
} from '#/core/session/interactions';
import { useAction } from '#/core/useAction';
import { sendReaction } from '../postApi';
import { reacted } from './reactions';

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

  // While the viewer's own choice is on its way, a list that is loaded anew doesn't know it yet.
  if (!busy && published !== taken) {
    setTaken(published);
    if (published) setTally(published);
  }

  return { tally, react, busy };
}
