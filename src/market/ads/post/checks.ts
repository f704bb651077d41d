import { plainDigits } from '#/core/digits';
import type { Check } from '#/ui/form/checks';
import type { Entries } from './entries';

const FAILED = 'Upload failed';

const ofProperty = (property: boolean, check: Check) => (property ? [check] : []);

/** Before an ad is made, or its first step is saved again. */
export const basicChecks = (entries: Entries, photos: number, userid: string, property: boolean): Check[] => [
  [photos, 'Select the image from Add Picture Section', FAILED],
  [userid, 'User ID Not Found', 'Validation'],
  [entries.city, 'Select the City from Select a city', FAILED],
  ...ofProperty(property, [entries.propertyType, 'Select the Property Type', FAILED]),
  [entries.shortTitle.trim(), 'Enter the Short Title', FAILED],
  [entries.mainCategory, 'Select the Main category', FAILED],
  [entries.subCategory, 'Select the Sub category', FAILED],
  ...ofProperty(property, [entries.landlordAgent, 'Select the selected agent', FAILED]),
];

export const detailChecks = (entries: Entries, id: string, property: boolean): Check[] => [
  [id, 'Transaction ID Not Found', 'Validation'],
  [plainDigits(entries.phoneNo), 'Select phoneNo', FAILED],
  [entries.price, 'Select the price', FAILED],
  ...ofProperty(property, [entries.occupancyStatus, 'Select occupancyStatus', 'failed occupancyStatus']),
];
