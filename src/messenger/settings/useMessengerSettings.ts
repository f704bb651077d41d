import { useEffect } from 'react';
import * as v from 'valibot';
import { create } from 'zustand';
import { listen } from '#/core/events';
import { serverMessage } from '#/core/net/errors';
import { messengerSettingsKey } from '#/core/notifications/messageChoices';
import { SESSION_CHANGED } from '#/core/session/interactions';
import { currentUserId } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { defaultSettings, mergeSettings, type MessengerSettings, Settings, type SettingsPatch } from './records';
import { settingsApi } from './settingsApi';

interface SettingsState {
  settings: MessengerSettings;
  /** A copy has been loaded, from the phone or the server. Until then `settings` are the defaults. */
  ready: boolean;
  saving: boolean;
  /** Why the last load failed. */
  error: string;
}

const notLoaded: SettingsState = { settings: defaultSettings, ready: false, saving: false, error: '' };
const useStore = create(() => notLoaded);

/** Replaced at every change of the session: what was begun under a former one changes nothing. */
let session: { userId?: string; loading?: Promise<void> } = {};
let screens = 0;

function take(userId: string, settings: MessengerSettings) {
  useStore.setState({ settings, ready: true, saving: false, error: '' });
  void storage.set(messengerSettingsKey(userId), JSON.stringify(settings));
}

async function load(mine: typeof session) {
  const userId = await currentUserId();
  if (mine !== session) return;
  if (!userId) return useStore.setState({ error: 'Sign in to manage messenger settings.' });
  mine.userId = userId;
  const cached = v.safeParse(Settings, await storage.getJson(messengerSettingsKey(userId)));
  if (mine !== session) return;
  if (cached.success) useStore.setState({ settings: cached.output, ready: true });
  try {
    const settings = await settingsApi.load();
    if (mine === session) take(userId, settings);
  } catch (error) {
    const fallback = 'Could not load settings. Check your connection and retry.';
    if (mine === session) useStore.setState({ error: serverMessage(error, fallback) || fallback });
  }
}

/** Loads once for each session, and again after a failure. Never rejects. */
export function loadMessengerSettings() {
  const mine = session;
  const { ready, error } = useStore.getState();
  if (!ready || error) mine.loading ??= load(mine).finally(() => (mine.loading = undefined));
  return mine.loading ?? Promise.resolve();
}

/** Shows the change at once and takes it back when it isn't saved; it then rejects with words for the user. */
export async function updateMessengerSettings(patch: SettingsPatch) {
  const mine = session;
  const { settings: before, ready, saving } = useStore.getState();
  if (!ready || saving || !mine.userId || mine.loading)
    throw new Error('Wait for settings to finish loading or saving.');
  useStore.setState({ settings: mergeSettings(before, patch), saving: true, error: '' });
  try {
    const settings = await settingsApi.save(patch);
    if (mine === session) take(mine.userId, settings);
  } catch (error) {
    if (mine !== session) return;
    useStore.setState({ settings: before, saving: false });
    const fallback = 'Could not save. Your previous setting has been restored.';
    throw new Error(serverMessage(error, fallback) || fallback);
  }
}

listen(SESSION_CHANGED, () => {
  session = {};
  useStore.setState(notLoaded);
  if (screens) void loadMessengerSettings();
});

/** The signed-in user's messenger settings; the first screen that asks loads them. */
export function useMessengerSettings() {
  useEffect(() => {
    screens += 1;
    void loadMessengerSettings();
    return () => {
      screens -= 1;
    };
  }, []);
  return { ...useStore(), reload: loadMessengerSettings, update: updateMessengerSettings };
}

/** The same for the rows of a screen that has asked: offline, each new row would try to load them again. */
export const useLoadedSettings = () => useStore();
