import { navigationRef } from '#/core/navigation/navigationRef';

/** Takes the screens of a deleted group out of the stack. Who still stands in one of them comes to `Groups`. */
export function leaveDeleted(groupId: string) {
  const state = navigationRef.getRootState();
  if (!state) return;
  const kept = state.routes.filter(({ params }) => (params as { groupId?: string } | undefined)?.groupId !== groupId);
  const home = kept.findLastIndex(({ name }) => name === 'Groups');
  const elsewhere = kept.includes(state.routes[state.index]);
  const routes = elsewhere ? kept : home < 0 ? [...kept, { name: 'Groups' }] : kept.slice(0, home + 1);
  navigationRef.reset({ ...state, index: routes.length - 1, routes } as never);
}
