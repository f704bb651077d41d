import { storage } from '#/core/storage';
import { direction } from '#/platform/direction';
import { languageOf } from './languages';

const RESTARTED = 'direction:restarted';
const WAS_OPEN = 'direction:was-open';

/** Whether the app is laid out the wrong way for the language. */
export const turnsLayout = (code: string) => (languageOf(code)?.rtl ?? false) !== direction.isRTL;

/** Starts the app anew, laid out the other way. */
async function restartToTurn() {
  // A mark that ended with the app would have it restart for ever.
  await storage.keep(RESTARTED, 'yes');
  await direction.restart(!direction.isRTL);
}

/** The same with the app open, for a language that was chosen there. */
export async function turnOpenApp() {
  await storage.set(WAS_OPEN, 'yes');
  await restartToTurn().catch(async (error) => {
    await storage.set(WAS_OPEN, '');
    throw error;
  });
}

/** Whether this start has only turned the open app. Answers it once. */
export async function wasOpen() {
  const was = await storage.get(WAS_OPEN);
  if (was) await storage.set(WAS_OPEN, '');
  return !!was;
}

/** At the start: answers whether the app is starting anew. Still wrong after that, it is shown as it is. */
export async function turnAtStart(code: string) {
  const restarted = await storage.get(RESTARTED);
  const turns = turnsLayout(code);
  if (turns && !restarted) await restartToTurn();
  if (!turns && restarted) await storage.remove(RESTARTED);
  return turns && !restarted;
}
