import { controls, ios, stored } from '../android/bridge';
import { expoModule, SharedObject } from '../android/modules';

/** What the app has written, by address: where each file first came from. */
const written = stored('files');

class FileSystemDirectory extends SharedObject {
  constructor(uri) {
    super();
    this.uri = uri.replace(/\/?$/, '/');
  }

  validatePath() {}
  create() {}

  get files() {
    return written.keys().filter((uri) => uri.startsWith(this.uri));
  }

  get exists() {
    return this.files.length > 0;
  }

  listAsRecords() {
    const names = this.files.map((uri) => uri.slice(this.uri.length).replace(/\/.*/, '/'));
    return [...new Set(names)].map((name) => ({ uri: this.uri + name, isDirectory: name.endsWith('/') }));
  }

  delete() {
    if (!this.exists) throw new Error(`There is no folder at ${this.uri}`);
    this.files.forEach(written.remove);
  }
}

class FileSystemFile extends SharedObject {
  constructor(uri) {
    super();
    this.uri = uri;
  }

  validatePath() {
    if (ios && !this.uri.startsWith('file:')) throw new Error(`This is no file: ${this.uri}`);
  }

  get exists() {
    return written.get(this.uri) !== null;
  }

  get size() {
    if (this.uri.includes('huge')) return ios ? 600_000_000 : 2 ** 31;
    return this.exists ? 1000 : null;
  }

  /** Whatever is read this way is a WebP photo. */
  open() {
    const bytes = new Uint8Array(Array.from('RIFF----WEBPVP8 -----', (sign) => sign.charCodeAt()));
    return { readBytes: (length) => bytes.slice(0, length), close() {} };
  }

  async copy({ uri }) {
    written.set(uri.endsWith('/') ? uri + this.name : uri, written.get(this.uri) ?? this.uri);
  }

  /** No bytes are kept here: the icon stands in for them. */
  write() {
    written.set(this.uri, 'file:///assets/icon.png');
  }

  async move(to) {
    await this.copy(to);
    this.delete();
  }

  delete() {
    if (!this.exists) throw new Error(`There is no file at ${this.uri}`);
    written.remove(this.uri);
  }
}

expoModule('FileSystem', {
  FileSystemDirectory,
  FileSystemFile,
  cacheDirectory: 'file:///data/cache/',
  documentDirectory: 'file:///data/files/',
  async downloadFileAsync(address, { uri }) {
    if (address.includes('missing')) throw new Error('Unable to download a file: response has status: 404');
    written.set(uri, address);
    return uri;
  },
});

// The older module also reads an iPhone's library, and whatever any app on Android hands out.
expoModule('ExponentFileSystem', {
  async copyAsync({ from, to }) {
    if (from.includes('missing')) throw new Error(`There is no file at ${from}`);
    written.set(to, written.get(from) ?? from);
  },
});

controls.files = () => Object.fromEntries(written.keys().map((uri) => [uri, written.get(uri)]));
