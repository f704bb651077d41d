import { useWindowDimensions } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useLoadedSettings } from '../settings/useMessengerSettings';

const fontSizes = { small: D.font.meta.fontSize, medium: D.font.body.fontSize, large: D.font.title.fontSize };

/** Of what is written in a chat, as the user has chosen it. */
export function useTextSize() {
  const fontSize = fontSizes[useLoadedSettings().settings.chats.fontSize] ?? fontSizes.medium;
  return { fontSize, lineHeight: fontSize + 5 };
}

/** Of photos, videos, stickers and maps. */
export function useMediaWidth() {
  return Math.floor((Math.min(useWindowDimensions().width, D.column.form) - 16) * 0.75 - 24);
}
