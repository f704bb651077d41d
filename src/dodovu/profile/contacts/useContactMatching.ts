import { useState } from 'react';
import { CONTACT_HASH_PREFIX } from '#/core/config';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { contacts } from '#/platform/contacts';
import { permissions } from '#/platform/permissions';
import type { PersonSummary } from '../records';
import { matchContacts } from './contactsApi';
import { keysOf } from './matching';
import { sha256 } from './sha256';

type Matching =
  | { phase: 'intro' | 'denied' | 'failed' }
  | { phase: 'working'; progress: string }
  | { phase: 'done'; people: PersonSummary[]; checked: number };

const explain = () =>
  new Promise<boolean>((answer) =>
    alert(
      'Find friends from your contacts',
      'Plendi reads phone numbers in your contacts to find people you know who are on Plendi. Numbers are scrambled on your phone and not stored.',
      [
        { text: 'Not now', style: 'cancel', onPress: () => answer(false) },
        { text: 'Allow', onPress: () => answer(true) },
      ],
    ),
  );

const AT_ONCE = 250;

/** In parts, with pauses: the progress line is drawn first, and a large book doesn't freeze the screen. */
async function hashAll(keys: string[]) {
  const hashes: string[] = [];
  for (const [index, key] of keys.entries()) {
    if (index % AT_ONCE === 0) await new Promise((go) => setTimeout(go, index ? 0 : 50));
    hashes.push(sha256(CONTACT_HASH_PREFIX + key));
  }
  return hashes;
}

/** Finds the people of the phone's address book. Only hashes leave the phone, and nothing is kept. */
export function useContactMatching() {
  const [matching, setMatching] = useState<Matching>({ phase: 'intro' });
  const working = (progress: string) => setMatching({ phase: 'working', progress });

  async function match() {
    if (!(await permissions.request('contacts', explain))) return setMatching({ phase: 'denied' });
    working('Reading your contacts…');
    const keys = keysOf(await contacts.all());
    working(`Scrambling ${keys.length} numbers on your phone…`);
    const hashes = await hashAll(keys);
    working('Looking for people you know…');
    setMatching({ phase: 'done', people: await matchContacts(hashes), checked: keys.length });
  }
  // Also an answer that was dropped ends the spinner.
  const { run } = useAction(() => match().catch(() => setMatching({ phase: 'failed' })));
  return { matching, run };
}
