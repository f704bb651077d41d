import { useEffect, useState } from 'react';
import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { contacts } from '#/platform/contacts';
import { permissions } from '#/platform/permissions';
import { contactRows, type PhoneContactRow, searchContacts } from './contactRows';

interface AddressBook {
  all: PhoneContactRow[];
  loading: boolean;
  /** The last read failed; the rows are those from before. */
  failed: boolean;
}

async function read(): Promise<Partial<AddressBook>> {
  try {
    return { all: contactRows(await contacts.all()) };
  } catch (error) {
    logFailure('Reading the contacts', error);
    return { failed: true };
  }
}

/** The phone's contacts that match `query`, a row for each number. Asks for the permission once; `reload` doesn't ask. */
export function usePhoneContacts(query: string) {
  const [{ all, loading, failed }, setBook] = useState<AddressBook>({ all: [], loading: true, failed: false });

  useEffect(() => {
    let shown = true;
    void permissions.request('contacts').then(async (granted) => {
      if (!granted && shown) alert('Permission Denied', 'Cannot access contacts');
      const found = granted ? await read() : {};
      setBook((book) => ({ ...book, ...found, loading: false }));
    });
    return () => {
      shown = false;
    };
  }, []);

  async function reload() {
    setBook((book) => ({ ...book, loading: true, failed: false }));
    const found = await read();
    setBook((book) => ({ ...book, ...found, loading: false }));
  }

  return { rows: searchContacts(all, query), loading, failed, reload };
}
