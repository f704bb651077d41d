import { Platform, type TextStyle } from 'react-native';

/** Android's families, and the nearest that iOS has. */
const onIOS = {
  'sans-serif': 'System',
  'sans-serif-condensed': 'Avenir Next Condensed',
  'sans-serif-light': 'HelveticaNeue-Light',
  'sans-serif-black': 'Avenir-Black',
  serif: 'Georgia',
  monospace: 'Courier New',
  cursive: 'Snell Roundhand',
  casual: 'Chalkboard SE',
};

export type SystemFont = keyof typeof onIOS;

/** A font that needs no file, by its name on Android. */
export const systemFont = (family: SystemFont): TextStyle => ({
  fontFamily: Platform.OS === 'ios' ? onIOS[family] : family,
});
