import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** By the key of the route that would lose something. */
export const leaveQuestions = new Map<string, () => void>();

/**
 * While `asks`, a tab that lies further down doesn't take this screen away unseen: it brings it to the front, and `ask` says
 * what would be lost.
 */
export function useLeaveQuestion(asks: boolean, ask: () => unknown) {
  const { key } = useRoute();
  const onLeave = useEffectEvent(ask);
  useEffect(() => {
    if (!asks) return;
    leaveQuestions.set(key, () => void onLeave());
    return () => void leaveQuestions.delete(key);
  }, [asks, key]);
}
