import { useEffect, useState } from 'react';
import { noteOpenLayer } from '#/core/steady';
import { useAction } from '#/core/useAction';
import { useAwaitsRedraw } from '#/i18n/TranslationProvider';

interface LoginForm {
  identifier: string;
  password: string;
  /** What the server asks for the second step with; empty before it. */
  challenge: string;
  /** Why the last attempt failed. */
  error: string;
}

/** By route, while its screen is open. Kept here because a tree that is drawn anew must not lose it. */
const kept = new Map<string, LoginForm>();

/**
 * The fields of the log-in screen and its attempts, one at a time. While anything stands there, only a language that the
 * user has chosen draws the app anew, if it takes no restart. An attempt and the second step make that wait, too.
 */
export function useLoginForm(route: string, identifier = '') {
  const [form, setForm] = useState<LoginForm>(() => ({
    identifier,
    password: '',
    challenge: '',
    error: '',
    ...kept.get(route),
  }));
  useEffect(() => {
    kept.set(route, form);
    // By then a rebuilt tree has put the screen back.
    return () => void setTimeout(() => kept.get(route) === form && kept.delete(route));
  }, [route, form]);

  const change = (fields: Partial<LoginForm>) => setForm((now) => ({ ...now, ...fields }));
  const { run, busy } = useAction(async (attempt: () => Promise<string | undefined>) => {
    change({ error: '' });
    change({ error: (await attempt()) ?? '' });
  });

  const languageWaits = useAwaitsRedraw();
  const holds = busy || form.challenge !== '' || (!languageWaits && (form.identifier !== '' || form.password !== ''));
  useEffect(() => (holds ? noteOpenLayer() : undefined), [holds]);

  return { ...form, change, run, busy };
}
