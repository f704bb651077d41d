import { PixelRatio, Platform } from 'react-native';

/**
 * Of one text. An iPhone draws each as one picture: of one taller than 16,384 pixels, which is 5,461 points, it shows
 * nothing, and one of many thousand lines would take all its memory. Other devices show all that was written.
 */
export const MOST_LINES = Platform.OS === 'ios' ? Math.floor(240 / PixelRatio.getFontScale()) : undefined;
