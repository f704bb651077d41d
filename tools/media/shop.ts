/*
 * Composes the shop's pictures as SVG text, each with the pixel size to render it at. Small
 * helpers return fragments of markup, which tile centres on a two-colour ground and slide sets
 * beside a photo. The fragments name their paints by id, so they work just where the enclosing SVG
 * defines those ids: tile includes the shared shades, slide defines nothing but its ground and
 * clip. Calling shopPictures builds the full set at once and reads the slides' photos from disk as
 * it goes.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

/**
 * Runs from the top left towards the lower right of whatever shape it fills, as gradient units
 * follow the shape's own box. The id must be unique within one SVG.
 */
const shade = (id: string, from: string, to: string) => `<linearGradient id="${id}" x2=".7" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;
/**
 * The filter's area reaches 30% beyond the drawing on each side; the default 10% could cut the
 * shadow off.
 */
const shades = shade('gold', '#ffe38a', '#e8971a') + shade('white', '#ffffff', '#e3e8f2') + shade('red', '#ff6b81', '#d6103c') + '<filter id="lift" x="-30%" y="-30%" width="160%" height="160%"><feDropShadow dy="3" stdDeviation="3" flood-opacity=".25"/></filter>';
/**
 * Four curves with the centre as control point, so the sides bend inwards between the tips.
 * sparkle(4, 26, 7) has its tips at (4, 19), (11, 26), (4, 33) and (-3, 26).
 */
const sparkle = (x: number, y: number, r: number) => `<path d="M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}" fill="#fff"/>`;
/**
 * y is the baseline, not the middle of the letters. The text goes in as markup, so an ampersand or
 * a "<" would have to be escaped by the caller.
 */
const words = (x: number, y: number, size: number, fill: string, text: string, anchor = 'middle', weight = 800) => `<text x="${x}" y="${y}" font-family="Noto Sans, Noto Sans Arabic" font-weight="${weight}" font-size="${size}" fill="${fill}" text-anchor="${anchor}">${text}</text>`;

/**
 * Ring, line and lettering scale with r. For r = 36 at y = 50 the ring has radius 29.52, the
 * letters are 22.32 high and their baseline drops to 57.92, which makes them look centred.
 */
const coin = (x: number, y: number, r: number, text = '') => `<circle cx="${x}" cy="${y}" r="${r}" fill="url(#gold)"/><circle cx="${x}" cy="${y}" r="${r * 0.82}" fill="none" stroke="#c47a0c" stroke-width="${r / 20}"/>${words(x, y + r * 0.22, r * 0.62, '#8a4b00', text)}`;
/**
 * Later shapes cover earlier ones, so the order counts: bow, box, wider lid, a dark strip from 49
 * to 52 as the lid's shadow, then the ribbon over both. Either colour can be a url(#...) paint.
 */
const present = (fill: string, ribbon: string) => `<path d="M50 36C30 36 28 16 40 18Q48 20 50 36Q52 20 60 18C72 16 70 36 50 36" fill="none" stroke="${ribbon}" stroke-width="5"/><rect x="26" y="46" width="48" height="36" rx="4" fill="${fill}"/><rect x="22" y="35" width="56" height="14" rx="3" fill="${fill}"/><path d="M26 49H74V52H26Z" opacity=".12"/><path d="M45 35H55V82H45Z" fill="${ribbon}"/>`;

/** A drawing of 100 by 100 in the middle of a ground of two colours. */
function tile(width: number, from: string, to: string, drawing: string) {
  // The drawing keeps its own 0 to 100 coordinates and is moved by width / 2 - 50: 35 for a tile
  // of 170, nothing for one of 100. That is why wide tiles can place sparkles at negative x; -8
  // lands at 27. The shadow is cast by the whole group, so overlapping parts throw none on each
  // other.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 100"><defs>${shades}${shade('ground', from, to)}</defs><rect width="${width}" height="100" fill="url(#ground)"/><g fill="#fff" opacity=".12"><circle cx="${width}" r="48"/><circle cy="100" r="34"/></g><g transform="translate(${width / 2 - 50})" filter="url(#lift)">${drawing}</g></svg>`;
  // 2.76 pixels per unit, rounded to whole pixels: 163 becomes 450, 170 becomes 469 and 100
  // becomes 276.
  return { svg, width: Math.round(width * 2.76), height: 276 };
}

/** A slide: a few words in English and Arabic beside one of the posts' pictures. */
function slide(from: string, to: string, picture: string, lines: [string, string], arabic: string) {
  // Found from this module's folder, whatever directory the tool is started in. A missing photo
  // throws and ends the whole shopPictures call.
  const photo = readFileSync(resolve(import.meta.dirname, `../../localserver/media/posts/${picture}.jpg`), 'base64');
  // The photo is embedded, so the SVG depends on no other file. It fills a square from x = 180 to
  // 380, cropped around its middle if it isn't square, and the clip circle rounds its left side.
  // The pale circle behind is 10 units larger in radius and shows as a rim.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 370 200"><defs>${shade('ground', from, to)}<clipPath id="disc"><circle cx="300" cy="100" r="112"/></clipPath></defs><rect width="370" height="200" fill="url(#ground)"/><circle cx="300" cy="100" r="122" fill="#fff" opacity=".16"/>
    <image href="data:image/jpeg;base64,${photo}" x="180" width="200" height="200" preserveAspectRatio="xMidYMid slice" clip-path="url(#disc)"/>${words(44, 82, 23, '#fff', lines[0], 'start')}${words(44, 109, 23, '#ffe38a', lines[1], 'start')}${words(44, 140, 15, '#fff', arabic, 'start', 600)}</svg>`;
  // The 370 by 200 drawing at 2.5 pixels per unit.
  return { svg, width: 925, height: 500 };
}

/**
 * The keys below are paths from the project's root without a file ending.
 */
const tiles = 'src/assets/shopping';
/**
 * Slides go beside the local server's media, not among the app's assets as the tiles do.
 */
const slides = 'localserver/media/slides';

/** The shop's offer tiles, deals and slides, by their place in the project. */
export const shopPictures = () => ({
  [`${tiles}/coin20percentoff`]: tile(163, '#ff7a45', '#e41e5b', coin(2, 66, 13) + coin(100, 34, 10) + coin(50, 50, 36, '20%') + sparkle(4, 26, 7) + sparkle(98, 74, 6)),
  [`${tiles}/freedelivery`]: tile(100, '#34d399', '#0b8f6b', '<path d="M8 42H22M4 51H20M10 60H22" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".8"/><rect x="26" y="30" width="40" height="36" rx="4" fill="url(#white)"/><path d="M68 40H79L89 53V66H68Z" fill="url(#gold)"/><path d="M72 44H78L84 53H72Z" fill="#17604d"/><g fill="#123" stroke="#fff" stroke-width="2.500"><circle cx="39" cy="68" r="7"/><circle cx="77" cy="68" r="7"/></g>'),
  [`${tiles}/new_arrivals`]: tile(100, '#60a5fa', '#4338ca', `<path d="M39 40V31A11 11 0 0 1 61 31V40" fill="none" stroke="#ffe38a" stroke-width="4"/><path d="M28 36H72L76 78Q76 82 72 82H28Q24 82 24 78Z" fill="url(#white)"/>${words(50, 66, 16, '#4338ca', 'NEW')}${sparkle(82, 24, 8)}${sparkle(16, 34, 5)}`),
  [`${tiles}/giftlook`]: tile(100, '#f9a8d4', '#c026a3', present('url(#white)', '#ffc94d') + sparkle(85, 26, 6)),
  [`${tiles}/affilate`]: tile(100, '#fbbf24', '#ea580c', `<path d="M50 34L27 68H73Z" fill="none" stroke="#fff" stroke-width="3"/>${[[50, 30], [26, 68], [74, 68]].map(([x, y]) => `<circle cx="${x}" cy="${y}" r="15" fill="url(#white)"/><circle cx="${x}" cy="${y - 4}" r="4.500" fill="#ea580c"/><path d="M${x - 8} ${y + 9}a8 7 0 0 1 16 0z" fill="#ea580c"/>`).join('')}`),
  [`${tiles}/deal_sale`]: tile(170, '#ff5f6d', '#b3123f', `<g transform="rotate(-14 50 50)"><path d="M24 26H96Q102 26 102 32V68Q102 74 96 74H24L2 50Z" fill="url(#gold)"/><circle cx="20" cy="50" r="4" fill="#d62f50"/>${words(64, 60, 28, '#8a1030', '20%')}</g>${sparkle(-8, 24, 7)}${sparkle(108, 80, 6)}`),
  [`${tiles}/deal_pair`]: tile(170, '#a78bfa', '#5b21b6', `<g transform="translate(-32)">${present('url(#white)', '#ffc94d')}</g><g transform="translate(32)">${present('url(#red)', '#ffe38a')}</g>`),
  [`${tiles}/deal_flash`]: tile(170, '#38bdf8', '#1d3fb8', `<path d="M58 10L26 56H46L40 90L76 40H54Z" fill="url(#gold)"/>${sparkle(4, 34, 8)}${sparkle(96, 68, 7)}`),
  [`${slides}/scents`]: slide('#b3123f', '#4a0618', 'perfume', ['Scents of', 'the Gulf'], 'عطور من الخليج'),
  [`${slides}/sport`]: slide('#1877f2', '#12308f', 'padel', ['Game on,', 'gear up'], 'كل ما يلزم للملعب'),
  [`${slides}/home`]: slide('#7c3aed', '#2e1065', 'lanterns', ['Light up', 'your home'], 'إضاءة تليق ببيتك'),
  [`${slides}/gifts`]: slide('#0d9488', '#134e4a', 'macarons', ['Gifts they', 'will love'], 'هدايا لمن تحب'),
});
