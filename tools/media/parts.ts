/*
 * Writes GLSL source text for scenes built from distance shapes. A part couples a skin expression
 * with distance expressions and an optional statement that moves the point, and the helpers here
 * produce or rewrite those strings. The finished list goes to assembled, which turns it into two
 * shader functions and passes them on to solid with the setting and the light. Everything stays
 * text until then, so each fragment has to fit the names in scope where it is pasted, above all p.
 */
import { type Light, solid } from './solid';
import { plain, soft, wood } from './table';

/** What it is made of, its distances, and what moves the point `p` before they are measured. */
export type Part = [skin: string, shapes: string[], move?: string];

/** "#rrggbb" as GLSL; anything else is GLSL already. */
export const tint = (color: string) => (color.startsWith('#') ? `vec3(${[1, 3, 5].map((at) => (parseInt(color.slice(at, at + 2), 16) / 255).toFixed(3))})` : color);
/**
 * The fixed decimals keep whole numbers as GLSL float literals, so a metal of 1 is written 1.00.
 * The colour may also be a GLSL expression, because tint passes on whatever does not start with
 * "#".
 */
export const made = (color: string, rough = 0.6, metal = 0, glow = 'vec3(0)') => `Skin(${tint(color)}, ${rough.toFixed(2)}, ${metal.toFixed(2)}, .2, ${glow})`;
/**
 * The noise reads p, so this skin works only where p is declared, as in the block that assembled
 * writes for each part.
 */
export const cloth = (color: string) => made(`${tint(color)} * (.94 + .12 * noise(p.xy * 90. + p.z * 70.))`, 0.9);
export const shiny = (color: string) => made(color, 0.14);
export const lit = (color: string) => made('#101010', 0.2, 0, tint(color));
export const [oak, walnut] = ['#d2ab7c', '#7d563c'].map((color) => made(`${tint(color)} * (.86 + .28 * fbm(vec2(p.x * 3. + p.y * 2., (p.z + p.y) * 40.), 3))`, 0.45));
export const [steel, gold, black, white] = [made('#d8dade', 0.22, 1), made('#f5cf85', 0.2, 1), made('#26272b', 0.4), made('#f3f1ec', 0.4)];

const f = (value: number) => value.toFixed(3);

/**
 * Dividing the point by the scale shrinks the measured distances too, so each shape is multiplied
 * back: at scale 2, a true gap of 2 measures 1 and is returned as 2. The part's own move runs
 * last, so placements can be nested.
 */
export const placed = (parts: Part[], x: number, y: number, z: number, turn = 0, scale = 1): Part[] =>
  parts.map(([skin, shapes, move = '']) => [skin, shapes.map((shape) => `(${shape}) * ${f(scale)}`), `p = (p - vec3(${x}, ${y}, ${z})) / ${f(scale)}; p.xz *= rot(${f(turn)}); ${move}`]);

/** Box, cylinders along Y, Z and X, rod, egg, and rings around Y and Z: a middle first, then half sizes, last the rounding. */
const shapes = `
float drum(vec3 p, float r, float h, float e) { return box(vec2(length(p.xz), p.y), vec2(r, h) - e) - e; }
#define B(x, y, z, w, h, d, e) box(p - vec3(x, y, z), vec3(w, h, d), float(e))
#define Y(a, b, c, r, h, e) drum(p - vec3(a, b, c), float(r), float(h), float(e))
#define Z(a, b, c, r, h, e) drum((p - vec3(a, b, c)).xzy, float(r), float(h), float(e))
#define X(a, b, c, r, h, e) drum((p - vec3(a, b, c)).yxz, float(r), float(h), float(e))
#define S(a, b, c, d, e, f, r) segment(p, vec3(a, b, c), vec3(d, e, f), float(r))
#define E(x, y, z, a, b, c) ellipsoid(p - vec3(x, y, z), vec3(a, b, c))
#define RY(a, b, c, r, t) (length(vec2(length(p.xz - vec2(a, c)) - float(r), p.y - float(b))) - float(t))
#define RZ(a, b, c, r, t) (length(vec2(length(p.xy - vec2(a, b)) - float(r), p.z - float(c))) - float(t))
#define AROUND(n) { float a = atan(p.z, p.x), s = 2. * PI / float(n); p.xz = length(p.xz) * vec2(cos(mod(a, s) - s * .5), sin(mod(a, s) - s * .5)); }
#define ROW(axis, gap, from, to) axis -= float(gap) * clamp(round(axis / float(gap)), float(from), float(to));
float within(float x, float from, float to) { return step(from, x) * step(x, to); }
float specks(vec2 p, float share) { return step(1. - share, hash(floor(p))) * smoothstep(.34, .24, length(fract(p) - .3 - .4 * hash2(floor(p)))); }
${wood(3)}`;

/**
 * A part's index is its id in both functions. Id 2 fails the tests against 0.5 and 1.5 and stops
 * at 2.5, so the tests must stay in rising order. The move is repeated in skin so that patterns
 * follow the shape. A part needs at least one shape, since reduce throws on an empty list.
 */
export const assembled = (setting: string, parts: Part[], light: Partial<Light>) => solid(`${setting}${shapes}`, `
void things(vec3 at) { ${parts.map(([, all, move = ''], id) => `{ vec3 p = at; ${move} put(${all.reduce((a, b) => `min(${a}, ${b})`)}, ${id}.); }`).join('\n')} }
Skin skin(vec3 at, float id, inout vec3 n) { ${parts.map(([skin, , move = ''], id) => `if (id < ${id}.5) { vec3 p = at; ${move} return ${skin}; }`).join('\n')} return Skin(vec3(0), 1., 0., 0., vec3(0)); }`, { ...soft, rays: 'vec3(2., 1.85, 1.65)', high: 'vec3(.58, .60, .66)', bounce: 'vec3(.42, .39, .36)', clear: 8, corners: 1.2, ...light });

export const camera = (eye: number[], look: number[], zoom: number) => ({ eye: `vec3(${eye})`, look: `vec3(${look})`, zoom: f(zoom) });

/** On a paper of one colour. */
export const onPaper = (color: string, parts: Part[], light: Partial<Light> = {}) =>
  assembled(plain(`${tint(color)} * 1.25`), [[made(color, 0.7), ['p.y']], ...parts], { ...camera([-1.6, 2.3, -6], [0, 1, 0], 4), exposure: '.62', fog: 0.12, crisp: 4, ...light });

/**
 * Clouds fade out towards the horizon, and the added .18 keeps the division finite there. Both
 * colours must be GLSL already, as tint is not applied.
 */
export const sky = (horizon: string, top: string) => `vec3 backdrop(vec3 d) { float h = max(d.y, 0.); vec3 c = mix(${horizon}, ${top}, smoothstep(0., .42, h)); return mix(c, ${horizon} * 1.25, smoothstep(.5, .8, fbm(d.xz / (h + .18) * 1.1, 5)) * smoothstep(.02, .2, h) * .8); }`;
export const [daySky, duskSky] = [sky('vec3(.92, .92, .94)', 'vec3(.16, .36, .82)'), sky('vec3(1.15, .56, .34)', 'vec3(.10, .11, .32)')];
