import { usePreventRemove } from '@react-navigation/native';
import { navigationRef } from './navigationRef';

/**
 * While `inside`, back undoes a step on the screen and doesn't leave it, whichever way it was asked for. Other ways out,
 * such as a sign-in, go on.
 */
export function useBackWithin(inside: boolean, undo: () => void) {
  usePreventRemove(inside, ({ data: { action } }) => {
    if (action.type === 'GO_BACK' || action.type === 'POP') undo();
    else navigationRef.dispatch(action);
  });
}
