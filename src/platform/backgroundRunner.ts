import BackgroundFetch from 'react-native-background-fetch';

/** Runs the task about every 15 minutes while there is a network, also when the app is closed. */
export function runInBackground(task: () => Promise<unknown>) {
  const end = (taskId: string) => BackgroundFetch.finish(taskId);
  // The phone counts the time until it is told that the task has ended, and starts it less often when it isn't.
  const run = (taskId: string) =>
    task().then(
      () => end(taskId),
      () => end(taskId),
    );
  BackgroundFetch.registerHeadlessTask(async ({ taskId, timeout }) => (timeout ? end(taskId) : run(taskId)));
  BackgroundFetch.configure(
    {
      minimumFetchInterval: 15,
      requiredNetworkType: BackgroundFetch.NETWORK_TYPE_ANY,
      stopOnTerminate: false,
      startOnBoot: true,
      enableHeadless: true,
    },
    run,
    end,
  ).catch(() => undefined);
}
