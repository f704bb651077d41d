/*
 * Turns the list of sticker names into pairs of file name and SVG text when the module loads. Each
 * name is looked up in drawings, so it needs an entry under the same key there or in gifts; the
 * string-keyed Record doesn't enforce this. The paints named by url(#...) come from the shades
 * that gifts exports. One filter around the whole drawing blurs its outline and hardens it to
 * white, so separate parts that lie close share one edge.
 */
import { stickers } from '../../localserver/create/stickers';
import { drawings as gifts, shades } from './gifts';

/**
 * The body spans y = 24 to 72. Putting the baseline a third of the letter size under its middle,
 * 48, keeps words centred: size 27 gives 57. The tilt turns bubble and word together,
 * anticlockwise.
 */
const bubble = (fill: string, size: number, word: string) => `<g transform="rotate(-8 50 50)"><path d="M18 24H82Q98 24 98 40V56Q98 72 82 72H44L24 88L28 72H18Q2 72 2 56V40Q2 24 18 24Z" fill="${fill}"/>
  <text x="50" y="${48 + size / 3}" text-anchor="middle" font-family="Noto Kufi Arabic, Noto Sans, sans-serif" font-weight="700" font-size="${size}" fill="#fff">${word}</text></g>`;
/**
 * A star of radius 1 is scaled first and then moved, so size is the distance from centre to tip:
 * star(42, 56, 42) reaches from x = 0 to 84.
 */
const star = (x: number, y: number, size: number) => `<path transform="translate(${x} ${y}) scale(${size})" d="M0 -1Q.14 -.14 1 0Q.14 .14 0 1Q-.14 .14 -1 0Q-.14 -.14 0 -1" fill="url(#gold)"/>`;
/**
 * Repeats one shape at each angle, in degrees clockwise about (x, y). The shape is drawn as it
 * looks at angle 0.
 */
const around = (angles: number[], shape: string, x: number, y: number) => angles.map((angle) => `<g transform="rotate(${angle} ${x} ${y})">${shape}</g>`).join('');

/**
 * Keys below the spread replace gifts of the same name. Drawings should keep to about 0 to 100, as
 * the picture adds just 8 units around for the white edge. Order is depth: the sun's disc starts
 * at y = 18 and so hides the bases of its rays at 22, and the palm's dates lie over its leaves.
 */
const drawings: Record<string, string> = {
  ...gifts,
  yalla: bubble('url(#red)', 25, 'Yalla!'),
  habibi: bubble('url(#shell)', 25, 'حبيبي'),
  wow: bubble('#1e8fe8', 27, 'WOW'),
  sparkles: star(42, 56, 42) + star(78, 22, 21) + star(80, 80, 16),
  sun: `${around([0, 30, 60, 90, 120, 150, 180, 210, 240, 270, 300, 330], '<path d="M50 1L59 22H41Z" fill="#f58a1f"/>', 50, 50)}<circle cx="50" cy="50" r="32" fill="url(#gold)"/>
    <path d="M23 39H77V44Q76 56 63 55Q54 54 52 44H48Q46 54 37 55Q24 56 23 44Z" fill="#22242b"/><path d="M38 64Q50 75 62 64" fill="none" stroke="#8a3d0b" stroke-width="4" stroke-linecap="round"/>`,
  palm: `<ellipse cx="50" cy="92" rx="36" ry="7" fill="#f0c878"/><path d="M42 92Q44 60 48 36H55Q54 62 59 92Z" fill="#a4672f"/>
    ${around([-38, 0, 42], '<path d="M51 36Q28 12 4 34Q28 30 51 40Z" fill="#2e9447"/>', 51, 36)}${around([38, 0, -42], '<path d="M51 36Q74 12 98 34Q74 30 51 40Z" fill="#3cb45a"/>', 51, 36)}<g fill="#d9731a"><circle cx="46" cy="43" r="5"/><circle cx="56" cy="44" r="5"/></g>`,
};

/** The white edge of a cut-out. */
const edge = `<filter id="edge" filterUnits="userSpaceOnUse" x="-8" y="-8" width="116" height="116"><feGaussianBlur in="SourceAlpha" stdDeviation="2.2"/>
  <feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 0 0 0 24 -1.5"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>`;

/** The pictures of the stickers by file name, on nothing. */
export const stickerPictures = stickers.map((name) => [name, `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-8 -8 116 116"><defs>${shades}${edge}</defs><g filter="url(#edge)">${drawings[name]}</g></svg>`]);
