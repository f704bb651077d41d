import { links } from '#/platform/links';
import { localSettings } from './localSettings';
import { alert } from './tell';

/** The parts of the app that users can enter. The others are built, and say that they come soon. */
export const ENABLED_MODULES: ReadonlySet<string> = new Set(localSettings.MODULES);

export const isModuleEnabled = (key: string) => ENABLED_MODULES.has(key);

/** The sections of the marketplace, as its chips and the ads name them. */
export const MARKETPLACE_MODULE_KEYS: Readonly<Record<string, string | undefined>> = {
  Property: 'home_Property',
  'Furniture and Garden': 'home_Furniture',
  Furniture: 'home_Furniture',
  Motors: 'home_Motors',
  Classified: 'home_Classified',
  classified: 'home_Classified',
  Job: 'home_Job',
  Shopping: 'home_Shopping',
  Food: 'home_Food',
};

export const MARKETPLACE_ENABLED = Object.values(MARKETPLACE_MODULE_KEYS).some((key) => key && isModuleEnabled(key));

export function comingSoonAlert(label: string) {
  alert(`${label} is coming soon`, 'We are building the app one section at a time. Dodovu is ready to use now.');
}

const FOOD_APP = 'com.plendi.food';

/** The app in which restaurants run their business; its page in the store where it isn't installed. */
export async function openPlendiFood() {
  const places = [
    'plendifood://home',
    `market://details?id=${FOOD_APP}`,
    `https://play.google.com/store/apps/details?id=${FOOD_APP}`,
  ];
  for (const place of places) if (await links.open(place)) return;
}
