/*
 * Turns a short row of measurements into the shader text of a car on a road, on sand or at dusk.
 * The numbers are written into two GLSL functions, `shell` for the shape and `paint` for the
 * surface, so windows, lamps and seams move along when a body changes. Ground, wheels and
 * background join them as parts, and `assembled` makes one scene of it all. The body folds at the
 * middle by `abs(p.z)`, so one side describes both.
 */
import { assembled, camera, duskSky, made, type Part, shiny, sky, tint } from './parts';

/** In metres, the nose towards +x: half its length, the heights of doors and roof, the cabin's ends and their slopes, the wheels' radius. */
const bodies = {
  sedan: [2.3, 0.95, 1.45, -1.75, 1.15, 1.7, 1.6, 0.34],
  suv: [2.3, 1.18, 1.8, -2.2, 1.1, 0.4, 1.0, 0.41],
  hatchback: [1.95, 0.96, 1.5, -1.85, 1.1, 0.7, 1.5, 0.33],
  coupe: [2.2, 0.84, 1.25, -1.95, 0.95, 3, 2, 0.35],
  pickup: [2.6, 1.2, 1.82, -0.85, 1.3, 0.2, 0.95, 0.42],
};

/**
 * With `from` at 1 the camera stands on the nose's side; -1 mirrors camera, target and sun along x
 * and shows the tail.
 */
function car(body: keyof typeof bodies, paint: string, ground: 'road' | 'sand' | 'dusk', from = 1) {
  // GLSL wants a decimal point in its floats, so 3 becomes `(3.00)`. The brackets keep a negative
  // value such as -1.75 in one piece wherever it is put into a formula.
  const [L, belt, roof, back, front, backSlope, frontSlope, R] = bodies[body].map((value) => `(${value.toFixed(2)})`);
  // Folds the four wheels onto one. For the sedan the axles lie at 2.3 * .61, about 1.40 m either
  // side of the middle. The arches in `shell` and `paint` repeat the .61, so all must change
  // together.
  const wheel = `p = vec3(abs(p.x) - ${L} * .61, p.y - ${R}, abs(p.z));`;
  // Lower body and cabin are blended first and the wheel arches cut last, so the blend cannot fill
  // them. The pickup's bed is carved from -2.40 to -.96, just behind its cabin. In `paint` the
  // first match returns, so glass comes before arches, lamps, plate and grille, and the seams
  // darken what is left.
  const setting = `${ground === 'dusk' ? duskSky : sky('vec3(.56, .74, 1.)', 'vec3(.16, .36, .82)')}
float bonnet(float x) { return ${belt} - .15 * pow(smoothstep(${front} - .5, ${L} + .3, x), 1.4); }
float shell(vec3 p) { p.z = abs(p.z); float up = p.y - ${belt}, zz = p.z * p.z, mid = p.y - ${belt} * .6;
  float low = smax(smax(abs(p.x) - ${L} + .25 * zz + .45 * mid * mid, p.z - .93 + .35 * mid * mid, .3), p.y - bonnet(p.x) + .07 * zz, .13); low = smax(low, ${R} * .6 - p.y, .04);
  float ends = max((p.x - ${front} + .3 * zz + up * ${frontSlope}) / length(vec2(1, ${frontSlope})), (${back} - p.x + .2 * zz + up * ${backSlope}) / length(vec2(1, ${backSlope})));
  float cabin = max(smax(smax(ends, p.y - ${roof} + .07 * zz + .02 * (p.x + .3) * (p.x + .3), .14), (p.z - .84 + .33 * up) * .95, .1), -up - .15);
  float d = smin(low, cabin, .04); ${body === 'pickup' ? 'd = smax(d, -box(p - vec3(-1.68, 1.3, 0), vec3(.72, .5, .72), .05), .03);' : ''}
  d = min(d, ellipsoid(p - vec3(${front} - .42, ${belt} + .06, .97), vec3(.06, .06, .11)));
  return smax(d, -max(length(vec2(abs(p.x) - ${L} * .61, p.y - ${R})) - ${R} - .05, .5 - p.z), .03) * .85; }
Skin paint(vec3 p, vec3 n) { p.z = abs(p.z); float up = p.y - ${belt}, drop = bonnet(p.x) - p.y, arch = length(vec2(abs(p.x) - ${L} * .61, p.y - ${R})) - ${R}; Skin dark = Skin(vec3(.1), .5, 0., 0., vec3(0));
  bool side = abs(n.z) > .86 && abs(p.x + .2) > .04 && p.y < ${roof} - .13 && p.x > ${back} + .25, screen = abs(n.z) < .3 && abs(n.x) > .29;
  if (up > .04 && p.z < .85 && (side || screen)) return Skin(vec3(.24, .30, .35), .03, .8, 0., vec3(0));
  if (arch < .065 || p.y < ${R} * .6 + .05) return dark;
  if (abs(p.x) > ${L} - .55 && drop > .11 && drop < .21 && p.z > .44) { if (p.x > 0.) return Skin(vec3(.25), .05, .6, 0., vec3(1.4, 1.5, 1.7) * step(.135, drop) * step(drop, .18)); return Skin(vec3(.6, .05, .05), .1, 0., 0., vec3(.55, .01, .01)); }
  if (abs(p.x) > ${L} - .2 && p.z < .25 && abs(p.y - ${belt} * .47) < .055) return Skin(vec3(.95) - .8 * step(.5, fract(p.z * 16.)) * step(abs(p.y - ${belt} * .47), .028) * step(p.z, .2), .5, 0., 0., vec3(0));
  if (p.x > ${L} - .3 && (p.z < .4 && drop > .12 && p.y > ${belt} * .56 || p.z < .66 && p.y < ${belt} * .42)) return Skin(vec3(.08 + .3 * step(.75, fract(p.y * 22.))), .35, 0., 0., vec3(0));
  float seam = step(.75, p.z) * step(up, 0.) * max(step(min(abs(p.x + .2), abs(p.x - ${front} + .25)), .007), step(abs(up + .15), .014) * step(min(abs(p.x + .02), abs(p.x + .95)), .09));
  return Skin(${tint(paint)} * (1. - .6 * seam), .1, .28, 0., vec3(0)); }`;
  // Each part is a surface, its shapes and, where needed, a step that folds the point beforehand.
  // The skyline has 104 blocks around the car, and 16.552 is 104 / 2π: it gives each block one
  // random height, so both numbers must change together.
  const parts: Part[] = [
    [made(ground === 'sand' ? 'vec3(.86, .70, .50) * (.9 + .15 * fbm(p.xz * vec2(1., 5.), 4))' : 'mix(vec3(.52, .52, .54) * (.9 + .2 * fbm(p.xz * 9., 3)), vec3(.92), step(abs(mod(p.z, 3.2) - 1.6), .05) * step(abs(p.x), 3.))', 0.85), ['p.y']],
    ['paint(p, n)', ['shell(p)']],
    [made('#222224', 0.7), [`max(Z(0, 0, .78, ${R}, .13, .06), -Z(0, 0, .92, ${R} * .7, .06, .01))`], wheel],
    [made('#dfe1e5', 0.32, 0.5), [`RY(0, .89, 0, ${R} * .69, .016)`, `S(.02, .895, .012, ${R} * .68, .88, 0, .017)`, 'Y(0, .88, 0, .06, .03, .01)'], `${wheel} p = p.xzy; AROUND(10)`],
    ground === 'sand'
      ? [made('#dcae78', 0.9), ['(p.y + 3. - smoothstep(12., 30., length(p.xz)) * (3.4 + 3.4 * noise(p.xz * .11))) * .7']]
      : [shiny('vec3(.62, .68, .76) * (.8 + .2 * step(.3, fract(p.y * 5.)))'), ['max(B(0, 0, 0, .8, 9, 1, 0), p.y - 1.2 - 4.5 * pow(hash(floor(atan(at.z, at.x) * 16.552) + 60.), 2.)) * .7'], 'AROUND(104) p.x -= 38.;'],
  ];
  // The dusk settings are spread last, so their exposure of .8 replaces .66.
  return assembled(setting, parts, { ...camera([5.6 * from, 1.55, -5.9], [0.2 * from, 0.78, 0], 4.5), sun: `vec3(${0.3 * from}, .9, -.7)`, fog: 0.013, exposure: '.66', crisp: 7, ...(ground === 'dusk' && { rays: 'vec3(1.9, 1.2, .8)', high: 'vec3(.36, .34, .5)', exposure: '.8' }) });
}

/**
 * A `-back` entry repeats the car of the same name with the camera at the other end.
 */
export const cars: Record<string, string> = {
  'sedan-white': car('sedan', '#f6f6f4', 'road'),
  'sedan-white-back': car('sedan', '#f6f6f4', 'road', -1),
  'sedan-blue': car('sedan', '#2f5fa8', 'road'),
  'sedan-black': car('sedan', '#2b2c31', 'dusk'),
  'suv-white': car('suv', '#f6f6f4', 'sand'),
  'suv-black': car('suv', '#2b2c31', 'road'),
  'suv-black-back': car('suv', '#2b2c31', 'road', -1),
  'suv-sand': car('suv', '#b9a482', 'dusk'),
  'hatchback-red': car('hatchback', '#c62a2e', 'road'),
  'hatchback-silver': car('hatchback', '#bfc3c9', 'road'),
  'coupe-yellow': car('coupe', '#f3bf1c', 'road'),
  'coupe-red': car('coupe', '#cc2026', 'dusk'),
  'pickup-grey': car('pickup', '#757b84', 'sand'),
};
