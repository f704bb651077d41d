import { Contact, ContactField } from 'expo-contacts';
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
  /** Needs "contacts". */
  all: async (): Promise<PhoneContact[]> =>
    (await Contact.getAllDetails(fields)).map(({ fullName, phones, thumbnail }) => ({
      name: fullName ?? '',
      numbers: (phones ?? []).flatMap(({ number }) => number || []),
      thumbnail: thumbnail || undefined,
    })),

  /** Needs "writeContacts". */
  async add({ name, number, email }: NewContact) {
    // The library wants to read, too. Android grants that without a question once writing is allowed.
    await permissions.request('contacts');
    await Contact.create({
      familyName: name,
      phones: [{ label: 'mobile', number }],
      emails: [{ label: 'work', address: email }],
    });
  },
};
