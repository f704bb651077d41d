import { Linking, Share } from 'react-native';

/** Ways out of the app, and in by a link. `open` is false when no app took the address. */
export const links = {
  open: (address: string) =>
    Linking.openURL(address).then(
      () => true,
      () => false,
    ),
  settings: () => Linking.openSettings(),
  /** Where location is turned on. Only Android lets an app open that page. */
  locationSettings: () =>
    Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS').catch(() => Linking.openSettings()),
  share: (message: string) => Share.share({ message }).then(() => undefined),
  /** The link that started the app. */
  launched: () => Linking.getInitialURL(),
  /** Hears links to the running app; gives back the function that stops listening. */
  listen(listener: (address: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
