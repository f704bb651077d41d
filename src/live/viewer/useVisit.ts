import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { useAppVisible } from '#/core/inFront';
import type { ScreenProps } from '#/core/navigation/route';
import { alert } from '#/core/tell';
import { createVisit } from './visit';

/** Runs the visit that the screen was opened for, and takes the screen away when the live is over. */
export function useVisit({ route, navigation }: ScreenProps<'InteractiveRoom'>) {
  const [visit] = useState(() => createVisit(route.params));
  const state = useStore(visit.store);
  const focused = useIsFocused();
  const appVisible = useAppVisible();
  const leave = useEffectEvent(() => navigation.goBack());

  useEffect(() => visit.close, [visit]);
  useEffect(() => visit.leaveFront(!appVisible), [visit, appVisible]);

  useEffect(() => {
    if (!focused) return;
    void visit.show().then((wanted) => wanted || leave());
    return visit.cover;
  }, [visit, focused]);

  useEffect(() => {
    if (state.ended && focused)
      alert('Live ended', 'This broadcast has finished.', [{ text: 'OK', onPress: () => leave() }]);
  }, [state.ended, focused]);

  return { visit, state, focused };
}
