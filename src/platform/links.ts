import { Linking, Share } from 'react-native';

/** Ways out of the app. `open` is false when no app took the address. */
export const links = {
  open: (address: string) => Linking.openURL(address).then(() => true, () => false),
  settings: () => Linking.openSettings(),
  share: (message: string) => Share.share({ message }).then(() => undefined),
};
