import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** The modals that are open on any screen, the one on top last. */
const open: { inFront: () => boolean }[] = [];
let answered: Event | undefined;

/** While `visible`, the browser's Back calls `close` and leaves no screen, as the phone's back control does in a modal. */
export function useBrowserBack(visible: boolean, close: () => void) {
  const navigation = use(NavigationContext);
  const onBack = useEffectEvent(close);
  useEffect(() => {
    if (!visible || !navigation) return;
    const modal = { inFront: () => navigation.isFocused() };
    open.push(modal);
    const stop = navigation.addListener('beforeRemove', (removal) => {
      // The app's own ways out go on, also one that `close` takes.
      const press = window.event;
      if (press?.type !== 'popstate' || press === answered || open.findLast((one) => one.inFront()) !== modal) return;
      answered = press;
      removal.preventDefault();
      onBack();
    });
    return () => {
      stop();
      open.splice(open.indexOf(modal), 1);
    };
  }, [visible, navigation]);
}
