import { record } from '../android/bridge';
import { expoModule, SharedObject } from '../android/modules';

class Asset extends SharedObject {
  static create = async (uri) => record('Asset.create', uri);
}

expoModule('ExpoMediaLibraryNext', { Asset, Album: SharedObject, Query: SharedObject });
