import type { FilterFunction, ViewStyle } from 'react-native';

/** In the order of the camera's chips. The steps of a look are applied one after the other. */
export const STORY_FILTERS: { id: string; name: string; filter: FilterFunction[] }[] = [
  { id: 'normal', name: 'Normal', filter: [] },
  { id: 'vivid', name: 'Vivid', filter: [{ contrast: 1.15 }, { saturate: 1.45 }] },
  { id: 'warm', name: 'Warm', filter: [{ sepia: 0.35 }, { saturate: 1.3 }, { brightness: 1.05 }] },
  { id: 'cool', name: 'Cool', filter: [{ hueRotate: '-12deg' }, { saturate: 1.15 }, { brightness: 1.04 }] },
  { id: 'fade', name: 'Fade', filter: [{ contrast: 0.82 }, { brightness: 1.1 }, { saturate: 0.8 }] },
  { id: 'vintage', name: 'Vintage', filter: [{ sepia: 0.65 }, { contrast: 0.92 }, { brightness: 1.04 }] },
  { id: 'drama', name: 'Drama', filter: [{ contrast: 1.4 }, { saturate: 1.1 }, { brightness: 0.94 }] },
  { id: 'mono', name: 'Mono', filter: [{ grayscale: 1 }, { contrast: 1.1 }] },
  { id: 'noir', name: 'Noir', filter: [{ grayscale: 1 }, { contrast: 1.45 }, { brightness: 0.9 }] },
];

/** The style of a view that shows a look; none for "normal" and unknown ids. Written as CSS, which phones read too. */
export function storyFilterStyle(id?: string | null): Pick<ViewStyle, 'filter'> | undefined {
  const steps = STORY_FILTERS.find((look) => look.id === id)?.filter.flatMap((step) => Object.entries(step));
  if (!steps?.length) return undefined;
  return { filter: steps.map(([name, amount]) => `${name.replace('hueRotate', 'hue-rotate')}(${amount})`).join(' ') };
}
