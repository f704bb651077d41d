import { controls, record } from '../android/bridge';
import { expoModule } from '../android/modules';

/** A file of the project, so that an upload finds it. */
const photo = {
  type: 'image',
  uri: 'file:///assets/icon.png',
  fileName: 'icon.png',
  mimeType: 'image/png',
  width: 1024,
  height: 1024,
};
let chosen = [photo];

const launch = (name) => async (options) => {
  record(name, options);
  return chosen.length ? { canceled: false, assets: chosen } : { canceled: true, assets: null };
};

expoModule('ExponentImagePicker', {
  launchImageLibraryAsync: launch('launchImageLibraryAsync'),
  launchCameraAsync: launch('launchCameraAsync'),
});

/** What the user chooses from now on, by how each differs from that photo. None: the picker is cancelled. */
controls.choose = (...assets) => void (chosen = assets.map((asset) => ({ ...photo, ...asset })));
