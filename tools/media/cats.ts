/*
 * Writes the shader text of four cat pictures and one clip. The shared text shapes a head and a
 * sitting body and paints them through `furry`; each scene adds its own `things` to place the cats
 * and its own `skin` to choose coat, eyes and nose. The whole part of an id tells which cat it is,
 * and the fraction which part: .1 eyes, .2 nose, .3 whiskers, .4 body. The turn of the head and
 * the place of the cat go to the shape and to `furry` alike, and must agree, or pupils and mouth
 * would slide off the face.
 */
import { solid } from './solid';
import { plain, soft } from './table';

/** A cat that sits and looks at who looks. Its coat is "vec3 coat(vec3 p, float id)". */
const cat = `
float fur(vec3 p) { return fbm(vec2(p.x * 9. + p.z * 5., p.y * 26.), 2) * .016; }
float ear(vec3 p) { vec2 k = normalize(vec2(1., .60)); float d = smax(dot(vec2(length(p.xz * vec2(1., 1.8)), p.y), k) - .125, -p.y - .25, .04); return (smax(d, p.y - .14, .14) - .025) * .6; }
void head(vec3 p, float id, float turned) {
  p.xz *= rot(turned); vec3 m = vec3(abs(p.x), p.yz);
  float d = ellipsoid(p, vec3(.56, .47, .48)); d = smin(d, ellipsoid(m - vec3(.3, -.12, -.16), vec3(.25, .22, .24)), .16);
  float muzzle = ellipsoid(m - vec3(.105, -.185, -.45), vec3(.135, .1, .115)); d = smin(d, muzzle, .07); d = smin(d, ellipsoid(p - vec3(0, -.29, -.38), vec3(.12, .08, .1)), .06);
  vec3 e = m - vec3(.35, .47, -.02); e.xy *= rot(.36); float shell = ear(e); shell = smax(shell, -ear(e - vec3(0, -.045, -.1)) , .02); d = smin(d, shell, .05);
  put(d - fur(p), id); put(ellipsoid(m - vec3(.225, .02, -.375), vec3(.152, .158, .115)), id + .1); put(ellipsoid(p - vec3(0, -.115, -.545), vec3(.052, .036, .035)), id + .2);
  for (int i = 0; i < 3; i++) { float f = float(i) - 1.; vec3 a = vec3(.16, -.17 - f * .03, -.52), b = vec3(.86, -.12 - f * .13, -.42); put(segment(m, a, b, .0045), id + .3); }
}
void sitting(vec3 p, float id, float turned, float sway) {
  vec3 m = vec3(abs(p.x), p.yz); float d = ellipsoid(p - vec3(0, .62, .28), vec3(.60, .66, .62)); d = smin(d, ellipsoid(p - vec3(0, 1.08, .0), vec3(.42, .58, .40)), .3); d = smin(d, ellipsoid(m - vec3(.48, .32, .12), vec3(.28, .32, .46)), .14);
  d = smin(d, segment(m, vec3(.2, .95, -.2), vec3(.2, .14, -.36), .135), .1); d = smin(d, ellipsoid(m - vec3(.2, .09, -.47), vec3(.15, .1, .2)), .06); d = smin(d, ellipsoid(m - vec3(.55, .09, -.3), vec3(.15, .1, .24)), .06);
  float a = 1e3; vec3 from = vec3(.35, .14, .75); for (int i = 0; i < 7; i++) { float k = float(i + 1) / 7.; vec3 to = vec3(.35 + .72 * sin(k * 2.3), .13 + .12 * k * k * (1. + sway), .75 - 1.25 * k * k + .1); a = min(a, segment(p, from, to, .125 - .02 * k)); from = to; } d = smin(d, a, .05);
  put(d - fur(p), id + .4); head(p - vec3(0, 1.78, -.18), id, turned);
}
vec4 eyeball(vec3 q, float turned, vec3 iris) { q.xz *= rot(turned); vec2 g = vec2(abs(q.x) - .22, q.y - .02); float r = length(g), pupil = smoothstep(.088, .072, length(g * vec2(1.35, .95)));
  float shine = smoothstep(.034, .022, length(vec2(q.x - sign(q.x) * .22, q.y) - vec2(.042, .075))) + .5 * smoothstep(.018, .01, length(vec2(q.x - sign(q.x) * .22, q.y) - vec2(-.045, -.03)));
  return vec4(mix(mix(iris * .45, iris * 1.2, smoothstep(.14, .05, r) * (.8 + .2 * sin(atan(g.y, g.x) * 22.))), vec3(.01), max(pupil, smoothstep(.128, .145, r))), shine); }
Skin furry(vec3 p, float id, vec3 from, float turned, vec3 coat, vec3 iris, vec3 nose) { float k = fract(id); vec3 q = p - from - vec3(0, 1.78, -.18);
  bool asleep = k > .05 && k < .15 && mod(time + .4, 2.9) > 2.75; if (asleep) { k = 0.; vec3 h = q; h.xz *= rot(turned); float x = abs(h.x) - .22; coat = mix(coat, vec3(.2, .1, .08), smoothstep(.022, .010, abs(h.y + .035 - 2.6 * x * x))); } if (k > .05 && k < .15) { vec4 eye0 = eyeball(q, turned, iris); return Skin(eye0.rgb, .06, 0., 0., vec3(1.6) * eye0.a); } if (k > .15 && k < .25) return Skin(nose, .25, 0., .3, vec3(0)); if (k > .25 && k < .35) return Skin(vec3(.96), .5, 0., .4, vec3(0)); vec3 h = q; h.xz *= rot(turned); float lip = k < .05 && h.z < -.4 ? smoothstep(.016, .006, abs(length(vec2(abs(h.x) - .075, h.y + .185)) - .072)) * step(h.y, -.19) + smoothstep(.012, .005, abs(h.x)) * step(h.y, -.14) * step(-.2, h.y) : 0.; coat = mix(coat, vec3(.25, .14, .13), clamp(lip, 0., 1.) * .85);
  return Skin(coat * (.88 + .2 * fbm(vec2(p.x * 30. + p.z * 20., p.y * 60.), 3)), .75, 0., .5, vec3(0)); }
float stripes(vec3 q) { float s = sin(q.y * 13. + sin(q.x * 4. + q.z * 3.) * 1.3 + fbm(q.xy * 3., 3) * 4.); return smoothstep(.15, .75, s); }`;

/**
 * A warm main light, with more red than blue, laid over the values of `soft`. The scenes spread it
 * first and add their camera after it, so a key they repeat wins: the black cat brings its own
 * `high`.
 */
const light = { ...soft, sun: 'vec3(-.75, .85, -.75)', rays: 'vec3(2.5, 2.1, 1.65)', high: 'vec3(.40, .42, .48)' };

/** A room with a window far behind. */
const room = `vec3 backdrop(vec3 d) { vec3 c = mix(vec3(.22, .15, .11), vec3(.42, .31, .23), smoothstep(-.3, .6, d.y)); vec2 g = d.xy / max(d.z, .1); float pane = smoothstep(.06, -.06, box(g - vec2(.30, .24), vec2(.17, .24))); float bars = smoothstep(.028, .004, min(abs(g.x - .30), abs(g.y - .26))); return mix(c, vec3(1.5, 1.35, 1.05) * (1. - bars * .6), pane); }`;

/**
 * Serves both the still and the clip. The head swings by .12 radians, about 7 degrees, once in 4.8
 * seconds; the same formula stands in `things` and in `skin` and has to be changed in both. The
 * second sine lifts the tail, whose tip moves between about .21 and .41 in height. At time 0 the
 * head looks straight ahead. Ids below 1.5 are the floor: a ringed rug up to a radius of 2.2, wood
 * beyond it. Head and body have separate rules for the white fur, chosen by the fraction of the
 * id.
 */
const ginger = `void things(vec3 p) { put(p.y, 1.); sitting(p, 2., .12 * sin(time * 1.3), .5 + .8 * sin(time * 2.)); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) { float r = length(p.xz - vec2(0, .2)); float band = smoothstep(.03, .0, abs(fract(r * 1.6) - .5) - .22) * step(r, 2.2); vec3 rug = mix(vec3(.20, .38, .44), vec3(.93, .84, .68), band); return Skin(mix(rug, vec3(.62, .46, .34) * (.85 + .25 * fbm(vec2(p.x * 9., p.z * .9), 4)), smoothstep(2.19, 2.21, r)) * (.92 + .12 * noise(p.xz * 50.)), .8, 0., .2, vec3(0)); }
  float k = fract(id); vec3 q = p - vec3(0, 1.78, -.18); bool top = k < .35; vec3 orange = mix(vec3(.96, .62, .28), vec3(.80, .38, .12), stripes(top ? vec3(0., abs(q.x) * .95 + q.y * .22, 0.) : p) * .85);
  float white = top ? smoothstep(-.02, -.12, q.y - .05 + abs(q.x) * .5) * smoothstep(-.15, -.35, q.z) : max(smoothstep(.42, .2, length(p.xy - vec2(0, 1.15)) ) * step(p.z, 0.), smoothstep(.26, .2, p.y) * step(p.z, .1)); return furry(p, id, vec3(0), .12 * sin(time * 1.3), mix(orange, vec3(.98, .95, .90), white), vec3(.55, .66, .20), vec3(.92, .50, .46)); }`;

/**
 * The white cat lies down, so it has a body of its own and borrows only the head. `furry` adds
 * 1.78 and -.18 to the place it gets, so -.8 and -.1 lead to .98 and -.28, where the head was put.
 * In the pair, the second cat is mirrored by a factor of -1 on x; `skin` turns `p.x` back about
 * .82 before calling `furry`, or the eyes would look the wrong way. The border at 2.95 parts ids 2
 * to 2.4 from 3 to 3.4.
 */
export const cats: Record<string, string> = {
  'cat-ginger': solid(`${room}${cat}`, ginger, { ...light, eye: 'vec3(-.55, 1.8, -6.4)', look: 'vec3(.02, 1.22, 0.)', zoom: '3.5', fog: 0 }),
  'cat-black': solid(`${plain('vec3(.95, .72, .30)')}${cat}`, `void things(vec3 p) { put(p.y, 1.); sitting(p, 2., -.28, .2); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(vec3(.95, .72, .30), .7, 0., .1, vec3(0)); return furry(p, id, vec3(0), -.28, vec3(.10, .105, .17), vec3(.98, .80, .16), vec3(.16, .12, .13)); }
`, { ...light, eye: 'vec3(.5, 1.7, -6.2)', look: 'vec3(.0, 1.22, 0.)', zoom: '3.7', high: 'vec3(.62, .56, .50)', exposure: '.9' }),
  'cat-white': solid(`${plain('vec3(.62, .72, .88)')}${cat}`, `void things(vec3 p) { put(p.y + .02 * fbm(p.xz * 3., 3) + .05 * smoothstep(1.5, .2, length(p.xz)), 1.); vec3 q = p; float d = ellipsoid(q - vec3(.35, .48, .25), vec3(1.15, .52, .62)); vec3 m = vec3(abs(q.x + .45), q.yz); d = smin(d, ellipsoid(m - vec3(.2, .14, -.5), vec3(.16, .12, .26)), .12); vec3 from = vec3(1.35, .25, .2); for (int i = 0; i < 6; i++) { float k = float(i + 1) / 6.; vec3 to = vec3(1.35 - .9 * k * k, .16, .2 - .85 * sin(k * 1.7)); d = smin(d, segment(q, from, to, .14), .05); from = to; } put(d - fur(p), 2.4); head(q - vec3(-.45, .98, -.28), 2., .1); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) { float knit = sin(p.x * 34.) * sin(p.z * 34. + p.x * 8.); return Skin(vec3(.58, .68, .86) * (.9 + .12 * knit), .9, 0., .3, vec3(0)); } return furry(p, id, vec3(-.45, -.8, -.1), .1, vec3(.97, .96, .94), vec3(.30, .62, .92), vec3(.95, .62, .62)); }
`, { ...light, eye: 'vec3(-.7, 1.7, -6.2)', look: 'vec3(.12, .72, 0.)', zoom: '3.4', exposure: '.66' }),
  'cat-pair': solid(`${plain('vec3(.46, .62, .50)')}${cat}`, `void things(vec3 p) { put(p.y, 1.); sitting(p - vec3(-.82, 0, 0), 2., -.32, .2); sitting((p - vec3(.82, 0, .05)) * vec3(-1, 1, 1), 3., -.26, .9); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(vec3(.46, .62, .50), .7, 0., .1, vec3(0)); bool one = id < 2.95; vec3 from = one ? vec3(-.82, 0, 0) : vec3(.82, 0, .05); vec3 q = p - from; vec3 grey = mix(vec3(.66, .66, .68), vec3(.34, .34, .37), stripes(q) * .9); float mask = smoothstep(.1, -.1, q.x + .25 * sin(q.y * 3.) - .05); vec2 spot = vec2(q.x * 1.3 + q.z, q.y * 1.25); float black0 = smoothstep(.52, .56, fbm(spot * 1.6 + 3., 2)), red0 = smoothstep(.50, .54, fbm(spot * 1.5 + 9.4, 2)); vec3 patch0 = mix(mix(vec3(.97, .95, .91), vec3(.90, .52, .22), red0), vec3(.22, .18, .19), black0); if (!one) p.x = .82 - (p.x - .82); return furry(p, id, from, one ? -.32 : -.26, one ? grey : patch0, one ? vec3(.60, .76, .32) : vec3(.90, .62, .22), vec3(.80, .46, .44)); }
`, { ...light, eye: 'vec3(0., 1.75, -6.6)', look: 'vec3(.0, 1.16, 0.)', zoom: '3.3' }),
};

/**
 * The ginger cat's scene again, with the camera farther off and a smaller zoom, which leaves more
 * room around the moving tail. The eyes close while `mod(time + .4, 2.9)` is above 2.75, that is
 * for .15 seconds in every 2.9. The first time is from 2.35 to 2.5 seconds, about three frames at
 * 24 per second; much shorter, and a blink could fall between frames.
 */
export const catClips: Record<string, string> = { 'ginger-cat': solid(`${room}${cat}`, ginger, { ...light, eye: 'vec3(-.4, 1.75, -6.8)', look: 'vec3(.02, 1.2, 0.)', zoom: '2.75', fog: 0 }) };
