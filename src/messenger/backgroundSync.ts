/** Sends what waits in the messenger's outbox, also while the app is closed. */
export async function backgroundSync() {
  // The entry imports this file: the store stays off the way to the first screen.
  const { sendLocaltoCloud } = await import('./sending/queue');
  await sendLocaltoCloud().catch(() => undefined);
}
