import { device } from './device';
import type { Access, Permission, permissions as phone } from './permissions';

const position = async () => (await navigator.permissions?.query({ name: 'geolocation' }))?.state;

/** The address book lies on the local server, and so does the user's answer. */
async function refused(permission: Permission) {
  const { USE_LOCAL_SERVER, LOCAL_SERVER } = globalThis.plendiSettings ?? {};
  if (!USE_LOCAL_SERVER || (permission !== 'contacts' && permission !== 'writeContacts')) return false;
  return fetch(`${LOCAL_SERVER}/test/contacts/refused?device=${await device.id()}`)
    .then(async (answer) => ((await answer.json()) as { refused: Permission[] }).refused.includes(permission))
    .catch(() => false);
}

/** So does the photo library. */
async function requestPhotos(): Promise<Access> {
  const { USE_LOCAL_SERVER, LOCAL_SERVER } = globalThis.plendiSettings ?? {};
  if (!USE_LOCAL_SERVER) return 'refused';
  const answer = await fetch(`${LOCAL_SERVER}/test/photos/access?device=${await device.id()}`);
  return ((await answer.json()) as { access: Access }).access;
}

/** A browser asks by itself, when something is used. */
export const permissions: typeof phone = {
  has: async (permission) =>
    permission === 'location' ? (await position()) === 'granted' : !(await refused(permission)),
  request: async (permission) =>
    permission === 'location' ? (await position()) !== 'denied' : !(await refused(permission)),
  requestPhotos,
  photosSetting: 'media',
};
