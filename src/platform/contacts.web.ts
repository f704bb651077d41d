import type { contacts as phone, PhoneContact } from './contacts';
import { device } from './device';

async function ask(path: string, options?: RequestInit) {
  const headers = { 'content-type': 'application/json', 'x-device-id': await device.id() };
  const answer = await fetch(`${globalThis.plendiSettings?.LOCAL_SERVER}${path}`, { ...options, headers });
  if (!answer.ok) throw new Error(`The address book answers ${answer.status}`);
  return (await answer.json()) as { contacts: PhoneContact[] };
}

/** No browser has an address book. The local server holds one for each device. */
export const contacts: typeof phone = {
  all: async () => (await ask('/test/contacts')).contacts,
  add: async (contact) => void (await ask('/test/contacts/add', { method: 'POST', body: JSON.stringify(contact) })),
};
