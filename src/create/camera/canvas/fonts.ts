import { useEffect, useState } from 'react';
import { logFailure } from '#/core/net/errors';
import { drawing } from '#/platform/canvas/drawing';
import modern from '../../../../assets/font/arial_narrow_7.ttf';
import classic from '../../../../assets/font/Classica-Bold.ttf';
import deco from '../../../../assets/font/Deco.ttf';
import editor from '../../../../assets/font/EDITORS.ttf';
import honey from '../../../../assets/font/Honey-I-spilt-Verdana.ttf';
import marimpa from '../../../../assets/font/Marimpa.ttf';
import type from '../../../../assets/font/Typewriterhand.ttf';

export interface RurevFont {
  label: string;
  family: string;
  data: number | string;
}

export const CLASSIC: RurevFont = { label: 'Classic', family: 'Classica-Bold', data: classic };
export const MARIMPA: RurevFont = { label: 'Marimpa', family: 'Marimpa', data: marimpa };

export const RUREV_FONTS: RurevFont[] = [
  CLASSIC,
  { label: 'Deco', family: 'Deco', data: deco },
  { label: 'Modern', family: 'arial_narrow_7', data: modern },
  MARIMPA,
  { label: 'Editor', family: 'EDITORS', data: editor },
  { label: 'Honey', family: 'Honey-I-spilt-Verdana', data: honey },
  { label: 'Type', family: 'Typewriterhand', data: type },
];

const loads = new Map<string, Promise<void>>();

function load({ family, data }: RurevFont) {
  const loading =
    loads.get(family) ??
    drawing.loadFont(family, data).catch((error) => {
      loads.delete(family);
      logFailure('A font was not loaded', error);
    });
  loads.set(family, loading);
  return loading;
}

/** The font's family once it has loaded, or has failed to and the device's own stands in. Until then nothing. */
export function useFont(font: RurevFont) {
  const [settled, setSettled] = useState<string[]>([]);
  useEffect(() => {
    void load(font).then(() => setSettled((families) => [...families, font.family]));
  }, [font]);
  return settled.includes(font.family) ? font.family : undefined;
}
