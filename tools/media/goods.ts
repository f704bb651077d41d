/*
 * Describes shop goods as solid shapes in snippets of GLSL, which onPaper turns into one string
 * per product on a coloured background. A part is a skin, a list of distance formulas and
 * sometimes a move, which is code that changes the point p before the formulas see it. Joining
 * with max keeps what two shapes share, and max with a negated shape cuts that shape out; smin and
 * smax do the same with rounded seams. The camera looks from negative z, so a smaller z is nearer
 * the viewer.
 */
import { black, camera, cloth, gold, lit, made, oak, onPaper, type Part, placed, shiny, steel, tint, white } from './parts';

/**
 * A point at x -.3 is measured as if it were at .3, so a shape written on the positive side
 * appears on both.
 */
const mirrored = 'p.x = abs(p.x);';
/**
 * The colour depends on height: blue low down, pink towards p.y 1.6, with a sine shifting the
 * change by up to .4. A screen has to stand at about these heights to show the whole blend.
 */
const wallpaper = lit('mix(mix(vec3(.05, .12, .6), vec3(1.1, .25, .5), smoothstep(.2, 1.6, p.y + .4 * sin(p.x * 2.5))), vec3(1.6, .9, .35), smoothstep(.5, 0., abs(p.y - 1.2 - .35 * sin(p.x * 2. + 1.))) * .6)');
/** Lies on the paper, seen from above. */
const fromAbove = camera([0, 6.5, -0.9], [0, 0, 0], 4.6);

/**
 * Two phones, the first showing its screen and the second its back. The body's half height is .91
 * + .14 = 1.05, the same as its centre, so it stands on y 0. The screen is .04 smaller on each
 * side, and its front lies at z -.055 against the body's -.05; without that .005 it would be
 * hidden inside the body.
 */
const phone = (color: string): Part[] => [
  ...placed([[made(color, 0.25, 0.5), ['smax(box(p.xy - vec2(0, 1.05), vec2(.36, .91)) - .14, abs(p.z) - .05, .03)']], [wallpaper, ['max(box(p.xy - vec2(0, 1.05), vec2(.35, .9)) - .11, abs(p.z + .01) - .045)']], [black, ['Z(0, 1.96, -.02, .028, .04, .005)']]], -0.36, 0, -0.3, -0.15),
  ...placed([[made(color, 0.35, 0.2), ['smax(box(p.xy - vec2(0, 1.05), vec2(.36, .91)) - .14, abs(p.z) - .05, .03)']], [made('#15171c', 0.05), ['Z(.28, 0, -.06, .085, .03, .015)'], 'p.y -= 1.66; ROW(p.y, .21, -1, 1)']], 0.52, 0, 0.25, 0.25),
];
/**
 * The band is a full ring cut off below y 1.05. Stretching x by 1.08 makes its distances up to
 * 1.08 times too long, and the factor .9 brings them back to at most .97 of that scale. The cups
 * and pads are written for the right ear and folded to the left.
 */
const headphones = (color: string): Part[] => [
  [made(color, 0.45), ['max(box(vec2(length((p.xy - vec2(0, 1.2)) * vec2(1.08, 1)) - .82, p.z), vec2(.015, .1)) - .04, 1.05 - p.y) * .9', 'smax(E(.62, .58, 0, .24, .52, .42), .56 - p.x, .04)'], mirrored],
  [made(`${tint(color)} * .82`, 0.7), ['length(vec2(length(vec2((p.y - .58) * .8, p.z)) - .27, p.x - .47)) - .13'], mirrored], [gold, ['S(.76, 1.1, 0, .77, .85, 0, .03)'], mirrored],
];
/**
 * The strap and frame are finished skins, while the face and hands are plain colours mixed into
 * one dial. The factor 1.91 is about 12 / 6.283, so fract repeats twelve times around the circle
 * and gives twelve hour marks. The hands sit at z -.64 and -.65, so one passes in front of the
 * other.
 */
const watch = (strap: string, frame: string, face: string, hands: string): Part[] => [
  [strap, ['box(vec2(length(p.yz - vec2(1., .45)) - .92, p.x), vec2(.015, .25)) - .035']], [frame, ['Z(0, 1., -.5, .58, .11, .06)', 'X(-.62, 1., -.5, .08, .06, .02)']],
  [made(`mix(${tint(face)}, ${tint(hands)}, step(abs(fract(atan(p.y - 1., p.x) * 1.91 + .5) - .5), .05) * within(length(p.xy - vec2(0, 1)), .38, .46))`, 0.3), ['Z(0, 1., -.52, .5, .1, .005)']], [made(hands, 0.3), ['S(0, 1., -.64, .22, 1.15, -.64, .02)', 'S(0, 1., -.65, -.33, 1.22, -.65, .014)']],
];
/**
 * The body narrows as p.y grows, from 1 at the ground to about .83 at y 1.24. Such a slope bends
 * the distances, hence the factor .9. The handle is a ring of which only the part above y 1.2 is
 * kept.
 */
const handbag = (color: string): Part[] => [
  [made(`${tint(color)} * (.96 + .08 * noise(p.xy * 70.))`, 0.38), ['B(0, .62, 0, 1. - p.y * .14, .62, .4 - p.y * .15, .13) * .9', 'B(0, 1., -.03, .84, .27, .29, .07)', 'max(RZ(0, 1.45, 0, .48, .045), 1.2 - p.y)']], [gold, ['B(0, .76, -.33, .12, .09, .03, .02)', 'RZ(.44, 1.3, -.03, .07, .02)'], mirrored],
];
const sneaker = (color: string, stripe: string): Part[] => {
  // The toe points to +x. The sole is .22 thick and its toe rises by .1 * x³, which is .1 at x 1;
  // max(p.x, 0.) keeps the heel flat and avoids pow of a negative number. The upper is cut at y
  // .18, below the sole's top at .22, so no gap opens between them. Its ankle opening is the
  // negated ellipsoid.
  const shoe: Part[] = [
    [white, ['smax(smin(length(p.xz - vec2(.62, 0)) - .42, length(p.xz - vec2(-.75, 0)) - .34, 1.9) - .02, abs(p.y - .11 - .1 * pow(max(p.x, 0.), 3.)) - .11, .06)']],
    [cloth(`mix(${tint(color)}, ${tint(stripe)}, max(step(p.x, -.9), step(abs(p.y - .36 + p.x * .12), .045) * within(p.x, -.7, .35)))`), ['smax(smax(smin(E(.35, .24, 0, .68, .3, .39), E(-.5, .42, 0, .55, .62, .33), .35), -E(-.58, .98, 0, .36, .36, .3), .06), .18 - p.y, .02)']],
    [white, ['S(0, 0, -.15, 0, 0, .15, .022)'], 'p.xy -= vec2(.13, .63); p.xy *= rot(-.66); ROW(p.x, .12, -2, 2) p.y += p.z * p.z * 1.6;'],
  ];
  // The same shoe is used twice with nearly opposite turns, so the picture shows both of its
  // sides.
  return [...placed(shoe, 0.05, 0, -0.5, 0.1), ...placed(shoe, -0.2, 0, 0.6, 0.1)];
};
/**
 * The outline is a shape in x and z for the right half, and the fold adds the left. The second
 * term caps the cloth at a height of .07, with ripples of at most .025 as folds. The factor .8
 * allows for the slopes of those ripples.
 */
const garment = (skin: string, outline: string): Part[] => [[skin, [`smax(${outline}, p.y - .07 - .025 * sin(p.x * 9. + 2. * sin(p.z * 2.)) * smoothstep(.8, -1., p.z), .06) * .8`], mirrored]];
/**
 * Larger z is towards the collar. A turned box for the sleeve is blended into the body, then a
 * circle of radius .27 around z .98 is cut away, which brings the neckline down to z .71.
 */
const tshirt = (color: string) => garment(cloth(color), 'smax(smin(box(p.xz - vec2(0, -.06), vec2(.62, .95)), box((p.xz - vec2(.74, .5)) * rot(.65), vec2(.38, .25)), .08), .27 - length(p.xz - vec2(0, .98)), .02)');
/**
 * Moves the hub of either wheel to the origin, so tyre and spokes are written around 0 and AROUND
 * can turn the spokes about the hub. The frame of the bicycle names .78 and .52 again where it
 * meets the hubs, so change them together.
 */
const wheel = 'p.x = abs(p.x) - .78; p.y -= .52;';

/**
 * Keys are the picture names, and a third argument to onPaper gives a product its own view. Parts
 * that belong together repeat the same move: the laptop's lid and screen both shift by .68 and
 * then tilt by .22, in that order, so that they turn around the hinge and the screen stays just in
 * front of the lid. The suitcase folds x and z, so one wheel becomes four.
 */
export const goods: Record<string, string> = {
  'phone-black': onPaper('#e4e6ea', phone('#3a3c42')),
  'phone-blue': onPaper('#f0e6dc', phone('#8fb0d6')),
  laptop: onPaper('#dfe6ec', [
    [made('#c9ccd2', 0.35, 0.4), ['B(0, .04, -.1, 1.15, .035, .78, .03)']], [made('vec3(.14) + .5 * step(.84, max(fract(p.x * 7.), fract(p.z * 7.)))'), ['B(0, .05, .2, 1., .03, .355, .002)']], [made('#b4b8bf'), ['B(0, .05, -.52, .36, .027, .23, .002)']],
    [black, ['B(0, .76, 0, 1.15, .76, .02, .02)'], 'p.z -= .68; p.yz *= rot(.22);'], [wallpaper, ['B(0, .79, -.005, 1.09, .68, .02, .001)'], 'p.z -= .68; p.yz *= rot(.22);'],
  ], camera([-2.2, 2.6, -6], [0, 0.62, 0], 4.2)),
  television: onPaper('#e8e3dc', [[black, ['B(0, 1.05, 0, 1.32, .77, .03, .015)', 'S(.9, .3, 0, 1., .02, -.25, .022)', 'S(.9, .3, 0, 1., .02, .25, .022)'], mirrored], [wallpaper, ['B(0, 1.06, -.005, 1.29, .73, .03, .001)']]]),
  'headphones-black': onPaper('#ecdcc0', placed(headphones('#34353a'), 0, 0, 0, -0.3)),
  'headphones-cream': onPaper('#c9d8d2', placed(headphones('#eee3d2'), 0, 0, 0, -0.3)),
  speaker: onPaper('#f0dcd4', [[made('vec3(.22, .42, .50) * (.75 + .35 * step(0., sin(p.y * 90.) * sin(atan(p.z, p.x) * 56.)))', 0.9), ['Y(0, .9, 0, .62, .9, .22)']], [black, ['Y(0, 1.76, 0, .47, .05, .02)']], [white, ['B(.15, 1.2, -.6, .13, .025, .03, .01)', 'B(.15, 1.2, -.6, .025, .13, .03, .01)', 'B(.15, .7, -.6, .13, .025, .03, .01)']]]),
  camera: onPaper('#e9dfc8', [
    [made('vec3(.16) + .06 * noise(p.xy * 60.)'), ['B(0, .5, .2, 1., .5, .3, .12)', 'Z(0, .62, -.4, .46, .38, .03) + .004 * sin(p.z * 70.)']], [made('#cfd2d6', 0.33, 0.6), ['B(0, 1.08, .2, 1., .14, .3, .08)', 'B(0, 1.28, .2, .36 - (p.y - 1.2) * .4, .17, .28, .05)', 'Y(.68, 1.27, .2, .17, .06, .02)', 'Y(-.68, 1.27, .2, .14, .06, .02)', 'RZ(0, .62, -.77, .41, .03)']], [made('#2b3c66', 0.03, 0.7), ['E(0, .62, -.74, .34, .34, .12)']],
  ], camera([-2.4, 2, -6], [0, 0.66, 0], 4.8)),
  'watch-gold': onPaper('#dfe5dc', watch(made('#7a4a2c', 0.5), gold, '#f7f3ea', '#40362a')),
  'watch-sport': onPaper('#e2e4ee', watch(made('#ef7a3a', 0.6), made('#3a3c42', 0.3, 0.5), '#17191f', '#f4f4f4')),
  sunglasses: onPaper('#f3dfb4', [
    [shiny('mix(vec3(.2, .12, .08), vec3(.62, .36, .14), smoothstep(.45, .7, noise(p.xy * 9. + p.z * 9.)))'), ['length(vec2(box(p.xy - vec2(.56, .44), vec2(.16, .1)) - .28, p.z + .6)) - .05', 'S(0, .62, -.6, .15, .6, -.6, .045)', 'S(1.02, .66, -.6, 1.02, .42, 1., .04)', 'S(1.02, .42, 1., .95, .05, 1.4, .04)'], mirrored], [made('#39473f', 0.03, 0.7), ['max(box(p.xy - vec2(.56, .44), vec2(.16, .1)) - .28, abs(p.z + .6) - .015)'], mirrored],
  ], camera([-2.4, 2.2, -6], [0, 0.36, 0], 4.5)),
  'handbag-tan': onPaper('#ece3d8', handbag('#b9784a')),
  'handbag-red': onPaper('#f1dede', handbag('#a82838')),
  backpack: onPaper('#e6e2d2', [[cloth('#4d6b5a'), ['smax(B(0, .85, 0, .72, 1.05, .4, .38), -p.y, .15)', 'B(0, .52, -.38, .52, .36, .16, .13)']], [made('#a9713f', 0.45), ['max(RZ(0, 1.9, .1, .2, .035), 1.8 - p.y)', 'B(0, 1.32, -.39, .12, .12, .025, .02)', 'S(-.4, .72, -.54, .4, .72, -.54, .018)', 'S(.3, .72, -.56, .3, .55, -.56, .022)']]]),
  suitcase: onPaper('#d9e6ea', [[made('#e9a23b', 0.33), ['B(0, .88, 0, .56, .74, .32, .12) + .008 * smoothstep(.3, .9, sin(p.x * 34.))']], [black, ['X(.42, .075, .2, .075, .05, .02)', 'B(0, .88, 0, .57, .75, .02, .02)', 'S(0, 2.12, 0, .24, 2.12, 0, .04)'], 'p.xz = abs(p.xz);'], [steel, ['S(.22, 1.5, 0, .22, 2.1, 0, .022)'], mirrored]]),
  'sneaker-white': onPaper('#a3bccd', sneaker('#f2f0ea', '#2f7a58'), camera([1.8, 2.6, -6], [0, 0.4, 0], 4.7)),
  'sneaker-red': onPaper('#ece6dc', sneaker('#cf3a36', '#f4f1ea'), camera([1.8, 2.6, -6], [0, 0.4, 0], 4.7)),
  'tshirt-white': onPaper('#8fa89a', tshirt('#f7f6f2'), fromAbove),
  'tshirt-navy': onPaper('#eadfce', tshirt('#33466e'), fromAbove),
  dress: onPaper('#f0e4dc', garment(cloth('abs(p.z - .3) < .05 ? vec3(.9, .75, .45) : mix(vec3(.20, .47, .42), vec3(.97, .93, .85), specks(at.xz * 9., .7))'), 'smax(min(smax(p.x - .26 - .16 * max(p.z - .3, 0.) - .42 * max(.3 - p.z, 0.), length(p.xz - vec2(0, .9)) - 2.1, .03), box((p.xz - vec2(.42, .95)) * rot(-.7), vec2(.17, .13))), max(p.z - 1.15, p.z - .78 - p.x * 1.9), .03)'), fromAbove),
  lipstick: onPaper('#f3dcd8', [[shiny('#1d1c20'), ['B(.25, .38, 0, .3, .38, .3, .05)', 'B(-.6, .55, .35, .3, .55, .3, .05)']], [gold, ['Y(.25, 1., 0, .24, .27, .02)']], [made('#c2243c', 0.32), ['smax(Y(.25, 1.5, 0, .19, .5, .05), (p.y - 1.78 - (p.x - .25) * .7 - p.z * .6) * .7, .06)']]]),
  'cream-jar': onPaper('#dbe8dc', [[shiny('mix(vec3(.96, .95, .92), vec3(.45, .60, .48), step(abs(p.y - .32), .1))'), ['Y(-.35, .32, -.3, .62, .32, .1)']], [gold, ['Y(-.35, .76, -.3, .63, .12, .03)', 'Y(.65, 1.35, .35, .17, .13, .02)']], [shiny('abs(p.y - .55) < .28 ? vec3(.96, .94, .9) : vec3(.66, .38, .14)'), ['Y(.65, .62, .35, .38, .62, .16)']], [white, ['S(.65, 1.5, .35, .65, 1.78, .35, .1)']]], camera([-1.6, 2.3, -6], [0, 0.85, 0], 4.5)),
  lamp: onPaper('#d5d9e2', [[shiny('#c9744c'), ['smin(E(0, .5, 0, .48, .52, .48), Y(0, 1., 0, .1, .2, .02), .2)']], [made('vec3(.97, .92, .82) * (.95 + .05 * sin(atan(p.z, p.x) * 50.))', 0.9, 0, 'vec3(.5, .3, .1)'), ['Y(0, 1.62, 0, .62 - (p.y - 1.62) * .3, .42, .01) * .9']]]),
  kettle: onPaper('#efe4d0', [[shiny('#9cc4bc'), ['Y(0, .85, 0, .7 - .16 * p.y * p.y * .6, .68, .22) * .9', 'S(.45, 1., 0, .85, 1.38, 0, .1)']], [steel, ['Y(0, .1, 0, .72, .1, .04)', 'Y(0, 1.54, 0, .32, .03, .02)', 'E(0, 1.66, 0, .09, .09, .09)']], [oak, ['max(RZ(-.6, .95, 0, .45, .07), p.x + .5)']]]),
  bottle: onPaper('#e4e8d8', [['#2f6f8f', -0.42, -0.2], ['#e88a6a', 0.45, 0.3]].flatMap(([color, x, z]): Part[] => [[made(`${color}`, 0.38), [`smin(Y(${x}, .75, ${z}, .35, .75, .1), Y(${x}, 1.6, ${z}, .15, .2, .02), .35)`]], [steel, [`Y(${x}, 1.9, ${z}, .18, .12, .04)`]]])),
  dumbbells: onPaper('#dde2e8', [-0.55, 0.6].flatMap((z) => placed([[made('#33363d', 0.55), ['smax(p.x - .36, abs(p.y - .72) - .24, .06)'], 'p = vec3(p.z, abs(p.x), p.y - .36); p.xz *= rot(.52); AROUND(6)'], [steel, ['S(-.6, .36, 0, .6, .36, 0, .085)']]], z * 0.3, 0, z, 0.35)), camera([-1.6, 3.2, -6], [0, 0.3, 0], 4.6)),
  bicycle: onPaper('#e9e2d4', [
    [black, ['RZ(0, 0, 0, .49, .03)'], wheel], [steel, ['RY(0, 0, 0, .45, .014)', 'S(0, 0, 0, .45, 0, 0, .005)'], `${wheel} p = p.xzy; AROUND(18)`],
    [shiny('#2b8a8f'), ['S(-.15, .48, 0, -.36, 1.25, 0, .028)', 'S(-.33, 1.13, 0, .55, 1.18, 0, .028)', 'S(-.15, .48, 0, .58, 1.08, 0, .032)', 'S(.78, .52, -.03, .52, 1.3, 0, .025)', 'S(-.78, .52, -.03, -.15, .48, 0, .02)', 'S(-.78, .52, -.03, -.33, 1.1, 0, .018)']],
    [made('#7a4a2c'), ['E(-.37, 1.32, 0, .17, .04, .08)', 'S(.52, 1.38, -.28, .52, 1.38, .28, .024)']], [steel, ['S(.52, 1.3, 0, .52, 1.38, 0, .02)', 'RZ(-.15, .48, -.05, .11, .014)', 'S(-.15, .48, -.06, 0, .32, -.08, .015)']],
  ], camera([1.2, 1.6, -6], [0, 0.72, 0], 4.2)),
  washer: onPaper('#cfdde8', [[shiny('#f5f6f7'), ['B(0, .98, .1, .74, .98, .66, .05)']], [steel, ['RZ(0, .86, -.57, .48, .06)', 'Z(0, 1.72, -.57, .1, .05, .02)']], [made('#27303c', 0.04, 0.5), ['E(0, .86, -.55, .45, .45, .14)', 'B(-.42, 1.72, -.56, .2, .07, .01, .005)']], [made('#c9ccd0'), ['B(0, 1.54, -.55, .73, .006, .015, 0)', 'B(.44, 1.72, -.56, .18, .07, .008, .005)']]]),
  teddy: onPaper('#dfe8f0', [
    [made('vec3(.76, .56, .36) * (.86 + .28 * noise(p.xy * 60. + p.z * 50.))', 1), ['smin(E(0, .6, 0, .56, .62, .48), E(0, 1.45, -.05, .5, .44, .44), .06)', 'E(.4, 1.83, 0, .18, .18, .09)', 'S(.45, .95, -.05, .68, .6, -.3, .17)', 'S(.3, .22, -.2, .55, .22, -.7, .22)'], mirrored],
    [cloth('#f0dfc4'), ['E(0, 1.36, -.42, .21, .16, .15)', 'E(.59, .24, -.86, .14, .15, .07)'], mirrored], [shiny('#1d1714'), ['E(.18, 1.56, -.44, .045, .045, .04)', 'E(0, 1.42, -.56, .07, .05, .04)'], mirrored], [cloth('#c23a44'), ['E(.14, 1.04, -.4, .15, .09, .06)'], mirrored],
  ]),
};
