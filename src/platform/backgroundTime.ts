import { requireOptionalNativeModule } from 'expo';

interface BackgroundTime {
  begin: (id: number) => void;
  end: (id: number) => void;
}

/** The app's own module. Only an iPhone has it: Android doesn't freeze an app as soon as it was left. */
const native = requireOptionalNativeModule<BackgroundTime>('BackgroundTime');

let last = 0;

/** An app that was left goes on until the returned function is called, for half a minute at most. */
export function backgroundTime() {
  const id = ++last;
  native?.begin(id);
  return () => native?.end(id);
}
