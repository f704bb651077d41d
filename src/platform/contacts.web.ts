import type { contacts as phone, PhoneContact } from './contacts';
import { device } from './device';

async function ask(path: string, contact?: object) {
  const answer = await fetch(
    `${globalThis.plendiSettings?.LOCAL_SERVER}/test/contacts${path}?device=${await device.id()}`,
    contact && { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(contact) },
  );
  if (!answer.ok) throw new Error(`The address book answers ${answer.status}`);
  return (await answer.json()) as { contacts: PhoneContact[] };
}

/** No browser has an address book. The local server holds one for each device. */
export const contacts: typeof phone = {
  all: async () => (await ask('')).contacts,
  add: async (contact) => void (await ask('/add', contact)),
};
