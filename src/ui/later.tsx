import { type ComponentType, useEffect, useState } from 'react';

interface InPlaceProps {
  /** Given once the file couldn't be had: asks for it anew. */
  retry?: () => void;
}

const Nothing = () => null;

/**
 * A part of the app whose file is loaded when it is first drawn, so that the start doesn't wait for it. `InPlace` stands
 * there until then. React's `lazy` would remember a failure for ever, and its `Suspense` shows the fallback for 300 ms
 * even when the file is there at once.
 */
export function later<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  InPlace: ComponentType<InPlaceProps> = Nothing,
) {
  let loaded: ComponentType<Props> | undefined;
  return function Later(props: Props) {
    const [Part, setPart] = useState(() => loaded);
    const [failed, setFailed] = useState(false);
    useEffect(() => {
      if (Part || failed) return;
      load().then(
        (file) => {
          loaded = file.default;
          setPart(() => file.default);
        },
        () => setFailed(true),
      );
    }, [Part, failed]);
    if (Part) return <Part {...props} />;
    return <InPlace retry={failed ? () => setFailed(false) : undefined} />;
  };
}
