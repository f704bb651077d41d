import { keystore } from '#/platform/keystore';
import { keyValue } from '#/platform/keyValue';
import { logFailure } from './net/errors';

const secrets = ['token', 'refreshToken'];

// The keystore is slow and every request needs the token.
const known = new Map<string, Promise<string | null>>();

function readSecret(key: string) {
  const reading = known.get(key) ?? keystore.get(key);
  known.set(key, reading);
  // A keystore that was locked is asked again.
  reading.catch(() => known.get(key) === reading && known.delete(key));
  return reading;
}

async function writeSecret(key: string, value: string | null) {
  known.delete(key);
  await (value === null ? keystore.remove(key) : keystore.set(key, value));
  known.set(key, Promise.resolve(value));
}

/** What a full phone had no room for. */
const unwritten = new Map<string, string>();

async function writePlain(values: [key: string, value: string][]) {
  // An empty list is an error on phones.
  if (!values.length) return;
  try {
    await keyValue.multiSet(values);
    for (const [key] of values) unwritten.delete(key);
  } catch (error) {
    logFailure('Kept only until the app ends', error);
    for (const [key, value] of values) unwritten.set(key, value);
  }
}

const secretsOf = (keys: string[]) => keys.filter((key) => secrets.includes(key));
const plainOf = (keys: string[]) => keys.filter((key) => !secrets.includes(key));

/** What is kept on the phone, as texts by key. The session's tokens go to the phone's keystore. */
export const storage = {
  async get(key: string): Promise<string | null> {
    return secrets.includes(key) ? readSecret(key) : (unwritten.get(key) ?? keyValue.getItem(key));
  },

  /** On a full phone the value holds until the app ends. */
  set: (key: string, value: string) => storage.setMany({ [key]: value }),

  async setMany(values: Record<string, string>) {
    const keys = Object.keys(values);
    await writePlain(plainOf(keys).map((key) => [key, values[key]]));
    await Promise.all(secretsOf(keys).map((key) => writeSecret(key, values[key])));
  },

  /** For what must outlive the app: fails where `set` would hold it in memory. */
  keep: (key: string, value: string) => keyValue.setItem(key, value),

  async remove(...keys: string[]) {
    await keyValue.multiRemove(plainOf(keys));
    keys.forEach((key) => unwritten.delete(key));
    await Promise.all(secretsOf(keys).map((key) => writeSecret(key, null)));
  },

  /** The record under a key, or none when nothing is there or it can't be read. */
  async getJson(key: string): Promise<unknown> {
    try {
      return JSON.parse((await storage.get(key)) ?? 'null');
    } catch {
      return null;
    }
  },
};
