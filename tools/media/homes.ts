/*
 * Composes pictures of rooms, buildings and single pieces of furniture from parts made of a skin,
 * distance formulas and an optional move of the point p. Small functions describe furniture around
 * its own origin, placed sets it into a scene, and room or outside adds the surroundings and light
 * before assembled makes the final string. showroom is a room holding one piece, seen close up. A
 * room's wall is a colour or colour formula that room wraps itself, while its floor must already
 * be a finished skin.
 */
import { assembled, black, camera, cloth, daySky, duskSky, gold, lit, made, oak, type Part, placed, shiny, steel, tint, walnut, white } from './parts';

const mirrored = 'p.x = abs(p.x);';
/**
 * Folds both axes, so one leg written at positive x and z stands at all four corners.
 */
const corners = 'p.xz = abs(p.xz);';

// Furniture, in metres. Its front looks towards the camera.
const sofa = (color: string, cushion: string, half = 1.05): Part[] => [
  [cloth(color), [`B(0, .25, 0, ${half}, .11, .44, .04)`, `B(0, .52, .36, ${half}, .33, .1, .07)`, `B(${half}, .39, 0, .1, .25, .45, .08)`, ...[[0.43, -0.06, 0.085, 0.39], [0.69, 0.22, 0.22, 0.1]].map(([y, z, h, d]) => (half > 0.6 ? `B(${half / 2 - 0.04}, ${y}, ${z}, ${half / 2 - 0.05}, ${h}, ${d}, .075)` : `B(0, ${y}, ${z}, ${half - 0.09}, ${h}, ${d}, .075)`))], mirrored],
  [cloth(cushion), ['B(0, 0, 0, .19, .18, .06, .06)'], `${mirrored} p -= vec3(${half > 0.6 ? half - 0.3 : 0}, .69, .04); p.yz *= rot(.35);`],
  [walnut, [`S(${half - 0.02}, .16, .34, ${half + 0.02}, 0, .37, .022)`], corners],
];
/**
 * One leg is written, leaning from x .3 under the top to .4 at the floor, and AROUND(3) makes
 * three of it. The tray and cup have fixed heights just above the top at .40, so they must move
 * with it.
 */
const coffeeTable = (top: string): Part[] => [
  [top, ['Y(0, .38, 0, .48, .02, .015)']], [black, ['S(.3, .36, 0, .4, 0, 0, .014)'], 'AROUND(3)'],
  [made('#c8643c'), ['B(-.14, .42, -.05, .14, .018, .1, .004)']], [white, ['B(-.13, .45, -.04, .12, .012, .09, .004)', 'smin(E(.18, .49, .05, .075, .09, .075), Y(.18, .57, .05, .025, .06, .005), .04)']],
];
/**
 * Four rings of leaves, higher and longer with each row, at .6, .8, 1.0 and 1.2. Turning by the
 * row number in radians keeps the leaves from lining up. toFixed(1) matters at row 2, where the
 * plain number would print as 1, an integer that GLSL ES does not mix with a float. The lift and
 * tilt come after AROUND, so they act on each copied leaf.
 */
const plant: Part[] = [
  [white, ['Y(0, .2, 0, .18, .2, .05)']], [made('#4a3a26'), ['S(0, .3, 0, 0, 1.25, 0, .014)']],
  ...[0, 1, 2, 3].map((row): Part => [made(row % 2 ? '#4f8a4c' : '#356f42', 0.35), [`E(${0.16 + row * 0.04}, 0, 0, ${0.14 + row * 0.03}, .012, .09) * .8`], `p.xz *= rot(${row}.); AROUND(3) p.y -= ${(0.6 + row * 0.2).toFixed(1)}; p.xy *= rot(${-0.55 - row * 0.1});`]),
];
const floorLamp: Part[] = [[gold, ['Y(0, .015, 0, .15, .015, .005)', 'S(0, 0, 0, 0, 1.4, 0, .012)']], [made('#f6ead2', 0.8, 0, 'vec3(.7, .45, .2)'), ['Y(0, 1.5, 0, .21 - (p.y - 1.5) * .18, .15, .005)']]];
/**
 * The canvas is .03 smaller than the frame on each side and .005 in front of it. The second colour
 * is mixed in last, so the wavy ground below about y -.1 covers the disc of the first colour.
 */
const painting = (a: string, b: string, half = 0.42): Part[] => [
  [oak, [`B(0, 0, 0, ${half}, .44, .02, .003)`]],
  [made(`mix(mix(vec3(.95, .92, .86), ${tint(a)}, step(length(p.xy - vec2(.08, .12)), .17)), ${tint(b)}, step(p.y, -.1 + .07 * sin(p.x * 7.)))`), [`B(0, 0, -.005, ${half - 0.03}, .41, .02, .001)`]],
];
/**
 * The headboard's padded strips are slightly wider than their step of .24, so no gaps show. For
 * the pillows the order counts: fold, shift to the pillow's centre, then tilt, so that each turns
 * in place.
 */
const bed = (cover: string, head: string): Part[] => [
  [cloth(head), ['B(0, .2, 0, .95, .13, 1.05, .04)']], [cloth(head), ['B(0, .7, 1.05, .125, .6, .06, .055)'], 'ROW(p.x, .24, -4, 4)'],
  [cloth('#f6f4ef'), ['B(0, .43, 0, .9, .13, 1., .09)']], [cloth('#fbfaf6'), ['B(0, 0, 0, .35, .08, .22, .08)'], `${mirrored} p -= vec3(.44, .7, .8); p.yz *= rot(.8);`],
  [cloth(cover), ['B(0, .42, -.42, .96, .19, .64, .11) + .006 * sin(p.x * 11. + 3. * sin(p.z * 4.))', 'B(0, .68, .55, .26, .13, .07, .07)']],
  [oak, ['B(1.42, .3, .85, .24, .16, .2, .015)', 'S(1.25, 0, .7, 1.25, .2, .7, .015)', 'S(1.6, 0, .7, 1.6, .2, .7, .015)'], mirrored],
  [made('#f6ead2', 0.8, 0, 'vec3(.7, .45, .2)'), ['Y(1.42, .8, .88, .13, .1, .01)'], mirrored], [gold, ['S(1.42, .45, .88, 1.42, .7, .88, .014)', 'E(1.42, .52, .88, .06, .07, .06)'], mirrored],
];
/**
 * The back's depth is .22 - x², about .18 at its edges, which curves it around the sitter. The
 * sitter faces negative z.
 */
const chair = (color: string): Part[] => [[cloth(color), ['B(0, .45, 0, .21, .03, .21, .03)', 'B(0, .72, .22 - p.x * p.x, .21, .14, .025, .025)']], [walnut, ['S(.17, .44, -.17, .19, 0, -.2, .016)', 'S(.17, .7, .21, .19, 0, .22, .016)'], mirrored]];
/**
 * Legs spread outwards on the way down. With half .7 they start at x .58 and reach the floor at
 * .64.
 */
const table = (top: string, half: number, deep: number): Part[] => [[top, [`B(0, .73, 0, ${half}, .022, ${deep}, .01)`, `S(${half - 0.12}, .7, ${deep - 0.1}, ${half - 0.06}, 0, ${deep - 0.06}, .026)`], corners]];
/**
 * Heights here assume the table above: its surface is at .73 + .022 = .752, which is also the
 * underside of the keyboard. Changing the table's height means changing these.
 */
const screen: Part[] = [[black, ['B(0, 1.06, .12, .3, .18, .012, .008)', 'S(0, .75, .14, 0, 1., .14, .018)', 'B(0, .76, -.14, .2, .008, .06, .004)']], [lit('mix(vec3(.1, .3, .8), vec3(.8, .4, .6), smoothstep(-.4, .5, p.x + p.y - 1.))'), ['B(0, 1.06, .115, .285, .165, .012, .001)']]];
/**
 * The turn of 2.7, a little short of half a circle, makes the chair face the desk from the
 * viewer's side at a casual angle.
 */
const desk = [...table(oak, 0.7, 0.34), ...screen, ...placed(chair('#3d4450'), -0.25, 0, -0.6, 2.7)];
/**
 * The compartments are cut out of a solid block by mod, one every .372 and .342 high, which leaves
 * boards of .03. Books use the same .372 and reach .005 into the board below, so they don't float.
 * Multiplying at.x by 20 matches their step of .05 and gives a colour per book. The uneven ranges
 * leave free space in each row.
 */
const shelves: Part[] = [
  [oak, ['max(B(0, .95, 0, .6, .95, .16, .005), -box(vec3(p.x, mod(p.y - .04, .372) - .171, p.z + .05), vec3(.57, .171, .19), .001))', 'B(0, 1.885, 0, .6, .02, .16, .005)']],
  ...[0, 1, 2, 3, 4].map((row): Part => [made(`.52 + .26 * cos(hash(floor(at.x * 20. + .5) + ${row}.) * 5. + vec3(0, .9, 1.8))`), [`B(0, ${0.16 + row * 0.372}, -.02, .023, .125, .1, .004)`], `ROW(p.x, .05, ${[-10, -2, -10, 1, -8][row]}, ${[4, 10, -1, 10, 3][row]})`]),
];
/**
 * Doors .49 wide every .5 leave a gap of .01, through which the oak body behind shows as a dark
 * joint. Handles repeat with the same step and range as the doors.
 */
const wardrobe: Part[] = [[white, ['B(0, 1.05, 0, .245, 1., .3, .008)'], 'ROW(p.x, .5, -1, 1)'], [oak, ['B(0, 1.03, .02, .78, 1.05, .3, .005)']], [gold, ['S(.19, .9, -.33, .19, 1.25, -.33, .009)'], 'ROW(p.x, .5, -1, 1)']];
/**
 * Adding abs(x) and abs(z) gives nested diamonds, one every .4 m, with the last .06 m of each
 * darkened by a tenth.
 */
const rug = (color: string): Part[] => [[cloth(`${tint(color)} * (1. - .1 * step(.85, fract((abs(p.x) + abs(p.z)) * 2.5)))`), ['B(0, 0, 0, 1.5, .015, 1., .01)']]];

/**
 * The marble has tiles of 1 / 1.2 = .83 m; the last 1.5 percent of each, just over a centimetre,
 * is darkened as the joint.
 */
const [planks, marble] = [made('wood(p) * .6 + vec3(.44, .40, .33)', 0.32), made('vec3(.9, .88, .85) * (.95 + .08 * fbm(p.xz * 3., 4)) * (1. - .15 * step(.985, max(fract(p.x * 1.2), fract(p.z * 1.2))))', 0.2)];
/**
 * The city outside the window is painted on a flat panel. Strips of .2 m along z each get a roof
 * height from hash, with facade colour below it and sky above. The added 3 keeps the height
 * independent of the facade's shade.
 */
const view = lit('mix(mix(vec3(1.9, 1.9, 1.9), vec3(.55, .95, 1.8), p.y * .36), vec3(.72, .86, 1.05) * (.8 + .3 * hash(floor(p.z * 5.))), step(p.y, .7 + 1.1 * hash(floor(p.z * 5.) + 3.)))');

/** A corner with a wide window at its side. */
const room = (wall: string, floor: string, parts: Part[], lens = camera([-1.7, 1.45, -3.4], [0.45, 0.98, 1.2], 2.75)) => assembled(daySky, [
  [floor, ['p.y']], [made(wall, 0.9), ['B(0, 2, 2.1, 7, 2.4, .1, 0)']], [made('#efebe4', 0.9), ['B(2.9, 2, 0, .1, 2.4, 4, 0)', 'B(0, .05, 2, 7, .05, .015, 0)']],
  [view, ['B(2.8, 1.4, .1, .01, 1.15, 1.3, 0)']], [black, ['B(2.78, 1.4, 0, .02, 1.17, .018, 0)'], 'p.z -= .1; ROW(p.z, .65, -2, 2)'],
  [cloth('#e4dccd'), ['B(2.68 + .035 * sin(p.z * 46.), 1.42, 1.6, .02, 1.4, .3, .01) * .6']], ...parts,
], { ...lens, sun: 'vec3(-.35, .8, -.7)', rays: 'vec3(1.25, 1.1, .92)', high: 'vec3(.74, .74, .78)', bounce: 'vec3(.6, .55, .5)', exposure: '.62', fog: 0, crisp: 2.5 });

/**
 * The armchair is the sofa with half .4, which is under the .6 limit and so gets one seat cushion
 * instead of two. Paintings go to z 1.98 because the wall's face is at 2 and a frame reaches .02
 * back.
 */
const living = (wall: string, floor: string, seat: string, accent: string) => room(wall, floor, [
  ...placed(sofa(seat, accent), 0.2, 0, 1.45), ...placed(coffeeTable(oak), 0.2, 0, 0.1), ...placed(rug('#e3dacb'), 0.2, 0, 0.3), ...placed(plant, 2.05, 0, 1.4), ...placed(floorLamp, -1.35, 0, 1.6),
  ...placed(painting(accent, seat, 0.36), 0.65, 1.65, 1.98), ...placed(painting(seat, accent, 0.36), -0.25, 1.65, 1.98), ...placed(sofa(accent, '#efe8dc', 0.4), 1.95, 0, 0, 1.1),
]);
const bedroom = (wall: string, cover: string, head: string) => room(wall, planks, [...placed(bed(cover, head), 0.3, 0, 0.88), ...placed(rug('#d9d2c6'), 0.3, 0, 0), ...placed(painting('#d99a5b', cover, 0.7), 0.3, 1.92, 1.98, 0, 0.8), ...placed(plant, 2.3, 0, 0.6)]);
/**
 * Doors and handles must share the ROW step and range, or handles end up off their doors. The row
 * starts at -1 because its left edge at x -.895 just clears the fridge, which ends at -.93. The
 * stools shift first and repeat afterwards, which puts them at x .28, .9 and 1.52.
 */
const kitchen = (doors: string, floor: string) => room('#ece9e3', floor, [
  [made(doors, 0.35), ['B(0, .48, 1.7, .295, .39, .3, .008)', 'B(0, 1.9, 1.84, .295, .36, .17, .008)'], 'ROW(p.x, .6, -1, 4)'], [gold, ['S(-.1, .8, 1.38, .1, .8, 1.38, .008)', 'S(-.1, 1.6, 1.65, .1, 1.6, 1.65, .008)'], 'ROW(p.x, .6, -1, 4)'],
  [made('vec3(.95) * (1. - .25 * smoothstep(.02, 0., abs(fbm(p.xz * 2. + p.y * 2., 4) - .5)))', 0.15), ['B(.9, .89, 1.68, 1.81, .02, .33, .005)', 'B(.9, 1.2, 2, 1.8, .33, .015, 0)', 'B(.9, .9, .1, 1, .025, .42, .005)']], [oak, ['B(.9, .44, .2, .95, .44, .28, .005)']],
  [made('#c9ccd0', 0.34, 0.7), ['B(-1.3, .4, 1.66, .37, .38, .34, .025)', 'B(-1.3, 1.4, 1.66, .37, .6, .34, .025)']], [steel, ['S(-1.02, .95, 1.28, -1.02, 1.5, 1.28, .012)', 'S(.3, .9, 1.88, .3, 1.22, 1.88, .014)', 'S(.3, 1.22, 1.88, .3, 1.22, 1.7, .014)', 'Y(1.6, .99, 1.68, .13, .07, .02)']],
  [black, ['Y(0, .66, 0, .17, .025, .02)', 'S(0, 0, 0, 0, .65, 0, .018)', 'Y(0, .01, 0, .17, .012, .005)'], 'p -= vec3(.9, 0, -.48); ROW(p.x, .62, -1, 1)'], [white, ['max(E(1.1, 1.02, .1, .2, .1, .2), p.y - 1.)']], [made('#f39a2b', 0.4), ['E(1.04, 1.03, .08, .05, .05, .05)', 'E(1.15, 1.03, .06, .05, .05, .05)', 'E(1.1, 1.06, .14, .05, .05, .05)']],
]);
/**
 * The tub is a rounded block minus a second one that reaches down to y .12, which leaves a bottom
 * of that thickness. The basin is hollowed in the same way.
 */
const bathroom = room('mix(vec3(.72, .80, .78), vec3(.9), step(.95, max(fract(p.x * 3.), fract(p.y * 6.))))', marble, [
  [shiny('#f7f7f5'), ['smax(B(1.5, .31, 1.2, .88, .31, .42, .28), -B(1.5, .62, 1.2, .8, .5, .35, .3), .04)', 'smax(Y(-.55, .9, 1.7, .22, .07, .06), -E(-.55, 1, 1.7, .2, .12, .2), .02)']], [walnut, ['B(-.55, .62, 1.74, .62, .2, .26, .01)']],
  [made('#e6eef0', 0.02, 1), ['Z(-.55, 1.62, 1.98, .42, .015, .003)']], [gold, ['RZ(-.55, 1.62, 1.97, .42, .014)', 'S(-.55, 1.08, 2, -.55, 1.08, 1.8, .013)', 'S(1.5, 0, 1.75, 1.5, .9, 1.75, .016)', 'S(1.5, .9, 1.75, 1.5, .9, 1.5, .016)', 'S(.25, 1.3, 1.93, .7, 1.3, 1.93, .01)']], [cloth('#e9dcc8'), ['B(.47, 1.05, 1.93, .16, .27, .025, .02)', 'B(1.3, 0, .35, .55, .02, .3, .02)']], ...placed(plant, -1.6, 0, 1.5),
]);
/**
 * The piece goes to x -1, z .9, away from the window. The eye's x is relative to the piece but its
 * z is the room's: [-1.3, 1.2, -2.6] puts the camera at x -2.3 and z -2.6, still 3.5 m in front.
 */
const showroom = (wall: string, parts: Part[], eye: number[], height: number, zoom: number) => room(wall, planks, placed(parts, -1, 0, 0.9), camera([eye[0] - 1, eye[1], eye[2]], [-1, height, 0.9], zoom));

/**
 * The bend comes after AROUND, when p.x is the distance out along a leaf. In the upper ring a leaf
 * rises by 1.1x - x², about .27 at its tip at x .74; in the lower one .35x - .9x² gives -.23, so
 * it droops. The factor .6 makes up for the distances these slopes stretch.
 */
const palm: Part[] = [
  [made('vec3(.52, .40, .28) * (.8 + .3 * fract(p.y * 9.))'), ['S(0, 0, 0, 0, 1.6, 0, .05)']],
  ...[0, 1].map((row): Part => [made('#4f8040'), [`E(.36, 0, 0, .38, .015, .06) * .6`], `p.xz *= rot(${row * 0.4 + 0.1}); AROUND(8) p.y -= 1.6 + p.x * ${row ? '1.1' : '.35'} - p.x * p.x * ${row ? '1.' : '.9'};`]),
];
/**
 * By z the ground is road below -3.6, then pavement up to -3, then grass. Each palm part gets the
 * shift and repeat in front of its own move, so the leaves are turned around their own trunk and
 * not around the middle of the street.
 */
const street: Part[] = [
  [made('p.z < -3.6 ? mix(vec3(.36), vec3(.9), step(abs(p.z + 4.7), .04) * step(.5, fract(p.x * .7))) : p.z < -3. ? vec3(.84, .80, .73) : vec3(.46, .58, .32) * (.8 + .4 * fbm(p.xz * 5., 3))', 0.9), ['p.y']],
  ...palm.map(([skin, shapes, move = '']): Part => [skin, shapes, `p -= vec3(1.4, 0, -2.7); ROW(p.x, 2.8, -4, 3) ${move}`]),
];
/**
 * x + z serves front and side faces with one formula, since one of the two is constant on each. At
 * dusk a window is lit when the hash of its cell passes .62, and the .32 in that cell is the
 * storey height used by tower.
 */
const glass = (dusk: boolean) => made('vec3(.36, .52, .66) * (1. - .5 * step(.9, fract((p.x + p.z) * 4.)))', 0.08, 0.75, dusk ? 'vec3(1.5, .85, .35) * step(.62, hash(floor(vec2((p.x + p.z) * 4., p.y / .32)) + 40.))' : 'vec3(0)');
/**
 * The block is centred on y 0, so half of it is underground and floors * .32 is the height that
 * shows: 22 floors give 7.04. The slabs repeat at the same .32 and stand out past the glass.
 */
const tower = (x: number, z: number, half: number, floors: number, dusk: boolean, slab = '#f2efe9'): Part[] => placed([
  [glass(dusk), [`B(0, 0, 0, ${half}, ${floors * 0.32}, 1., .05)`]], [made(slab), [`B(0, 0, 0, ${half + 0.12}, .05, 1.14, .04)`], `ROW(p.y, .32, 0, ${floors})`], [made(slab), [`B(${half * 0.4}, 0, 0, .09, ${floors * 0.32 + 0.25}, 1.16, .01)`], mirrored],
], x, 0, z);
/**
 * Spread order decides: the dusk values come last, so exposure .85 replaces .62. By day the spread
 * of false adds nothing, and the sun's direction, fog and crispness are the same in both.
 */
const outside = (parts: Part[], lens: object, dusk = false) => assembled(dusk ? duskSky : daySky, [...street, ...parts], { ...lens, sun: 'vec3(-.8, .7, -.6)', fog: 0.018, crisp: 14, exposure: '.62', ...(dusk && { rays: 'vec3(1.2, .6, .35)', high: 'vec3(.22, .22, .38)', bounce: 'vec3(.2, .14, .14)', exposure: '.85' }) });
/**
 * The dusk view is taken from the opposite side, x 6 instead of -6.
 */
const towers = (dusk: boolean) => outside([...tower(0, 1, 1.3, 22, dusk), ...tower(3.9, 3, 1.1, 16, dusk, '#e3d3bb'), ...tower(-3.8, 2.5, 1.2, 13, dusk), ...tower(8.5, 7, 1.3, 20, dusk), ...tower(-7.5, 7, 1.1, 19, dusk, '#e3d3bb')], camera([dusk ? 6 : -6, 1.6, -13], [0, 3.7, 1], 3), dusk);
/**
 * Houses stand at multiples of 2.8, and the palms of the street at 1.4 plus multiples of 2.8, so
 * the trees fall between them.
 */
const terrace = 'ROW(p.x, 2.8, -3, 3)';

/**
 * Each scene is assembled once, on import. In the office, the shift and ROW are put before each
 * desk part's own move, so the whole set of table, screen and chair is copied at x -1.6, 0 and
 * 1.6; placed after it, they would act in the turned space of the chair.
 */
export const homes: Record<string, string> = {
  'living-light': living('#e9e6df', planks, '#a9adb3', '#d9a441'),
  'living-warm': living('#dcc4a8', marble, '#eee6d8', '#b9603c'),
  'living-dark': living('#4d6468', planks, '#b5794c', '#e4d9c4'),
  'bedroom-light': bedroom('#ebe4d8', '#b9a58c', '#d6cbbb'),
  'bedroom-blue': bedroom('#9db0bf', '#3f587a', '#d9d6d0'),
  'kitchen-white': kitchen('#f1efea', planks),
  'kitchen-green': kitchen('#5f7d6c', marble),
  bathroom,
  office: room('#e6e8ea', cloth('#9b9fa6'), [...desk.map(([skin, shapes, move = '']): Part => [skin, shapes, `p.z -= .9; ROW(p.x, 1.6, -1, 1) ${move}`]), ...placed(painting('#e0a43c', '#3f587a', 0.8), 0.3, 1.85, 1.98), ...placed(plant, 2.3, 0, -0.3)]),
  'tower-day': towers(false),
  'tower-dusk': towers(true),
  block: outside([...tower(0, 0.5, 3.2, 8, false, '#e8d5b8'), ...tower(7.4, 1.5, 2.6, 7, false, '#f0e6d6')], camera([-5.5, 1, -9], [0.6, 1.55, 0], 3.1)),
  townhouses: outside([
    [made('#f3eee4'), ['B(0, 1, .4, 1.3, 1, 1.2, .01)', 'B(-.5, 1.52, -.7, .78, .52, .45, .01)', 'B(0, .14, -2.2, .9, .14, .05, .01)'], terrace], [made('#b08a62'), ['B(.85, 1.1, -.7, .36, 1.1, .2, .01)'], terrace],
    [made('#4c6478', 0.06, 0.7), ['B(-.5, 1.52, -1.12, .6, .32, .04, 0)', 'B(-.65, .45, -.8, .48, .38, .03, 0)', 'B(.85, 1.5, -.9, .09, .42, .02, 0)'], terrace], [walnut, ['B(.18, .4, -.8, .17, .4, .03, 0)', 'B(-.5, 1.52, -1.15, .015, .33, .03, 0)'], terrace], [made('vec3(.28, .46, .24) * (.6 + .8 * noise(p.xy * 30.))'), ['B(0, .25, -1.95, .85, .2, .16, .12)'], terrace],
  ], camera([-5, 1.1, -7.5], [0, 1.15, -0.5], 3.1)),
  warehouse: outside([
    [made('vec3(.85, .87, .89) * (.9 + .1 * sin((p.x + p.z) * 50.))'), ['max(B(0, 1, 1.5, 4.5, 1.6, 2.2, 0), p.y - 2.5 + abs(p.x) * .13)']], [made('#2f5f9c'), ['max(B(0, 2, 1.5, 4.6, 1, 2.3, 0), abs(p.y - 2.5 + abs(p.x) * .13) - .08)']],
    [made('vec3(.26, .40, .62) * (.85 + .15 * step(.2, fract(p.y * 9.)))'), ['B(0, .7, -.7, .8, .7, .03, 0)'], 'ROW(p.x, 2.8, -1, 1)'], [made('#c4c1ba'), ['B(0, 0, -1, 5.5, .01, 2.1, 0)']],
  ], camera([-6, 1.2, -8.5], [0, 1.3, 0], 3)),

  'sofa-grey': showroom('#e6e0d6', [...sofa('#8f949c', '#e7c268'), ...placed(plant, 1.55, 0, 0.5)], [-1.3, 1.2, -2.6], 0.55, 3.6),
  'sofa-green': showroom('#e9d9cc', [...sofa('#3f6f5c', '#ecdfc8'), ...placed(floorLamp, -1.45, 0, 0.5)], [1.3, 1.2, -2.6], 0.6, 3.5),
  armchair: showroom('#cfd8d6', [...sofa('#d49a3a', '#f1e9da', 0.4), ...placed(plant, -0.95, 0, 0.5, 0, 0.8)], [1.3, 1.1, -1.7], 0.52, 4),
  bed: showroom('#ddd5cc', bed('#7f9486', '#b9a48c'), [-1.9, 1.7, -3], 0.5, 3.8),
  'dining-table': showroom('#e8e2d6', [...table(oak, 0.9, 0.45), ...[0.42, -0.42].flatMap((x) => [...placed(chair('#5d7480'), x, 0, 0.5), ...placed(chair('#5d7480'), x, 0, -0.55, 3.14)])], [-1.9, 1.6, -2.2], 0.45, 4.2),
  'coffee-table': showroom('#d9cbbd', [...coffeeTable(walnut), ...rug('#e8e1d4')], [-0.8, 1, -1.2], 0.3, 4.4),
  wardrobe: showroom('#c5d0d6', [...placed(wardrobe, 0, 0, 0.7), ...placed(plant, 1.25, 0, 0.6)], [-1.6, 1.3, -3], 1.05, 3.2),
  bookshelf: showroom('#dfe0d4', [...placed(shelves, 0, 0, 0.9), ...placed(floorLamp, -1.05, 0, 0.7)], [-1, 1.2, -2.8], 0.98, 3.7),
  desk: showroom('#d7dde4', placed(desk, 0, 0, 0.6), [1.5, 1.4, -1.6], 0.66, 3.9),
};
