import { BASE_URL } from '#/core/config';
import { reachability, type Reachability } from '#/platform/reachability';
import { send } from './http';

/**
 * A phone asks servers of others whether there is an internet behind its network. Some networks keep those out, and not
 * ours: whatever it answers counts.
 */
export const reachesServer = async ({ isConnected, isInternetReachable }: Reachability) =>
  isConnected === true &&
  (isInternetReachable === true ||
    send({ method: 'HEAD', url: BASE_URL, timeout: 5_000 }).then(
      () => true,
      () => false,
    ));

export const isConnected = async () => reachesServer(await reachability.ask());

/** Ends as the task does, or fails with "Timeout" when that takes too long. The task itself goes on. */
export function withTimeout<Result>(task: Promise<Result>, limit = 10_000) {
  return new Promise<Result>((done, fail) => {
    const timer = setTimeout(() => fail(new Error('Timeout')), limit);
    task.then(done, fail).finally(() => clearTimeout(timer));
  });
}
