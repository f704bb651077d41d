/*
 * Builds SVG pictures for a food page: promotion cards with a dish photo on a plate, and white
 * signs on coloured squares. foodPictures turns rows of strings into pairs of name and picture and
 * joins them in one object. Names count from 1 in row order, so moving a row changes which picture
 * promo-2 gives. Photos are read when it is called, not on import.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

/**
 * Embedding the photo as a data URI lets the SVG stand alone. The path starts at this module's
 * folder, not the working directory, and a missing photo throws.
 */
const dish = (name: string) => `data:image/jpeg;base64,${readFileSync(resolve(import.meta.dirname, `../../localserver/media/wares/${name}.jpg`), 'base64')}`;

/**
 * The photo's box runs from y 165 to 540, so it covers the visible plate, which starts at 175 and
 * is cut off by the card's edge at 480.
 */
const promo = ([color, large, small, picture]: string[]) => ({ width: 400, height: 480, svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 480" font-family="Noto Sans, sans-serif" fill="#fff">
  <clipPath id="plate"><circle cx="250" cy="360" r="185"/></clipPath><rect width="400" height="480" fill="${color}"/><circle cx="250" cy="360" r="205" opacity=".22"/>
  <image href="${dish(picture)}" x="0" y="165" width="500" height="375" clip-path="url(#plate)"/><text x="28" y="82" font-size="62" font-weight="800">${large}</text><text x="30" y="128" font-size="31" font-weight="600">${small}</text></svg>` });

/**
 * The group's stroke has width 0, so a path is outlined only if it sets its own stroke-width, like
 * the 9 in the second sign.
 */
const brand = ([color, sign]: string[]) => ({ width: 132, height: 132, svg: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="${color}"/><g fill="#fff" stroke="#fff" stroke-width="0" stroke-linecap="round">${sign}</g></svg>` });

/** The restaurants' promotions and the signs of their brands, by file name. */
export const foodPictures = () => Object.fromEntries([
  ...[['#e0226f', '15% off', 'burger nights', 'burger'], ['#f07a22', '20% off', 'family biryani', 'biryani'], ['#14857c', 'Fresh', 'lunch deals', 'salad'], ['#6a3fc0', '10% off', 'slow breakfasts', 'pancakes']].map((row, index) => [`promo-${index + 1}`, promo(row)] as const),
  ...[
    ['#1f7a4d', '<path d="M50 16 68 38H58L78 56H62L84 72H54V84H46V72H16L38 56H22L42 38H32Z"/>'],
    ['#e8a013', '<path d="M20 44a30 24 0 0 1 60 0Z"/><path d="M22 55H78" stroke-width="9"/><path d="M20 66H80V70a10 10 0 0 1-10 10H30a10 10 0 0 1-10-10Z"/>'],
    ['#c8372d', '<path d="M22 30Q50 12 78 30L50 86Z"/><g fill="#c8372d"><circle cx="42" cy="38" r="6"/><circle cx="59" cy="42" r="5"/><circle cx="49" cy="58" r="5"/></g>'],
    ['#25304f', '<ellipse cx="50" cy="50" rx="27" ry="22"/><path d="M40 23H60M40 77H60M50 78V88" stroke-width="6"/><path d="M42 30Q32 50 42 70M58 30Q68 50 58 70" fill="none" stroke="#25304f" stroke-width="3"/>'],
    ['#8a5230', '<path d="M30 44H70L64 84H36Z"/><path d="M42 34Q36 26 43 17M57 34Q51 26 58 17" fill="none" stroke-width="5"/>'],
  ].map((row, index) => [`brand-${index + 1}`, brand(row)] as const),
]);
