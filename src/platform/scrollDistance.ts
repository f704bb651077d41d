import { PixelRatio, Platform } from 'react-native';

/** For a list's `autoscrollToTopThreshold`: there Android counts in pixels. */
export const scrollDistance = (points: number) =>
  Platform.OS === 'android' ? PixelRatio.getPixelSizeForLayoutSize(points) : points;
