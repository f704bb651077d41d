import { ios, record } from '../android/bridge';
import { expoModule, SharedObject } from '../android/modules';

class Asset extends SharedObject {
  static create = async (uri) => record('Asset.create', uri);
}

/** The oldest first, as the media store has them. */
const library = ['image', 'audio', 'image', 'video'].map((mediaType, index) => ({
  id: ios ? `ph://${index + 1}/L0/001` : `content://media/external/file/${index + 1}`,
  mediaType,
  duration: mediaType === 'image' ? null : 75_000,
}));

class Query extends SharedObject {
  rows = library;
  keep(rows) {
    this.rows = rows;
    return this;
  }
  within = (field, values) => this.keep(this.rows.filter((row) => values.includes(row[field])));
  orderBy = ({ ascending }) => this.keep(ascending ? this.rows : [...this.rows].reverse());
  offset = (count) => this.keep(this.rows.slice(count));
  limit = (count) => this.keep(this.rows.slice(0, count));
  exeForMetadata = async () => this.rows;
}

expoModule('ExpoMediaLibraryNext', { Asset, Album: SharedObject, Query });
