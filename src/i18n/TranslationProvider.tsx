import { createContext, type PropsWithChildren, use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listen } from '#/core/events';
import { apiClient } from '#/core/net/apiClient';
import { SESSION_CHANGED } from '#/core/session/interactions';
import { storage } from '#/core/storage';
import { direction } from '#/platform/direction';
import { CHOSEN, loadLanguage, restoreLanguage, takeNewPack } from './language';
import { languageOf } from './languages';
import { ensurePack, refreshPacks } from './packs';
import { getLanguage, tr } from './t';

interface LanguageContext {
  language: string;
  /** The direction that the app is laid out in. */
  isRTL: boolean;
  /** Resolves to whether the language can be shown. */
  setLanguage: (code: string) => Promise<boolean>;
}

const Context = createContext<LanguageContext>({ language: 'en', isRTL: false, setLanguage: async () => false });

const RESTARTED = 'direction:restarted';
const LONGEST_WAIT = 1000;

const turnsLayout = (code: string) => (languageOf(code)?.rtl ?? false) !== direction.isRTL;

/** The account's language: the server writes e-mails and notifications in it. */
async function syncLanguageToServer() {
  if (await storage.get('token')) await apiClient.put('/apis/settings', { language: getLanguage() });
}

const tellServer = () => syncLanguageToServer().catch(() => undefined);

async function restart() {
  await storage.set(RESTARTED, 'yes');
  await direction.restart(!direction.isRTL);
}

/** Starts the app anew when it is laid out the wrong way. One that still is after that is shown as it is. */
async function restartToTurn() {
  const again = await storage.get(RESTARTED);
  if (!turnsLayout(getLanguage())) {
    if (again) await storage.remove(RESTARTED);
    return false;
  }
  if (again) return false;
  await restart();
  return true;
}

let started = false;

/** Shows the app once its language is there, and draws it anew in another one. */
export function TranslationProvider({ children }: PropsWithChildren) {
  const [language, setShown] = useState(getLanguage);
  const [ready, setReady] = useState(() => started);

  useEffect(() => {
    const show = () => {
      started = true;
      setShown(getLanguage());
      setReady(true);
      void tellServer();
      void refreshPacks((code) => void takeNewPack(code));
    };
    if (!started) void restoreLanguage().then(restartToTurn).catch(() => false).then((leaving) => leaving || show());
    return listen(SESSION_CHANGED, () => void tellServer());
  }, []);

  const change = async (code: string, show: () => void) => {
    await storage.set(CHOSEN, code).catch(() => undefined);
    show();
    const telling = tellServer();
    if (turnsLayout(code)) {
      await Promise.race([telling, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
      // Without a restart the texts change all the same.
      await restart().catch(() => setShown(code));
    } else setShown(code);
  };

  const setLanguage = async (code: string) => {
    if (!languageOf(code) || !(await ensurePack(code))) return false;
    const show = await loadLanguage(code).catch(() => undefined);
    if (show) void change(code, show);
    return !!show;
  };

  return (
    <Context value={{ language, isRTL: direction.isRTL, setLanguage }}>
      <View key={language} style={styles.screen}>{ready ? children : null}</View>
    </Context>
  );
}

/** The language that is shown, and how to change it. */
export const useLanguage = () => use(Context);

/** The same, for what asks for its translations itself. */
export function useTranslation() {
  const context = useLanguage();
  return { ...context, translate: async (_id: string, english: string) => tr(english) };
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
