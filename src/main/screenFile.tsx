import { type ComponentType, useEffect, useState } from 'react';
import type { RouteRow } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { FallbackScreen } from '#/ui/FallbackScreen';
import { Spinner } from '#/ui/Spinner';

/**
 * A screen that loads its file when first opened. React's `lazy` would remember a failure for ever, and its `Suspense`
 * shows the fallback for 300 ms even when the file is there at once.
 */
export function screenFile(load: RouteRow['screen']) {
  let loaded: ComponentType<any> | undefined;
  return function ScreenFile(props: object) {
    const [Screen, setScreen] = useState(() => loaded);
    const [failed, setFailed] = useState(false);
    useEffect(() => {
      if (Screen || failed) return;
      load().then(
        (file) => {
          loaded = file.default;
          setScreen(() => file.default);
        },
        () => setFailed(true),
      );
    }, [Screen, failed]);
    if (Screen) return <Screen {...props} />;
    if (failed) return <FallbackScreen kind="server" onPrimary={() => setFailed(false)} />;
    return <Spinner style={{ flex: 1, backgroundColor: D.surface }} />;
  };
}
