import { act, configure, render } from '@testing-library/react';
import * as v from 'valibot';
import { expect, vi } from 'vitest';
import { SessionReply, storeSession } from '#/auth/storeSession';
import { navigationRef } from '#/core/navigation/navigationRef';
import type { RouteName } from '#/core/navigation/route';
import { direct } from '#/core/net/direct';
import { Main } from '#/main/Main';
import { PASSWORD } from '../localserver/people';

// A screen's file is read when it opens first, which takes a while on a busy machine.
configure({ asyncUtilTimeout: 10_000 });
vi.setConfig({ testTimeout: 60_000 });

/** Signs somebody in on this device, as the log-in screen does. */
export async function signIn(email = 'layla@plendi.example') {
  const { data } = await direct('/apis/auth/login', { body: { email, password: PASSWORD }, device: true });
  await storeSession(v.parse(SessionReply, data));
}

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
