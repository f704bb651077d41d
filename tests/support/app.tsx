import { act, cleanup, fireEvent, isInaccessible, render, screen, waitFor } from '@testing-library/react';
import { expect } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import type { RouteName } from '#/core/navigation/route';
import { notifySessionChanged } from '#/core/session/interactions';
import { storage } from '#/core/storage';
import { Main } from '#/main/Main';
import { emptyDatabases } from './sqlite';

export const currentScreen = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);

/** Draws the whole app, as any start of it does. */
export function startApp() {
  // Answers of the server change screens whenever they arrive, not only where the test waits.
  (globalThis as any).IS_REACT_ACT_ENVIRONMENT = false;
  render(<Main />);
}

async function start() {
  startApp();
  // The first screen decides where a start leads.
  await expect.poll(currentScreen).toMatch(/^(?!FirstScreen)/);
}

/** Draws the whole app and opens a screen on top of the one that it starts with, whose texts can still be found. */
export async function openScreen(name: RouteName, params?: object) {
  await start();
  act(() => navigationRef.navigate(name as any, params as any));
}

/** Draws the whole app at one of its screens, with nothing beneath: also for what must not be on the screen. */
export async function openApp(name: RouteName, params?: object) {
  localStorage.setItem('INTRO_SEEN', 'true');
  await start();
  act(() => navigationRef.reset({ index: 0, routes: [{ name, params }] as never }));
}

/** Between tests that each begin on a phone never used. */
export async function freshPhone() {
  cleanup();
  await storage.remove('token', 'refreshToken');
  localStorage.clear();
  emptyDatabases();
  notifySessionChanged();
}

/** Screens beneath the one on top stay in the page, hidden. */
const visible = (what: string, find: () => HTMLElement[]) =>
  waitFor(() => {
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

/** For a button that is off while it works: it takes a press only a moment after it looks ready again. */
export const pressWhenReady = (label: string) =>
  waitFor(() => {
    const [button] = screen.getAllByLabelText(label);
    expect(button.hasAttribute('disabled')).toBe(false);
    fireEvent.click(button);
    expect(button.hasAttribute('disabled')).toBe(true);
  });

/**
 * Nothing is laid out here: this gives the list around `row` a size, and scrolls it to its end. A list that hasn't
 * measured itself yet takes no notice: do it in a `waitFor`, until what comes then is there.
 */
export function scrollToEnd(row: HTMLElement) {
  let list = row;
  while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement!;
  const sizes = { offsetHeight: 800, scrollHeight: 1000, scrollTop: 200 };
  for (const [name, value] of Object.entries(sizes)) Object.defineProperty(list, name, { value, configurable: true });
  fireEvent.scroll(list);
}
