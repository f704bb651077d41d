import { alertFailure, confirm } from '#/core/tell';
import { useAction } from '#/core/useAction';

/** Signs devices out if the user agrees, and loads anew what the screen shows. */
export function useSignOut(reload: () => Promise<unknown>) {
  const { run, busy } = useAction(
    async (call: () => Promise<unknown>, ...question: Parameters<typeof confirm>) => {
      if (!(await confirm(...question))) return;
      await call();
      await reload();
    },
    (failure) => alertFailure(failure, 'Please try again.', 'Could not sign out'),
  );
  return { confirmAndRun: run, busy };
}
