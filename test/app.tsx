import { act, configure, render, waitFor } from '@testing-library/react';
import { beforeAll } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { Main } from '#/main/Main';
import { signIn } from './signIn';

// The server's answers and events arrive when they do, and screens load their files when they are opened.
beforeAll(() => Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));
configure({ asyncUtilTimeout: 4000 });

/** The screen on top, once there is one. */
export const route = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** Goes on from the home to another screen. */
export const open = (...to: Parameters<typeof navigationRef.navigate>) => act(() => navigationRef.navigate(...to));

/** Starts the whole app with Layla signed in, and waits for her home. */
export async function startApp() {
  const user = await signIn();
  render(<Main />);
  await waitFor(() => {
    if (route()?.name !== 'HomeDodovu') throw new Error(`Still on ${route()?.name}`);
  });
  return user;
}
