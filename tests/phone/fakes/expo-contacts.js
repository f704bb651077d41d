import { settings } from '../android/bridge';
import { expoModule, SharedObject } from '../android/modules';

const book = [
  { fullName: 'Omar Al Farsi', phones: [{ number: '050 123 4567' }], thumbnail: 'content://contacts/1/photo' },
  { fullName: null, phones: [{ number: '+971 52 901 6604' }, {}], thumbnail: null },
];

function need(permission) {
  if (settings.refused.includes(permission)) throw new Error(`Missing ${permission} permission`);
}

class Contact extends SharedObject {
  static async getAllDetails() {
    need('READ_CONTACTS');
    return book;
  }

  static async create({ familyName, phones }) {
    need('READ_CONTACTS');
    need('WRITE_CONTACTS');
    book.push({ fullName: familyName, phones, thumbnail: null });
  }
}

expoModule('ExpoContactsNext', { Contact });
// The older module, which the package loads too.
expoModule('ExpoContacts', {});
