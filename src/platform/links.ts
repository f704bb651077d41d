import { Linking, Platform, Share } from 'react-native';
import { asLayer } from './layers';

let asked = false;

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
  /** iOS takes a link `apart` from its words. Where there is no share sheet the message is copied. */
  async share(message: string, apart?: { message: string; url: string }): Promise<'shared' | 'copied'> {
    await asLayer(Share.share(Platform.OS === 'ios' && apart ? apart : { message }));
    return 'shared';
  },
  /** The link that started the app. An iPhone would name it to every later window, too. */
  async launched() {
    const known = Platform.OS === 'ios' && asked;
    asked = true;
    return known ? null : Linking.getInitialURL();
  },
  /** Hears links to the running app; gives back the function that stops listening. */
  listen(listener: (address: string) => void) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
