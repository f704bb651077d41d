import { type NavigationAction, StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** By the key of the route that would lose something. */
const questions = new Map<string, () => void>();

/**
 * While `asks`, what leads back to a screen further down doesn't take this one away unseen: it brings it to the front, and
 * `ask` says what would be lost.
 */
export function useLeaveQuestion(asks: boolean, ask: () => unknown) {
  const { key } = useRoute();
  const onLeave = useEffectEvent(ask);
  useEffect(() => {
    if (!asks) return;
    questions.set(key, () => void onLeave());
    return () => void questions.delete(key);
  }, [asks, key]);
}

/** Before `above` are taken away: goes back to the topmost that would lose something, and asks. False when none would. */
export function asksToLeave(above: { key: string; name: string }[], dispatch: (action: NavigationAction) => void) {
  const asking = above.findLast(({ key }) => questions.has(key));
  if (!asking) return false;
  dispatch(StackActions.popTo(asking.name, undefined, { merge: true }));
  questions.get(asking.key)?.();
  return true;
}
