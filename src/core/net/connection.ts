import { reachability } from '#/platform/reachability';

/** The phone has a network and knows that the internet is behind it. */
export async function isConnected() {
  const state = await reachability.ask();
  return state.isConnected === true && state.isInternetReachable === true;
}

/** Ends as the task does, or fails with "Timeout" when that takes too long. The task itself goes on. */
export function withTimeout<Result>(task: Promise<Result>, limit = 10_000) {
  return new Promise<Result>((done, fail) => {
    const timer = setTimeout(() => fail(new Error('Timeout')), limit);
    task.then(done, fail).finally(() => clearTimeout(timer));
  });
}
