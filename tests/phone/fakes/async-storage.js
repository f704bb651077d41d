import { stored } from '../android/bridge';
import { nativeModule } from '../android/modules';

const storage = stored('storage');
const answer = (done, value) => setTimeout(() => done(null, value));

nativeModule('RNCAsyncStorage', {
  getAllKeys: (done) => answer(done, storage.keys()),
  multiGet(keys, done) {
    const pairs = keys.map((key) => [key, storage.get(key)]);
    answer(done, pairs);
  },
  multiSet(pairs, done) {
    for (const [key, value] of pairs) storage.set(key, value);
    answer(done);
  },
  multiRemove(keys, done) {
    keys.forEach(storage.remove);
    answer(done);
  },
});
