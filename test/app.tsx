import { act, cleanup, configure, fireEvent, isInaccessible, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import type { RouteName } from '#/core/navigation/route';
import { notifySessionChanged } from '#/core/session/interactions';
import { storage } from '#/core/storage';
import { Main } from '#/main/Main';

configure({
  // A screen's file is compiled when it is first opened.
  asyncUtilTimeout: 10_000,
  getElementError: (message) => new Error(`${message?.split('\n')[0]}\nOn the screen: ${document.body.textContent}`),
});

// The whole app does things in its own time, as on a phone: React needn't warn of each.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

// The next test starts on a fresh phone.
afterEach(async () => {
  cleanup();
  await storage.remove('token', 'refreshToken');
  localStorage.clear();
  notifySessionChanged();
});

/** Opens the whole app at one of its screens, with nothing beneath. */
export async function openApp(name: RouteName, params?: object) {
  render(<Main />);
  await waitFor(() => {
    if (!navigationRef.isReady()) throw new Error('The app has not started');
  });
  await act(async () => navigationRef.reset({ index: 0, routes: [{ name, params }] as never }));
}

/** The name of the screen on top. */
export const currentRoute = () => navigationRef.getCurrentRoute()?.name;

/** The one on top: screens beneath stay in the page, hidden. */
const visible = (what: string, find: () => HTMLElement[]) => waitFor(() => {
  const found = find().find((element) => !isInaccessible(element));
  if (!found) throw new Error(`Nothing on the screen is called "${what}"`);
  return found;
});

export async function type(label: string, text: string) {
  const field = await visible(label, () => screen.queryAllByLabelText(label, { selector: 'input, textarea' }));
  fireEvent.change(field, { target: { value: text } });
  return field;
}

export async function press(title: string) {
  fireEvent.click(await visible(title, () => screen.queryAllByText(title)));
}
