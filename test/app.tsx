import { act, configure, render } from '@testing-library/react';
import { expect, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import type { RouteName } from '#/core/navigation/route';
import { Main } from '#/main/Main';

// A screen's file is read when it opens first, which takes a while on a busy machine.
configure({ asyncUtilTimeout: 10_000 });
vi.setConfig({ testTimeout: 60_000 });

export const currentScreen = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);

/** Draws the whole app and opens a screen in it. */
export async function openScreen(name: RouteName, params?: object) {
  // Answers of the server change screens whenever they arrive, not only where the test waits.
  (globalThis as any).IS_REACT_ACT_ENVIRONMENT = false;
  render(<Main />);
  // The first screen decides where a start leads; the asked one opens on top of that.
  await expect.poll(currentScreen, { timeout: 10_000 }).toMatch(/^(?!FirstScreen)/);
  act(() => navigationRef.navigate(name as any, params as any));
}
