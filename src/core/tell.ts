import { AccessibilityInfo } from 'react-native';
import { create } from 'zustand';
import { t } from '#/i18n/t';
import { systemAlert } from '#/platform/systemAlert';
import { whenActive } from '#/platform/whenActive';
import { isDropped } from './net/http';
import { serverMessage } from './net/errors';

export interface AlertButton {
  text: string;
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertShown {
  id: number;
  title: string;
  message?: string;
  buttons: AlertButton[];
}

export interface Toast {
  type: 'success' | 'error' | 'info';
  title: string;
  detail?: string;
  position?: 'top' | 'bottom';
  /** Milliseconds. */
  time?: number;
}

interface Popups {
  alerts: AlertShown[];
  toast?: Toast & { id: number };
}

/** What waits to be shown; the hosts in `ui/` draw it. */
export const usePopups = create<Popups>(() => ({ alerts: [] }));

let lastId = 0;

/** One alert after the other; each waits for a press. Phones show at most three buttons. */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }]) {
  const shown = {
    title: t(title),
    message: message === undefined ? undefined : t(message),
    buttons: buttons.map((button) => ({ ...button, text: t(button.text) })),
  };
  if (systemAlert) return systemAlert(shown);
  const id = ++lastId;
  usePopups.setState(({ alerts }) => ({ alerts: [...alerts, { ...shown, id }] }));
}

export function closeAlert(id: number) {
  usePopups.setState(({ alerts }) => ({ alerts: alerts.filter((one) => one.id !== id) }));
}

/** When each question that waits for an answer was asked. */
const asked = new Map<string, number>();

/** False also for the second of two quick taps: its question is about to show. */
async function ask(title: string, message: string | undefined, refusal: string, consent: AlertButton) {
  if (Date.now() - (asked.get(title) ?? 0) < 1000) return false;
  asked.set(title, Date.now());
  const sure = await new Promise<boolean>((answer) =>
    alert(title, message, [
      { text: refusal, style: 'cancel', onPress: () => answer(false) },
      { ...consent, onPress: () => answer(true) },
    ]),
  );
  asked.delete(title);
  return sure;
}

/** Asks before something that can't be undone; `action` and `refusal` are the words on the buttons. */
export const confirm = (title: string, message: string | undefined, action: string, refusal = 'Cancel') =>
  ask(title, message, refusal, { text: action, style: 'destructive' });

/** Asks before a step that destroys nothing; `confirm` paints its button red. */
export const confirmThen = (title: string, message: string, action: string, onPress: () => void) =>
  void ask(title, message, 'Cancel', { text: action }).then((sure) => sure && onPress());

let announced = 0;

/** Has a phone's screen reader say what appears by itself. A browser's knows it by its role. */
export function announce(...texts: (string | undefined)[]) {
  const words = texts.flatMap((text) => (text ? t(text) : [])).join('. ');
  const mine = ++announced;
  // TalkBack would say it over another app, too. Of what has come meanwhile only the last still holds.
  void whenActive(async () => {
    if (mine === announced) AccessibilityInfo.announceForAccessibility(words);
  });
}

export function toast(shown: Toast) {
  usePopups.setState({ toast: { ...shown, id: ++lastId } });
  announce(shown.title, shown.detail);
}

export function closeToast(id: number) {
  usePopups.setState((popups) => (popups.toast?.id === id ? { toast: undefined } : popups));
}

/** Says that something failed, in the server's words where it has any. Nothing about what was called off. */
export function alertFailure(error: unknown, fallback = 'Something went wrong', title = 'Error') {
  if (!isDropped(error)) alert(title, serverMessage(error, fallback));
}

interface FailureToast extends Partial<Pick<Toast, 'title' | 'position' | 'time'>> {
  /** Said in place of the fallback when the call got no answer at all. */
  unanswered?: string;
}

/** As `alertFailure`, in a toast. Without a `title` the words are its title. */
export function toastFailure(error: unknown, fallback: string, { title, unanswered, ...shown }: FailureToast = {}) {
  if (isDropped(error)) return;
  const words = serverMessage(error, fallback, unanswered);
  toast({ ...shown, type: 'error', ...(title ? { title, detail: words } : { title: words }) });
}
