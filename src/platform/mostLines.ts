import { PixelRatio, Platform } from 'react-native';

const letterScale = Platform.OS === 'ios' ? PixelRatio.getFontScale() : 1;

/**
 * Of one text. A phone draws each as one picture: of one taller than 16,384 pixels, which is 5,461 points, an iPhone shows
 * nothing, and one of many thousand lines would take all its memory.
 */
export const MOST_LINES = Math.floor(240 / letterScale);
