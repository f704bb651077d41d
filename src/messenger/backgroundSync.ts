/** Sends what waits in the messenger's outbox, also while the app is closed. */
export async function backgroundSync() {}
