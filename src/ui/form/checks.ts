import { toast } from '#/core/tell';

/** What has to hold, and the toast that says so when it doesn't. */
export type Check = [holds: unknown, title: string, detail?: string];

/** Whether a form may be sent. Of the checks that fail, only the first is shown. */
export function passes(checks: readonly Check[]) {
  const failed = checks.find(([holds]) => !holds);
  if (failed) toast({ type: 'error', title: failed[1], detail: failed[2] });
  return !failed;
}
