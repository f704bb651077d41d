import { type ComponentType, useEffect, useState } from 'react';

/**
 * A part of the app whose file is loaded when it is first drawn, so that the start doesn't wait for it. Until then, and
 * without network, nothing stands in its place.
 */
export function later<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let loaded: ComponentType<Props> | undefined;
  return function Later(props: Props) {
    const [Part, setPart] = useState(() => loaded);
    useEffect(() => {
      if (Part) return;
      load().then((file) => {
        loaded = file.default;
        setPart(() => file.default);
      }, () => undefined);
    }, [Part]);
    return Part ? <Part {...props} /> : null;
  };
}
