import { storage } from '#/core/storage';
import { direction } from '#/platform/direction';
import { languageOf } from './languages';

const RESTARTED = 'direction:restarted';

/** Whether the app is laid out the wrong way for the language. */
export const turnsLayout = (code: string) => (languageOf(code)?.rtl ?? false) !== direction.isRTL;

/** Starts the app anew, laid out the other way. */
export async function restartToTurn() {
  // A mark that ended with the app would have it restart for ever.
  await storage.keep(RESTARTED, 'yes');
  await direction.restart(!direction.isRTL);
}

/** At the start: answers whether the app is starting anew. Still wrong after that, it is shown as it is. */
export async function turnAtStart(code: string) {
  const restarted = await storage.get(RESTARTED);
  const turns = turnsLayout(code);
  if (turns && !restarted) await restartToTurn();
  if (!turns && restarted) await storage.remove(RESTARTED);
  return turns && !restarted;
}
