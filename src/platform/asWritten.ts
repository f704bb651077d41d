import { Platform } from 'react-native';

/** A notification's text as somebody has written it. Android takes it for HTML, and would drop all that follows "<3". */
export const asWritten = (text: string) =>
  Platform.OS === 'android' ? text.replaceAll('&', '&amp;').replaceAll('<', '&lt;') : text;
