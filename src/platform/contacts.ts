import { Contact, ContactField, ContactsSortOrder } from 'expo-contacts';
import { permissions } from './permissions';

export interface PhoneContact {
  /** Empty when the contact has none. */
  name: string;
  /** As the user wrote them. */
  numbers: string[];
  /** The address of its picture on this device. */
  thumbnail?: string;
}

export interface NewContact {
  name: string;
  number: string;
  email: string;
}

const fields = [ContactField.FULL_NAME, ContactField.PHONES, ContactField.THUMBNAIL] as const;

/** The phone's address book. The caller asks for the permission; without it these reject. */
export const contacts = {
  /** By name. Needs "contacts". */
  async all(): Promise<PhoneContact[]> {
    const found = await Contact.getAllDetails(fields, { sortOrder: ContactsSortOrder.GivenName });
    return found.map(({ fullName, phones, thumbnail }) => ({
      name: fullName ?? '',
      numbers: (phones ?? []).flatMap(({ number }) => number || []),
      thumbnail: thumbnail || undefined,
    }));
  },

  /** Needs "writeContacts". */
  async add({ name, number, email }: NewContact) {
    // The library wants to read, too. Android grants that without a question once writing is allowed.
    await permissions.request('contacts');
    await Contact.create({
      familyName: name,
      phones: [{ label: 'mobile', number }],
      emails: email ? [{ label: 'work', address: email }] : [],
    });
  },
};
