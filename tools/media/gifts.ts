/**
 * Draws gift icons as SVG text on a transparent 100 by 100 square. The drawings hold just the
 * inner shapes and fill them by gradient id, while giftPictures wraps each one in an svg element
 * that carries the full set of gradients. That makes every picture complete by itself, at the cost
 * of a few gradients it may not use. Everything is built once, on import.
 */
const shade = (id: string, from: string, to: string) => `<linearGradient id="${id}" x2=".4" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;
/**
 * The first argument of each call is the id that drawings name in url(#...), so renaming one here
 * leaves those shapes without their fill. SVG measures these gradients against the box of the
 * filled shape, so the same red spans a whole heart or a single petal. Whoever uses a drawing
 * without giftPictures has to add these definitions too.
 */
export const shades = shade('red', '#ff6b81', '#d6103c') + shade('gold', '#ffe38a', '#e0951a') + shade('tea', '#e8b57a', '#b36a2c') + shade('blue', '#9be8ff', '#1e8fe8') + shade('shell', '#c9b2f5', '#7d5fd0') + shade('pearl', '#ffffff', '#f0cfdd');

/**
 * Later shapes paint over earlier ones, so the order is part of the drawing. The balloon is a full
 * red outline, then a narrower gold one, then a narrower blue one, and what stays uncovered reads
 * as stripes. Coordinates must stay within 0 to 100, or the viewBox cuts them off.
 */
export const drawings: Record<string, string> = {
  rose: `<path d="M50 52V96" stroke="#2e9447" stroke-width="6" stroke-linecap="round"/><path d="M50 84Q54 62 80 64Q74 86 50 84M50 76Q44 58 22 62Q28 80 50 76" fill="#3cb45a"/>
    <path d="M32 12Q50 -2 68 12L62 40H38Z" fill="#a50b2e"/><path d="M22 14Q48 16 66 50Q50 66 34 54Q20 40 22 14" fill="#e02349"/><path d="M78 14Q48 18 38 56Q54 64 68 52Q80 40 78 14" fill="url(#red)"/>`,
  karak: `<path d="M38 24Q30 16 38 10T38 2M52 24Q44 16 52 10T52 2M66 24Q58 16 66 10T66 2" fill="none" stroke="#a9adb5" stroke-width="4" stroke-linecap="round"/><ellipse cx="50" cy="90" rx="40" ry="8" fill="#c9ccd3"/>
    <path d="M22 34H78L69 86Q50 94 31 86Z" fill="url(#tea)"/><ellipse cx="50" cy="34" rx="28" ry="6" fill="#f6dcb4"/><path d="M25 54Q50 62 75 54L72 70Q50 78 28 70Z" fill="#c8283f"/>`,
  heart: `<path d="M50 92C14 66 4 48 4 32A24 24 0 0 1 50 22A24 24 0 0 1 96 32C96 48 86 66 50 92Z" fill="url(#red)"/><path d="M16 34Q16 20 30 19" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="6" stroke-linecap="round"/>`,
  balloon: `<path d="M40 72L43 86M60 72L57 86" stroke="#8a5a2b" stroke-width="3"/><rect x="39" y="83" width="22" height="15" rx="4" fill="#b36a2c"/><path d="M50 2C94 2 98 46 61 74H39C2 46 6 2 50 2Z" fill="url(#red)"/>
    <path d="M50 2C76 6 76 46 56 74H44C24 46 24 6 50 2Z" fill="url(#gold)"/><path d="M50 2C60 10 60 46 52 74H48C40 46 40 10 50 2Z" fill="#1e8fe8"/>`,
  lantern: `<circle cx="50" cy="9" r="6" fill="none" stroke="#c9841a" stroke-width="4"/><path d="M26 36Q32 18 50 13Q68 18 74 36ZM32 84H68L74 98H26Z" fill="#c9841a"/><path d="M24 36H76L82 66L68 86H32L18 66Z" fill="url(#gold)"/>
    <path d="M40 36L37 66L43 86M60 36L63 66L57 86M18 66H82" fill="none" stroke="#b0701a" stroke-width="3"/><path d="M50 42Q60 56 50 62Q40 56 50 42" fill="#fff"/>`,
  pearl: `<path d="M50 72L6 44Q2 26 20 22Q26 6 40 10Q50 0 60 10Q74 6 80 22Q98 26 94 44Z" fill="url(#shell)"/><path d="M50 72L20 22M50 72L40 10M50 72L60 10M50 72L80 22" stroke="#fff" stroke-opacity=".4" stroke-width="3"/>
    <path d="M6 68Q50 54 94 68Q86 96 50 96Q14 96 6 68" fill="#6a4cc0"/><circle cx="50" cy="60" r="20" fill="url(#pearl)"/>`,
  crown: `<path d="M14 76L8 30L32 50L50 18L68 50L92 30L86 76Z" fill="url(#gold)"/><rect x="12" y="74" width="76" height="14" rx="5" fill="#d48a16"/><g fill="#f0b232"><circle cx="8" cy="28" r="7"/><circle cx="50" cy="16" r="8"/><circle cx="92" cy="28" r="7"/></g>
    <circle cx="50" cy="60" r="8" fill="#d6103c"/><circle cx="27" cy="64" r="5" fill="#1e8fe8"/><circle cx="73" cy="64" r="5" fill="#1e8fe8"/>`,
  diamond: `<path d="M24 12H76L98 40L50 94L2 40Z" fill="url(#blue)"/><path d="M32 40H68L50 94ZM24 12L32 40H2ZM50 12L68 40H32Z" fill="#fff" fill-opacity=".4"/><path d="M68 40H98L50 94Z" fill="#0b5fb8" fill-opacity=".4"/>`,
};

/** The pictures of the gifts by file name, on nothing. */
export const giftPictures = Object.entries(drawings).map(([name, drawing]) => [name, `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><defs>${shades}</defs>${drawing}</svg>`]);
