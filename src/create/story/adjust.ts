import type { FilterFunction } from 'react-native';

export const ADJUSTMENTS = [
  { id: 'brightness', name: 'Brightness', icon: 'sunny-outline', lowest: 0.5, highest: 1.5 },
  { id: 'contrast', name: 'Contrast', icon: 'contrast-outline', lowest: 0.5, highest: 1.6 },
  { id: 'saturate', name: 'Saturation', icon: 'color-fill-outline', lowest: 0, highest: 2 },
  { id: 'warmth', name: 'Warmth', icon: 'thermometer-outline', lowest: -1, highest: 1 },
] as const;

export type AdjustValues = Record<(typeof ADJUSTMENTS)[number]['id'], number>;

export const NEUTRAL_ADJUST: AdjustValues = { brightness: 1, contrast: 1, saturate: 1, warmth: 0 };

export function adjustFilters({ brightness, contrast, saturate, warmth } = NEUTRAL_ADJUST): FilterFunction[] {
  return [
    brightness !== 1 && { brightness },
    contrast !== 1 && { contrast },
    saturate !== 1 && { saturate },
    warmth > 0 && { sepia: warmth * 0.45 },
    warmth < 0 && { hueRotate: `${Math.round(warmth * 25)}deg` },
  ].flatMap((step) => step || []);
}
