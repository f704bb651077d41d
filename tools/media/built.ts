/*
 * Writes the shader text of a mosque beside water and of a villa by day and in the evening. For
 * each, `solid` takes a sky, a text of shapes and colours, and the camera with its lights. In the
 * shapes, `things` hands a distance and an id to `put`; `skin` then chooses the surface by
 * comparing that id with half steps, so 2 falls between 1.5 and 2.5, and a new id needs changes in
 * both. Rows come from folding space instead of from loops: the villa's slats stand .12 apart with
 * steps clamped to -11 to 11, which makes 23.
 */
import { solid } from './solid';

/** White domes and minarets beside still water, at the blue hour. */
const domes = solid(`
vec3 backdrop(vec3 d) { float h = max(d.y, 0.); vec3 c = mix(vec3(.78, .36, .26), vec3(.24, .20, .42), smoothstep(0., .16, h)); c = mix(c, vec3(.025, .05, .20), smoothstep(.1, .62, h));
  float s = step(.9975, hash(floor(d.xy / d.z * 240.))); return c + s * smoothstep(.25, .5, h) * .5 * hash(floor(d.xy / d.z * 240.) + 3.); }`, `
float onion(vec3 p, float r) { float y = p.y / r; float w = y < 0. ? 1. : sqrt(max(1. - y * y * .62, 0.)) * (1. - .14 * smoothstep(.7, 1.27, y)); float d = (length(p.xz) - r * w); d = max(d, -p.y); d = max(d * .75, p.y - r * 1.27); return d; }
float needle(vec3 p, float h) { return segment(p, vec3(0), vec3(0, h, 0), .018) < .5 ? min(segment(p, vec3(0), vec3(0, h, 0), .018), length(p - vec3(0, h * .4, 0)) - .05) : segment(p, vec3(0), vec3(0, h, 0), .018); }
float minaret(vec3 p) { float d = box(p - vec3(0, 1.1, 0), vec3(.3, 1.1, .3), .02); float r = length(p.xz); d = min(d, max(r - .23, abs(p.y - 2.9) - .75)); d = min(d, max(r - .33, abs(p.y - 2.24) - .05)); d = min(d, max(r - .32, abs(p.y - 3.62) - .045)); d = min(d, max(r - .16, abs(p.y - 4.) - .4)); d = min(d, max(r - .24, abs(p.y - 4.4) - .035)); d = min(d, onion(p - vec3(0, 4.42, 0), .17)); return min(d, needle(p - vec3(0, 4.6, 0), .45)); }
float arches(vec3 p, float w, float h, float gap) { float x = mod(p.x + gap * .5, gap) - gap * .5; float d = max(abs(x) - w, p.y - h); vec2 q = vec2(abs(x), p.y - h + .02); return min(d, max(length(q + vec2(w * .28, 0.)) - w * 1.28, -q.y)); }
void things(vec3 p) {
  put(p.y, 1.);
  vec3 q = vec3(abs(p.x), p.yz);
  float hall = box(p - vec3(0, .62, 3.6), vec3(3.7, .62, 1.7), .02); hall = max(hall, -max(arches(p - vec3(0, 0, 0), .17, .72, .62), 1.0 - (3.05 - p.z) * 1.)); hall = max(hall, -max(arches(p, .17, .72, .62), abs(p.z - 1.9) - .16));
  put(hall, 2.); put(box(q - vec3(0, 1.29, 3.6), vec3(3.78, .045, 1.78), .02), 2.);
  put(box(p - vec3(0, 1.55, 3.9), vec3(1.25, .38, 1.1), .02), 2.); put(max(length(p.xz - vec2(0, 3.9)) - .98, abs(p.y - 2.05) - .16), 3.);
  put(onion(p - vec3(0, 2.18, 3.9), 1.02), 2.); put(needle(p - vec3(0, 3.4, 3.9), .62), 4.);
  put(max(length(q.xz - vec2(2.05, 3.6)) - .5, abs(p.y - 1.42) - .14), 3.); put(onion(q - vec3(2.05, 1.54, 3.6), .53), 2.); put(needle(q - vec3(2.05, 2.17, 3.6), .36), 4.);
  vec3 s = vec3(mod(p.x + .31, .62) - .31, p.y, p.z); if (abs(p.x) < 3.7) { put(onion(s - vec3(0, 1.33, 2.05), .155), 2.); }
  put(minaret(q - vec3(4.35, 0, 2.2)), 2.); put(minaret((q - vec3(4.1, 0, 6.)) / .9) * .9, 2.);
}
Skin skin(vec3 p, float id, inout vec3 n) {
  if (id < 1.5) { float deck = step(1.35, p.z); float w = fbm(vec2(p.x * 2.2, p.z * 9.) + time * .2, 4) - .47; n = normalize(vec3(w * .035, 1., w * .09) * vec3(1. - deck, 1., 1. - deck)); vec2 t = abs(fract(p.xz * 2.) - .5); return Skin(deck > .5 ? vec3(.62, .58, .58) * (.86 + .14 * smoothstep(.46, .5, .5 - max(t.x, t.y) + .46)) : vec3(.012, .022, .05), deck > .5 ? .22 : .03, deck > .5 ? 0. : .55, 0., vec3(0)); }
  vec3 warm = vec3(1.25, .68, .30); float up = exp(-abs(p.y - .05) * 1.25) * .5 + exp(-abs(p.y - 1.36) * 4.) * .35 * step(1.33, p.y) * step(abs(p.x), 3.75) + exp(-abs(p.y - 2.2) * 3.4) * .4 * step(2.18, p.y) * step(length(p.xz - vec2(0, 3.9)), 1.25);
  vec3 stone = vec3(.80, .77, .76); if (id > 3.5) return Skin(vec3(.95, .62, .22), .25, 1., 0., warm * .25);
  float inside = id < 2.5 && p.y < .86 && p.z > 1.9 && abs(p.x) < 3.68 && n.z > -.7 ? 1. : 0.; float window0 = id > 2.5 ? step(.5, fract(atan(p.x, p.z - 3.9) * 4.)) : 0.;
  return Skin(stone, .55, 0., .2, warm * (up * (.32 + .3 * max(-n.z, 0.)) + inside * .75 + window0 * 1.3));
}`, {
  eye: 'vec3(0., 1.15, -8.8)', look: 'vec3(0., 1.62, 3.)', zoom: '1.92', sun: 'vec3(.5, .5, -.7)', rays: 'vec3(.10, .12, .22)', high: 'vec3(.13, .17, .34)', low: 'vec3(.30, .17, .18)', bounce: 'vec3(.10, .09, .13)', exposure: '.98',
});

/** A house of thick white walls around a pool. */
const house = (night: boolean) => solid(`
vec3 backdrop(vec3 d) { float h = max(d.y, 0.); ${night
    ? 'vec3 c = mix(vec3(.95, .40, .22), vec3(.32, .20, .40), smoothstep(0., .2, h)); return mix(c, vec3(.016, .035, .15), smoothstep(.1, .6, h));'
    : 'vec3 c = mix(vec3(.58, .76, .90), vec3(.05, .22, .66), smoothstep(0., .62, h)); float f = fbm(d.xz / (d.y + .15) * 1.1 + 2., 6); return mix(c, vec3(1.), smoothstep(.55, .85, f) * .55 * smoothstep(.02, .2, h));'} }`, `
float palm(vec3 p, float h) { float d = segment(p, vec3(0), vec3(.12, h, 0), .075 + .012 * sin(p.y * 26.)); vec3 q = p - vec3(.12, h, 0); float a = atan(q.z, q.x), r = length(q.xz); a = mod(a + PI / 9., PI / 4.5) - PI / 9.; vec3 s = vec3(r * cos(a), q.y + r * r * .42 - r * .48, r * sin(a)); float leaf = box(s - vec3(.72, 0, 0), vec3(.72, .012, .15 * (1.05 - s.x * .62)), .005); return min(d, leaf * .55); }
void things(vec3 p) {
  float pool = max(box(p - vec3(.2, 0, -.9), vec3(2.5, .5, 1.05), .02), -9.); put(max(p.y, -pool), 1.); if (p.y < .3) put(max(p.y + .09, pool - .02), 2.);
  float a = box(p - vec3(-1.7, 1.05, 2.4), vec3(1.75, 1.05, 1.7), .03); a = max(a, -box(p - vec3(-1.55, .85, 1.1), vec3(1.05, .85, 1.5), .02));
  float b = box(p - vec3(1.55, 1.72, 2.75), vec3(1.75, .98, 1.75), .03); b = max(b, -box(p - vec3(1.6, 1.72, 1.2), vec3(1.32, .68, .62), .02));
  float tower = max(box(p - vec3(-.15, 2.35, 3.1), vec3(.55, 2.35, .55), .03), -box(vec3(mod(p.x + .15 + .11, .22) - .11, p.y - 4.05, p.z - 2.6), vec3(.06, .42, .7), .01));
  put(min(min(a, b), tower), 3.);
  put(box(p - vec3(1.55, .42, 3.4), vec3(1.55, .6, 1.), .02), 4.);
  put(box(p - vec3(-1.55, .85, 2.62), vec3(1.05, .85, .02), .005), 5.); put(box(p - vec3(1.6, 1.72, 1.83), vec3(1.32, .68, .02), .005), 5.);
  vec3 l = vec3(p.x - .12 * clamp(floor((p.x - 1.6) / .12 + .5), -11., 11.) - 1.6, p.y, p.z); put(box(l - vec3(0, 1.72, 1.02), vec3(.018, .68, .035), .004), 6.);
  put(palm(p - vec3(3.55, 0, .6), 2.9), 7.); put(palm(p - vec3(-3.95, 0, 1.2), 3.5), 7.); put(palm(p - vec3(4.3, 0, 3.4), 4.1), 7.);
  put(box(p - vec3(-2.15, .16, -.05), vec3(.55, .05, .2), .03), 8.); put(box(vec3(p.x + 2.62, p.y - .32, p.z + .05) * mat3(.8, -.6, 0, .6, .8, 0, 0, 0, 1), vec3(.04, .26, .2), .03), 8.); put(length((p - vec3(3.2, .3, -.9)) / vec3(1, 1.15, 1)) - .27, 9.);
}
Skin skin(vec3 p, float id, inout vec3 n) {
  vec3 lamp = vec3(1.5, .78, .32) * ${night ? '1.' : '0.'};
  if (id < 1.5) { vec2 g = abs(fract(p.xz * 1.25) - .5); return Skin(mix(vec3(.74, .68, .60), vec3(.60, .54, .47), smoothstep(.485, .495, max(g.x, g.y))), .5, 0., 0., lamp * .42 * exp(-length(p.xz - vec2(-1.5, 1.2)) * .55)); }
  if (id < 2.5) { float w = fbm(p.xz * 3.2 + time * .3, 4); float c = pow(1. - abs(2. * fbm(p.xz * 2.6 + w + time * .2, 3) - 1.), 9.); n = normalize(vec3((w - .5) * .10, 1., (fbm(p.zx * 3.4 + 4. + time * .3, 4) - .5) * .10)); return Skin(${night ? 'vec3(.02, .20, .30)' : 'vec3(.03, .42, .52) + c * .32'}, .03, .0, 0., ${night ? 'vec3(.02, .34, .42) * (.5 + c)' : 'vec3(0.)'}); }
  if (id < 3.5) { float in0 = p.z > 1.02 && p.y < 1.72 && abs(p.x + 1.55) < 1.1 ? 1. : 0.; return Skin(vec3(.86, .82, .76) * (.97 + .03 * fbm(p.xy * 9. + p.z * 9., 3)), .75, 0., .1, lamp * (in0 * .5 + .12 * exp(-p.y * 1.6))); }
  if (id < 4.5) return Skin(vec3(.40, .23, .12) * (.8 + .3 * step(.12, fract(p.x * 5.))), .5, 0., 0., vec3(0));
  if (id < 5.5) return Skin(vec3(.05, .08, .10), .05, .3, 0., lamp * (.62 + .4 * noise(p.xy * 2.3)));
  if (id < 6.5) return Skin(vec3(.45, .27, .14), .5, 0., 0., vec3(0));
  if (id < 7.5) return Skin(length(p.xz - vec2(3.6, .6)) < .13 || length(p.xz - vec2(-3.9, 1.2)) < .13 || length(p.xz - vec2(4.35, 3.4)) < .13 ? vec3(.36, .25, .16) : vec3(.13, .27, .08), .55, 0., .4, vec3(0));
  return Skin(id < 8.5 ? vec3(.90, .87, .82) : vec3(.62, .26, .14), .7, 0., .2, vec3(0));
}`, night
  ? { eye: 'vec3(-.7, 1.5, -7.6)', look: 'vec3(.15, 1.5, 2.)', zoom: '1.85', sun: 'vec3(.6, .35, -.6)', rays: 'vec3(.16, .09, .08)', high: 'vec3(.07, .09, .20)', low: 'vec3(.24, .11, .10)', bounce: 'vec3(.06, .04, .05)', exposure: '1.05', crisp: 6, fog: 0.045 }
  : { eye: 'vec3(-2.5, 1.75, -8.2)', look: 'vec3(-.1, 2., 2.)', zoom: '2.25', sun: 'vec3(-.85, .95, -.75)', rays: 'vec3(2.1, 1.72, 1.28)', high: 'vec3(.24, .36, .60)', low: 'vec3(.3, .3, .3)', bounce: 'vec3(.22, .17, .13)', exposure: '.6', crisp: 26, fog: 0.028 });

/**
 * Both villas share one set of shapes, so moving a wall changes the two pictures. The flag swaps
 * the sky, the water, the camera and the lights, and multiplies the lamp colour by 1 or 0, so by
 * day the glow of walls, floor and windows is zero while its code stays in place. The camera
 * differs as well: a change that looks right in one view has to be looked at in the other.
 * `villa-evening` is also the file name from which the market pictures in `make-media.ts` are
 * scaled, so renaming the key means changing it there too.
 */
export const built: Record<string, string> = { mosque: domes, villa: house(false), 'villa-evening': house(true) };
