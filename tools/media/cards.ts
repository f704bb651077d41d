/*
 * Builds two greeting cards as whole SVG texts, one of ink on paper and one of a night sky with
 * lanterns. Small helpers return pieces of path or markup, which each card joins in painting
 * order, since what comes later in an SVG covers what came before. The pieces point to gradients
 * by id, so they work only inside a card whose `defs` hold those ids. Both cards are built once,
 * when the module is loaded.
 */
import { dice } from '../../localserver/core/dice';

/**
 * Each card puts this into its own `defs` and refers to it as `url(#gold)`.
 */
const gold = '<linearGradient id="gold" x1="0" y1="0" x2="1" y2="1"><stop stop-color="#fff1c2"/><stop offset=".35" stop-color="#e9bd62"/><stop offset=".6" stop-color="#b9812f"/><stop offset="1" stop-color="#f7dc95"/></linearGradient>';

/**
 * Walks round twice as many corners as there are points, by turns at the full radius and at .62 of
 * it. The first corner points straight up: for `star(540, 84, 26)` it lies at 540, 58.
 */
const star = (x: number, y: number, r: number, points = 8) => {
  const at = (index: number) => `${x + Math.sin((index * Math.PI) / points) * r * (index % 2 ? 0.62 : 1)} ${y - Math.cos((index * Math.PI) / points) * r * (index % 2 ? 0.62 : 1)}`;
  return `M${Array.from({ length: points * 2 }, (_, index) => at(index)).join('L')}Z`;
};

/** A word in ink on paper made by hand. */
function calligraphy() {
  const roll = dice(5);
  // Each splash spends four rolls, in the order across, down, radius and opacity. A roll put in
  // between would shift what the later ones get.
  const splashes = Array.from({ length: 26 }, () => `<circle cx="${roll(180, 900)}" cy="${roll(250, 860)}" r="${roll(1, 7)}" opacity="${roll(0.3, 0.9)}"/>`).join('');
  // 24 stars at steps of 15 degrees close the circle. They sit 540 - 84 = 456 from the centre,
  // midway between the rings of 414 and 498.
  const ring = Array.from({ length: 24 }, (_, index) => `<path d="${star(540, 84, 26)}" transform="rotate(${index * 15} 540 540)"/>`).join('');
  // The ink filter first bends the edges of the letters, then thins them with stretched noise
  // whose opacity becomes 2.7 - 3.2 times its alpha: at .5 the ink stays full, at .75 it drops to
  // .3. The splashes lie outside that group and keep clean edges. The script faces must be
  // installed, or the browser puts others in their place.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1080 1080"><defs>${gold}
    <filter id="paper" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".011 .02" numOctaves="6" seed="4"/><feDiffuseLighting lighting-color="#f6ead2" surfaceScale="3.2"><feDistantLight azimuth="220" elevation="62"/></feDiffuseLighting></filter>
    <filter id="ink" x="-10%" y="-10%" width="120%" height="120%"><feTurbulence type="fractalNoise" baseFrequency=".035" numOctaves="4" seed="9" result="n"/><feDisplacementMap in="SourceGraphic" in2="n" scale="9" result="d"/><feTurbulence type="fractalNoise" baseFrequency=".9 .05" numOctaves="3" seed="3"/><feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 -3.2 2.7"/><feComposite in="d" operator="in"/></filter>
    <filter id="shade"><feGaussianBlur stdDeviation="14"/></filter><radialGradient id="dim"><stop offset=".55" stop-color="#5a3515" stop-opacity="0"/><stop offset="1" stop-color="#5a3515" stop-opacity=".38"/></radialGradient></defs>
    <rect width="1080" height="1080" filter="url(#paper)"/><g fill="none" stroke="url(#gold)"><circle cx="540" cy="540" r="498" stroke-width="3"/><circle cx="540" cy="540" r="414" stroke-width="5"/><circle cx="540" cy="540" r="402" stroke-width="1.500"/></g>
    <g fill="url(#gold)">${ring}</g><g fill="#14222f" filter="url(#ink)"><text x="540" y="655" font-family="Noto Nastaliq Urdu" font-weight="700" font-size="400" text-anchor="middle" direction="rtl">نور</text></g><g fill="#14222f">${splashes}</g>
    <g transform="translate(800 790) rotate(-4)"><rect width="84" height="84" rx="10" fill="#b5301f" opacity=".9"/><text x="42" y="55" font-family="Noto Kufi Arabic" font-weight="700" font-size="34" fill="#f9e8d0" text-anchor="middle">زينب</text></g><rect width="1080" height="1080" fill="url(#dim)"/></svg>`;
}

/** Good wishes for the feast. */
function eid() {
  const roll = dice(11);
  const stars = Array.from({ length: 130 }, () => `<circle cx="${roll(0, 1080)}" cy="${roll(0, 1000)}" r="${roll(0.6, 2.8)}" opacity="${roll(0.2, 1)}"/>`).join('');
  // The cord ends at the tip of the lantern's cap, 62 units above its origin before scaling: at
  // height 330 and size .8 that is 280.4. It is drawn outside the scaled group, so cords are
  // equally thick whatever the size.
  const hung = [[180, 330, 0.8], [330, 190, 0.55], [800, 250, 0.62], [925, 420, 0.9]].map(([x, y, size]) => `<path d="M${x} 0V${y - 62 * size}" stroke="#e9bd62" stroke-width="2.500"/><circle cx="${x}" cy="${y + 40 * size}" r="${170 * size}" fill="url(#glow)"/><g transform="translate(${x} ${y}) scale(${size})">
    <path d="M0 -62L10 -44H-10Z M-34 -18Q0 -66 34 -18Z" fill="url(#gold)"/><path d="M-38 -18H38L50 78L30 112H-30L-50 78Z" fill="#ffcf73"/><path d="M-38 -18H38L50 78L30 112H-30L-50 78Z M-16 -18L-18 78L-12 112 M16 -18L18 78L12 112 M-50 78H50 M-44 28H44" fill="none" stroke="#a86c1f" stroke-width="5"/><path d="${star(0, 30, 17)}" fill="#a86c1f"/><path d="M-30 112H30L20 126H-20Z M0 126V150" fill="url(#gold)" stroke="url(#gold)" stroke-width="4"/></g>`).join('');
  // Grows upward from a base line on the lower edge of the card. Every second dome, starting with
  // the second, gets a minaret at its right.
  const domes = (shift: number, fill: string, size: number) => `<g fill="${fill}" transform="translate(${shift} 1350) scale(${size})">${[[120, 92], [330, 140], [560, 96], [760, 120], [980, 88], [1190, 130]].map(([x, r], index) => `<path d="M${x - r} 0V-${r * 1.3}Q${x - r * 1.12} -${r * 2.2} ${x} -${r * 2.75}Q${x + r * 1.12} -${r * 2.2} ${x + r} -${r * 1.3}V0Z M${x - 2} -${r * 2.7}h4v-46h-4Z"/>${index % 2 ? `<path d="M${x + r + 14} 0V-${r * 3.3}h-8v-12h12v-50q14 -30 28 0v50h12v12h-8V0Z"/>` : ''}`).join('')}</g>`;
  // The paler skyline comes before the dark, larger one, which must cover it. The blurred black
  // greeting lies 8 units lower than the gold one and serves as its shadow.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1080 1350"><defs>${gold}<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#071437"/><stop offset=".55" stop-color="#1b2f73"/><stop offset=".85" stop-color="#7a3f7c"/><stop offset="1" stop-color="#e08a5c"/></linearGradient>
    <radialGradient id="glow"><stop stop-color="#ffc766" stop-opacity=".55"/><stop offset="1" stop-color="#ffc766" stop-opacity="0"/></radialGradient><filter id="blur"><feGaussianBlur stdDeviation="16"/></filter></defs>
    <rect width="1080" height="1350" fill="url(#sky)"/><g fill="#fff6dc">${stars}</g><circle cx="556" cy="420" r="330" fill="url(#glow)"/><path d="M640 236A208 208 0 1 0 748 520A172 172 0 1 1 640 236Z" fill="url(#gold)"/><path d="${star(676, 372, 40, 5)}" fill="url(#gold)"/>${hung}
    ${domes(-60, '#3a2a66', 0.92)}${domes(-220, '#150f33', 1.05)}
    <text x="540" y="838" font-family="Noto Naskh Arabic" font-weight="700" font-size="215" text-anchor="middle" direction="rtl" fill="#000" opacity=".35" filter="url(#blur)">عيد مبارك</text><text x="540" y="830" font-family="Noto Naskh Arabic" font-weight="700" font-size="215" text-anchor="middle" direction="rtl" fill="url(#gold)">عيد مبارك</text></svg>`;
}

/**
 * `drawPicture` looks here by picture name when no scene has that name.
 */
export const cards: Record<string, string> = { calligraphy: calligraphy(), eid: eid() };
