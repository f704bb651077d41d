import { Platform } from 'react-native';
import {
  checkMultiple,
  checkNotifications,
  type Permission as Name,
  PERMISSIONS,
  type PermissionStatus,
  request,
  requestMultiple,
  requestNotifications,
  RESULTS,
} from 'react-native-permissions';
import { inTurn } from './inTurn';
import { whenActive } from './whenActive';

export type Permission =
  | 'camera'
  | 'microphone'
  | 'headset'
  | 'contacts'
  | 'writeContacts'
  | 'savePhotos'
  | 'location'
  | 'preciseLocation'
  | 'notifications';

const { ANDROID, IOS } = PERMISSIONS;

// Several names of one permission: any of them will do. None: there is nothing to ask for.
const names: Record<Exclude<Permission, 'notifications'>, Name[]> = Platform.OS === 'ios'
  ? {
      camera: [IOS.CAMERA],
      microphone: [IOS.MICROPHONE],
      headset: [],
      contacts: [IOS.CONTACTS],
      writeContacts: [IOS.CONTACTS],
      savePhotos: [IOS.PHOTO_LIBRARY_ADD_ONLY],
      location: [IOS.LOCATION_WHEN_IN_USE],
      // How precise it is, the user says in the settings.
      preciseLocation: [IOS.LOCATION_WHEN_IN_USE],
    }
  : {
      camera: [ANDROID.CAMERA],
      microphone: [ANDROID.RECORD_AUDIO],
      // Before Android 12 nobody asks.
      headset: Number(Platform.Version) < 31 ? [] : [ANDROID.BLUETOOTH_CONNECT],
      contacts: [ANDROID.READ_CONTACTS],
      writeContacts: [ANDROID.WRITE_CONTACTS],
      // expo-media-library writes the file itself up to Android 10.
      savePhotos: Number(Platform.Version) < 30 ? [ANDROID.WRITE_EXTERNAL_STORAGE] : [],
      location: [ANDROID.ACCESS_FINE_LOCATION, ANDROID.ACCESS_COARSE_LOCATION],
      preciseLocation: [ANDROID.ACCESS_FINE_LOCATION],
    };

/** What the phone asks for before it shows photos and videos; these names are needed all together. */
const photos: { setting: 'library' | 'media' | 'storage'; names: Name[] } =
  Platform.OS === 'ios'
    ? { setting: 'library', names: [IOS.PHOTO_LIBRARY] }
    : Number(Platform.Version) >= 33
      ? { setting: 'media', names: [ANDROID.READ_MEDIA_IMAGES, ANDROID.READ_MEDIA_VIDEO] }
      : { setting: 'storage', names: [ANDROID.READ_EXTERNAL_STORAGE] };

/** "blocked": the phone no longer asks; only its settings can allow it. */
export type Access = 'granted' | 'refused' | 'blocked';

const granted = (states: PermissionStatus[]) =>
  states.some((state) => state === RESULTS.GRANTED || state === RESULTS.LIMITED);

// Android answers a second request with "refused" while the first one is still on the screen.
const ask = inTurn();

/** Android lets the app ask for the precise location twice, ever. */
let askedForPrecise = false;

async function question(permission: Permission, explain?: () => Promise<boolean>) {
  if (permission === 'notifications')
    return granted([(await requestNotifications(['alert', 'badge', 'sound'])).status]);
  if (permission === 'preciseLocation') {
    // Whoever keeps to the rough one isn't asked again before the app's next start.
    if (askedForPrecise && (await permissions.has('location'))) return true;
    askedForPrecise = true;
  }
  // Android gives the precise location only together with the rough one, which will do.
  const all = names[permission === 'preciseLocation' ? 'location' : permission];
  if (all.length === 1) return granted([await request(all[0], explain)]);
  // Only a single name can be explained, and asked for alone the rough location comes without the choice.
  let goOn = false;
  const tell = async () => {
    goOn = await explain!();
    return false;
  };
  if (explain && !granted([await request(all[1], tell)]) && !goOn) return false;
  return granted(Object.values(await requestMultiple(all)));
}

async function photosQuestion(): Promise<Access> {
  const states = Object.values(await requestMultiple(photos.names));
  if (states.every((state) => granted([state]))) return 'granted';
  return states.includes(RESULTS.BLOCKED) ? 'blocked' : 'refused';
}

/** What the user allows the app. */
export const permissions = {
  async has(permission: Permission) {
    if (permission === 'notifications') return granted([(await checkNotifications()).status]);
    return !names[permission].length || granted(Object.values(await checkMultiple(names[permission])));
  },

  /**
   * Asks, if the phone still lets the app ask; true when it is granted, also from before. After a refusal `explain` comes
   * first: it says what for, and whether to go on.
   */
  async request(permission: Permission, explain?: () => Promise<boolean>) {
    const has = () => permissions.has(permission);
    // What is granted already waits behind no question.
    return (await has()) || ask(async () => (await has()) || whenActive(() => question(permission, explain)));
  },

  /** Asks for reading the photo library. */
  async requestPhotos(): Promise<Access> {
    const states = Object.values(await checkMultiple(photos.names));
    return states.every((state) => granted([state])) ? 'granted' : ask(() => whenActive(photosQuestion));
  },

  /** What this phone's settings know that permission as. */
  photosSetting: photos.setting,
};
