/*
 * Describes plates of food as lists of parts and hands each list to assembled, which returns the
 * scene as text. A part is a skin, some distance expressions in GLSL and, where needed, statements
 * that move, turn or repeat the point p first. The helpers return skins, snippets or whole parts,
 * and dish adds the table, camera and light. All of this is joined once, when the module loads,
 * and TypeScript cannot check the GLSL inside the strings.
 */
import { assembled, camera, made, oak, type Part, shiny, tint, white } from './parts';
import { plain } from './table';

/**
 * The template adds a dot after grain to make a float, so grain must be a whole number: 6 gives
 * 6., but 2.5 would give the invalid 2.5.. Below .3 the noise shows pure a, above .7 pure b.
 */
const mottled = (a: string, b: string, grain: number, rough = 0.5) => made(`mix(${tint(a)}, ${tint(b)}, smoothstep(.3, .7, fbm(p.xz * ${grain}. + p.y * ${grain}., 3)))`, rough);
/**
 * Taking .5 off lets the bumps go both in and out: a depth of .05 moves a surface by at most .025
 * each way for noise between 0 and 1. Depth gets no dot, so pass a fraction.
 */
const lumps = (depth: number, grain: number) => `${depth} * (noise(p.xz * ${grain}. + p.y * ${grain}. * vec2(.7, -.9)) - .5)`;
/**
 * The height is .05 out to a radius of 1 and rises to .17 at 1.6, which forms the raised rim.
 */
const plate = (color: string): Part => [shiny(color), ['Y(0, .05 + .12 * smoothstep(1., 1.6, length(p.xz)), 0, 1.6, .03, .025) * .9']];
/**
 * Taking abs of the ellipsoid's distance leaves a hollow shell .07 thick, and smax cuts it open at
 * a height of .72 with a soft edge.
 */
const bowl = (color: string): Part => [shiny(color), ['smax(abs(E(0, .85, 0, 1.35, .85, 1.35)) - .035, p.y - .72, .04)']];
/** Pieces in a ring, each turned a little. */
const ring = (skin: string, shape: string, count: number, far: number, height: number, turn = 0.5): Part => [skin, [shape], `p.xz *= rot(${(far * 7 + turn).toFixed(2)}); AROUND(${count}) p -= vec3(${far}, ${height}, 0); p.xz *= rot(${turn.toFixed(2)});`];
const [leaf, tomato, lemon] = [mottled('#3f8a34', '#86bf4c', 6, 0.35), shiny('#dc3a28'), made('#f6d548', 0.35)];
/**
 * The ring's starting angle depends on its radius (far * 7 + turn), so herbs at different
 * distances do not line up.
 */
const herbs = (count: number, far: number, height: number) => ring(leaf, 'E(0, 0, 0, .11, .025, .06)', count, far, height, 0.9);
/**
 * Gives two parts, so callers spread it. The hollow's floor is at .35 and the rim at .41; the
 * sauce reaches .37, which keeps it visible inside the cup.
 */
const dip = (x: number, z: number, color: string): Part[] => [[white, [`max(Y(${x}, .24, ${z}, .38, .17, .06), -Y(${x}, .45, ${z}, .33, .1, .02))`]], [shiny(color), [`Y(${x}, .3, ${z}, .33, .07, .01)`]]];
/**
 * Fills a bowl to .58, below its rim. A positive rough lowers the surface. The radius of 1.33
 * reaches into the bowl's wall, whose inner side is at 1.315, so no gap shows at the edge.
 */
const filling = (skin: string, rough = '0.'): Part => [skin, [`(max(p.y - .58 + ${rough}, E(0, .85, 0, 1.33, .83, 1.33))) * .7`]];
const bread = made('mix(vec3(.94, .82, .60), vec3(.62, .38, .18), smoothstep(.55, .75, fbm(p.xz * 5. + p.y * 4., 3)))');

/**
 * The table colour is used for the backdrop and again for the ground at p.y = 0, there with a
 * faint grain. Keys after the spread win, so a lens cannot change sun, exposure, fog or crisp.
 */
const dish = (table: string, parts: Part[], lens = camera([0.3, 4.6, -4.2], [0, 0.3, 0], 4.1)) =>
  assembled(plain(tint(table)), [[made(`${tint(table)} * (.94 + .12 * fbm(p.xz * 3., 4))`), ['p.y']], ...parts], { ...lens, sun: 'vec3(-.8, 1., -.25)', exposure: '.66', fog: 0.04, crisp: 5 });
/**
 * Looks down at about 14 degrees, where the default camera has about 46, so that tall or layered
 * food shows its side.
 */
const fromTheSide = camera([0.4, 2.3, -6], [0, 0.85, 0], 4.6);

/**
 * Heights are set by hand, so layers must move together. The pancakes repeat from .19 in steps of
 * .2 up to .99, which puts the top at 1.09; syrup at 1.08 and butter at 1.19 rest on that. In the
 * burger the cheese bends down beyond a radius of .9: its corners, about 1.19 out, hang .25 lower.
 * Skins see p after a part's own moves, which is how a pancake can be brown on its faces and pale
 * around its middle.
 */
export const dishes: Record<string, string> = {
  burger: dish('#35505a', [
    [oak, ['Y(0, .05, 0, 1.5, .05, .03)']], [made('mix(mix(vec3(.93, .72, .42), vec3(.78, .45, .17), smoothstep(1.05, 1.4, p.y)), vec3(1., .95, .8), specks(p.xz * 9., .6) * step(1.3, p.y))', 0.35), ['smax(E(0, 1.15, 0, 1., .6, 1.), 1.06 - p.y, .12)', 'Y(0, .27, 0, .95, .17, .14)']],
    [mottled('#3d2216', '#6b3d22', 14), [`(Y(0, .6, 0, 1., .15, .12) + ${lumps(0.05, 12)}) * .8`]], [made('#fbb92c', 0.3), ['B(0, 0, 0, .84, .02, .84, .02) * .7'], 'p.xz *= rot(.7); p.y -= .77 - pow(max(length(p.xz) - .9, 0.), 2.) * 3.;'], [tomato, ['Y(0, .87, 0, .92, .06, .04)']], [leaf, ['Y(0, .99 + .05 * sin(atan(p.z, p.x) * 15.) * length(p.xz), 0, 1.08, .025, .02) * .6']],
  ], fromTheSide),
  fries: dish('#e9c46a', [
    [made('mix(vec3(.16, .42, .40), vec3(.96), step(.5, fract(p.x * 3.)))'), ['B(0, .5, 0, .55 + p.y * .18, .5, .36, .04) * .9']], ...dip(-1.25, -0.4, '#c92a1c'),
    ...[0, 1, 2, 3, 4, 5].map((row): Part => [mottled('#f6cf62', '#e2a03a', 4), [`B(0, ${1.05 + (row % 3) * 0.1}, 0, .05, .5, .05, .015)`], `p.z -= ${(row * 0.1 - 0.25).toFixed(2)}; p.xy *= rot(${(Math.sin(row * 2.4) * 0.16).toFixed(2)}); p.x /= .7 + p.y * .25; ROW(p.x, .23, -2, 2)`]),
  ], fromTheSide),
  biryani: dish('#3a4a52', [
    plate('#c98a4a'), [made('mix(mix(vec3(.98, .93, .80), vec3(.96, .66, .18), smoothstep(.4, .6, noise(p.xz * 5.) * .6 + noise(p.xz * 30.) * .4)), vec3(.4, .2, .08), specks(p.xz * 8., .25))'), [`(E(0, .1, 0, 1.2, .6, 1.2) + .05 * noise(p.xz * rot(floor(noise(p.xz * 6.) * 6.)) * vec2(12., 36.))) * .6`]],
    ring(mottled('#8a3a16', '#cf6f28', 8, 0.3), `(smin(E(0, 0, 0, .3, .19, .22), S(0, 0, 0, .5, -.04, 0, .05), .15) + ${lumps(0.03, 14)}) * .8`, 2, 0.34, 0.7, 0.9), herbs(7, 0.72, 0.57), ring(lemon, 'max(E(0, 0, 0, .14, .14, .26), -p.y)', 3, 1.28, 0.13, 0.2),
  ]),
  curry: dish('#2f4858', [
    bowl('#e8e2d6'), filling(made('mix(vec3(.88, .44, .13), vec3(.99, .92, .78), smoothstep(.86, .98, sin(length(p.xz) * 13. + atan(p.z, p.x) + 3. * noise(p.xz * 3.))) * step(length(p.xz), .9))', 0.25), lumps(0.03, 6)),
    ...[[6, 0.75], [3, 0.28]].map(([count, far]) => ring(mottled('#b84e18', '#e58a34', 9, 0.3), `(B(0, 0, 0, .17, .13, .14, .09) + ${lumps(0.04, 9)}) * .8`, count, far, 0.6)), herbs(5, 0.45, 0.74), [bread, [`E(1.95, .06, .7, .75, .09, 1.) + ${lumps(0.04, 4)}`]],
  ]),
  kebab: dish('#6b4636', [
    plate('#ece8e0'), [bread, ['Y(0, .11, 0, 1.15, .03, .03)']], [made('mix(vec3(.62, .32, .15), vec3(.22, .11, .06), smoothstep(.5, .9, sin(p.x * 16. + p.z * 8.)) * .8 + .2 * noise(p.xz * 20.))', 0.35), [`(S(-.8, .28, 0, .8, .28, 0, .15 + .015 * sin(p.x * 18.)) + ${lumps(0.03, 16)}) * .8`], 'p.xz *= rot(.4); ROW(p.z, .4, -1, 1)'],
    [oak, ['S(-1.5, .28, 0, 1.1, .28, 0, .02)'], 'p.xz *= rot(.4); ROW(p.z, .4, -1, 1)'], [tomato, ['E(.5, .28, -.85, .2, .17, .2)', 'E(.1, .28, -1., .18, .16, .18)']], [lemon, ['max(E(-.4, .15, .95, .3, .2, .18), .14 - p.y)']], herbs(11, 1.1, 0.18),
  ]),
  falafel: dish('#e3d5bd', [
    plate('#2f7f86'), ring(mottled('#6e3f1a', '#b0762e', 22), `(E(0, 0, 0, .32, .25, .32) + ${lumps(0.035, 18)}) * .8`, 8, 0.88, 0.31), ...dip(0, 0, '#f1e2c2'), herbs(8, 1.3, 0.18), ring(tomato, 'E(0, 0, 0, .1, .09, .1)', 4, 1.32, 0.2),
  ]),
  shawarma: dish('#41603f', [
    [oak, ['B(0, .05, 0, 1.7, .05, 1.15, .04)']], ...dip(1.15, 0.55, '#f7f0dc'),
    ...([[bread, 'max(Z(0, .46, 0, .37, .9, .1), -Z(0, .46, -.9, .31, .1, .02))'], [made('noise(p.xy * 11.) > .68 ? vec3(.40, .66, .24) : noise(p.xy * 9. + 5.) > .72 ? vec3(.88, .24, .18) : mix(vec3(.60, .32, .14), vec3(.92, .72, .44), noise(p.xy * 16.))', 0.35), '(E(0, .46, -.82, .32, .32, .2) + .08 * noise(p.xy * 12.) - .04) * .6'], [made('mix(vec3(.96), vec3(.8, .22, .18), step(0., sin(p.z * 22.) * sin(p.x * 22.)))'), 'Z(0, .46, .5, .385, .45, .08)']] as const).map(([skin, shape]): Part => [skin, [shape], 'p.xz *= rot(-.4); p.x += .7; ROW(p.x, .8, 0, 1)']),
  ], camera([0.3, 3, -5.4], [0, 0.3, 0], 4.3)),
  salad: dish('#d9c8b0', [
    bowl('#f4f2ec'), filling(leaf, '.22 * abs(noise(p.xz * 5.) - .5) + .08 * noise(p.xz * 13.) - .16'), ring(tomato, 'E(0, 0, 0, .15, .13, .15)', 6, 0.85, 0.72), ring(made('length(p.xz) > .17 ? vec3(.16, .42, .18) : vec3(.82, .92, .66)', 0.3), 'Y(0, p.x * .3, 0, .2, .025, .01)', 5, 0.6, 0.77, 1.4),
    ring(white, 'B(0, 0, 0, .08, .08, .08, .015)', 4, 0.26, 0.78), ring(shiny('#35202c'), 'E(0, 0, 0, .1, .07, .07)', 7, 1.05, 0.72),
  ]),
  noodles: dish('#8c2f2a', [
    bowl('#25262b'), filling(shiny('#c98a3c')), ...[0, 1, 2].map((coil): Part => [made('#f3d488', 0.3), ['max(length(vec2(mod(length(p.xz) + .04 * sin(atan(p.z, p.x) * 5.), .085) - .042, p.y - .7 + dot(p.xz, p.xz) * .35)) - .03, length(p.xz) - .62) * .7'], `p.xz -= vec2(${[0.4, -0.1, 0.45][coil]}, ${[0.35, 0.05, -0.35][coil]});`]),
    [made('length(p.xz) < .13 ? vec3(.98, .64, .12) : vec3(.98)', 0.3), ['max(E(0, .68, 0, .3, .2, .22), p.y - .7)'], 'p.x += .72; p.z = abs(p.z + .1) - .27;'], ring(leaf, 'RY(0, 0, 0, .05, .02)', 9, 0.4, 0.75), [oak, ['S(-1.7, .77, .6, 1.6, .77, 1., .03)', 'S(-1.7, .77, .78, 1.6, .77, 1.08, .03)']],
  ]),
  pancakes: dish('#bcd6dc', [
    plate('#f6f4ef'), [made('mix(vec3(.97, .84, .56), vec3(.78, .48, .2), smoothstep(.04, .09, abs(p.y)))'), [`Y(0, 0, 0, 1., .1, .1) + ${lumps(0.03, 3)}`], 'p.y -= .19; ROW(p.y, .2, 0, 4)'], [made('#a8561a', 0.08), ['Y(0, 1.08, 0, .66 + .1 * sin(atan(p.z, p.x) * 5.), .035, .03) * .8']], [made('#fbe9a0', 0.3), ['B(0, 1.19, 0, .18, .08, .18, .03)']],
    ring(made('#35407a', 0.4), 'E(0, 0, 0, .09, .085, .09)', 5, 0.48, 1.19), ring(shiny('#d42c38'), 'E(0, 0, 0, .18, .14, .14)', 7, 1.25, 0.26),
  ], camera([0.4, 2.9, -6], [0, 0.6, 0], 4.7)),
  juice: dish('#9fd0c4', [
    [made('mix(vec3(.98, .58, .10), vec3(1., .80, .36), smoothstep(.6, 1.6, p.y))', 0.06, 0, 'vec3(.14, .05, 0)'), ['Y(0, .8, 0, .4 + p.y * .07, .72, .03)']], [made('#e4eeea', 0.04, 0.3), ['Y(0, .05, 0, .41, .05, .02)', 'RY(0, 1.56, 0, .5, .022)']], [made('mix(vec3(.96), vec3(.85, .2, .25), step(.5, fract(p.y * 6.)))'), ['S(.1, 1.4, 0, .32, 2., 0, .035)']],
    [made('vec3(.98, .56, .12) * (.95 + .1 * noise(p.xy * 60.))', 0.35), ['E(-1.1, .42, .3, .43, .42, .43)', 'Z(1., .38, -.2, .38, .05, .02)']], [made('mix(vec3(1., .66, .16), vec3(1., .92, .7), max(step(.88, fract(atan(p.y - .38, p.x - 1.) * 1.43)), step(.31, length(p.xy - vec2(1, .38)))))', 0.3), ['Z(1., .38, -.21, .35, .05, .005)']], [leaf, ['E(-1.25, .86, .25, .22, .03, .1)']],
  ], camera([0.4, 2.2, -6], [0, 0.98, 0], 4.7)),
};
