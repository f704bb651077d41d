import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { navigationRef } from './navigationRef';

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

/**
 * For a screen that may be left without a question: a tab only brings it to the front, where the user sees what he has
 * begun, and leaves as he likes.
 */
export function useUnfinished(unfinished: boolean) {
  const focused = useIsFocused();
  useLeaveQuestion(unfinished && !focused, () => undefined);
}

/**
 * Before `above` are taken away: goes back to the topmost that would lose something, and gives back its question. None when
 * none would.
 */
export function backToUnfinished(above: { key: string }[]) {
  const unfinished = above.findLast(({ key }) => questions.has(key));
  if (!unfinished) return undefined;
  const ask = questions.get(unfinished.key);
  const state = navigationRef.getRootState()!;
  const index = state.routes.findIndex(({ key }) => key === unfinished.key);
  // Not by its name: another one of that name may lie above it.
  navigationRef.reset({ ...state, index, routes: state.routes.slice(0, index + 1) });
  return ask;
}

/** Goes back to the topmost of `above` that would lose something, and asks. False when none would: they may be taken away. */
export function asksToLeave(above: { key: string }[]) {
  const ask = backToUnfinished(above);
  ask?.();
  return !!ask;
}
