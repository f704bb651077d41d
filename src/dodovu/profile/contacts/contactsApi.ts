import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { rowsOf } from '#/core/net/schemas';
import { PersonSummary } from '../records';

const MOST_HASHES = 2000;

/** The people behind these hashes, each once. Nothing is sent for none. */
export async function matchContacts(hashes: string[]) {
  const found = new Map<string, PersonSummary>();
  for (let from = 0; from < hashes.length; from += MOST_HASHES) {
    const { data } = await apiClient.post('/apis/profile/contacts/match', {
      hashes: hashes.slice(from, from + MOST_HASHES),
    });
    for (const person of v.parse(v.object({ people: rowsOf(PersonSummary) }), data).people)
      found.set(person._id, person);
  }
  return [...found.values()];
}
