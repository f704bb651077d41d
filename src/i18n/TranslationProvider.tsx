import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { listen } from '#/core/events';
import { SESSION_CHANGED } from '#/core/session/interactions';
import { useSteady } from '#/core/steady';
import { storage } from '#/core/storage';
import { direction } from '#/platform/direction';
import { CHOSEN, loadLanguage, restoreLanguage, takeNewPack } from './language';
import { syncLanguageToServer } from './languageApi';
import { languageOf } from './languages';
import { ensurePack, refreshPacks } from './packs';
import { getLanguage } from './t';
import { turnAtStart, turnOpenApp, turnsLayout } from './turnLayout';

const LONGEST_WAIT = 1000;

interface Shown {
  language: string;
  ready: boolean;
  /** The step to a language that arrived when nobody waited for it any more. */
  postponed?: { code: string; take: () => void };
}

// Night and day build the provider anew: what it has found out stays here.
const useShown = create<Shown>(() => ({ language: 'en', ready: false }));

/** The choice that was made last: an older one may take longer to download. */
let chosen = '';

/** Draws the app in the language that texts appear in by now. */
const show = () => useShown.setState({ language: getLanguage(), ready: true });

const syncLanguage = () => syncLanguageToServer(getLanguage()).catch(() => undefined);

async function start() {
  await restoreLanguage();
  // A phone that can't be asked for its layout, or can't restart, shows the app as it is.
  if (await turnAtStart(getLanguage()).catch(() => false)) return;
  show();
  void syncLanguage();
  void refreshPacks((code) => void takeNewPack(code));
}

async function change(code: string, activate: () => void) {
  useShown.setState({ postponed: undefined });
  activate();
  const syncing = syncLanguage();
  if (!turnsLayout(code)) return show();
  await Promise.race([syncing, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  await turnOpenApp().catch(show);
}

/**
 * Resolves to whether the language can be shown. The change itself follows: at once for a user who still waits for it, else
 * when it interrupts nothing.
 */
async function setLanguage(code: string, isWaiting: () => boolean) {
  chosen = code;
  if (!languageOf(code) || !(await ensurePack(code))) return false;
  const activate = await loadLanguage(code).catch(() => undefined);
  if (!activate || chosen !== code) return !!activate;
  await storage.set(CHOSEN, code);
  const take = () => void change(code, activate);
  if (isWaiting()) take();
  else useShown.setState({ postponed: { code, take } });
  return true;
}

/** Shows the app once its language is there, and draws it anew in another one. */
export function TranslationProvider({ children }: PropsWithChildren) {
  const { language, ready, postponed } = useShown();
  const steady = useSteady();

  useEffect(() => {
    if (!steady) postponed?.take();
  }, [steady, postponed]);

  useEffect(() => {
    if (!useShown.getState().ready) void start();
    return listen(SESSION_CHANGED, () => void syncLanguage());
  }, []);

  return (
    <View key={language} style={styles.screen}>
      {ready ? children : null}
    </View>
  );
}

/** Whether a language has arrived that waits to be shown, and that takes no restart. */
export const useAwaitsRedraw = () => useShown(({ postponed }) => !!postponed && !turnsLayout(postponed.code));

/** The language that is shown, and how to change it. `isRTL` is the direction that the app is laid out in. */
export const useLanguage = () => ({
  language: useShown((shown) => shown.language),
  isRTL: direction.isRTL,
  setLanguage,
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
