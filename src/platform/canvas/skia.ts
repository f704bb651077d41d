import type * as Whole from '@shopify/react-native-skia';

// The package's index brings a second React renderer and starts a thread for its video hook. Neither is used here.
/* eslint-disable @typescript-eslint/no-require-imports */
require('@shopify/react-native-skia/src/skia/NativeSetup');
export const { SkiaPictureView }: typeof Whole = require('@shopify/react-native-skia/src/views/SkiaPictureView');
export const {
  FilterMode,
  ImageFormat,
  MipmapMode,
  TextAlign,
  TextDirection,
}: typeof Whole = require('@shopify/react-native-skia/src/skia/types');

// Taken from the globals once, so that worklets carry them along to their thread.
export const { SkiaApi: Skia, SkiaViewApi } = globalThis as typeof globalThis & { SkiaViewApi: Whole.ISkiaViewApi };
