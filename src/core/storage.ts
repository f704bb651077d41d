import { keystore } from '#/platform/keystore';
import { keyValue } from '#/platform/keyValue';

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

const secretsOf = (keys: string[]) => keys.filter((key) => secrets.includes(key));
const plainOf = (keys: string[]) => keys.filter((key) => !secrets.includes(key));

/** What is kept on the phone, as texts by key. The session's tokens go to the phone's keystore. */
export const storage = {
  get(key: string): Promise<string | null> {
    return secrets.includes(key) ? readSecret(key) : keyValue.getItem(key);
  },

  async set(key: string, value: string) {
    await (secrets.includes(key) ? writeSecret(key, value) : keyValue.setItem(key, value));
  },

  async remove(...keys: string[]) {
    await keyValue.multiRemove(plainOf(keys));
    await Promise.all(secretsOf(keys).map((key) => writeSecret(key, null)));
  },

  async setMany(values: Record<string, string>) {
    const keys = Object.keys(values);
    await keyValue.multiSet(plainOf(keys).map((key) => [key, values[key]]));
    await Promise.all(secretsOf(keys).map((key) => writeSecret(key, values[key])));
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
