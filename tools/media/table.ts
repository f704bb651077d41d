/*
 * Builds the shaders of food and drink scenes by handing solid three things: a setting with the
 * backdrop and perhaps a wood function, the shapes with their materials, and a light based on
 * soft. Shapes and materials meet through ids. "things" gives each part a number through put, and
 * "skin" gets the nearest part's number back and picks the material by thresholds halfway between,
 * such as id < 1.5 for part 1. The texts also lean on noise, rot, box and other helpers that have
 * to be placed before them when the shader is compiled.
 */
import { type Light, solid } from './solid';

/** A table by a window, with blurred lights behind. */
export const cafe = `vec3 backdrop(vec3 d) { vec3 c = mix(vec3(.16, .07, .035), vec3(.36, .19, .10), smoothstep(-.3, .5, d.y + d.x * .3)); vec2 g = vec2(atan(d.x, d.z) * 5.5, d.y * 6.5);
  for (int k = 0; k < 2; k++) { vec2 i = floor(g), f = fract(g) - .5 - (hash2(i + float(k) * 9.) - .5) * .5; float r = .16 + .2 * hash(i + 4.); float on = step(.52, hash(i + 7.)); vec3 tint = mix(vec3(1.5, .72, .25), vec3(1.5, 1.05, .62), hash(i + 2.)); c += tint * on * smoothstep(r, r - .07, length(f)) * (.14 + .3 * hash(i)) * smoothstep(r * .2, r, length(f) + r * .5); g = g * 1.37 + 5.3; } return c; }`;
/**
 * Gives the text of a GLSL function that skin calls for the table top. Planks lie side by side
 * along x, 1 / (1.1 * scale) wide: at 0.8 that is 1 / .88, about 1.14. Grain changes ten times
 * faster across x than along z, which draws it into long streaks. The plank's number shifts the
 * grain and sets a brightness from .86 to 1.14, so neighbours differ. gap reaches .5 at a plank's
 * border and darkens it to a thin line, so both places that use the plank width must keep the same
 * factor. A larger scale means narrower planks and finer grain.
 */
export const wood = (scale = 1) => `vec3 wood(vec3 p) { float plank = floor(p.x * ${(1.1 * scale).toFixed(2)}); vec2 q = vec2(p.x * 9. + plank * 7., p.z * .9 + plank * 3.) * ${scale.toFixed(2)}; float grain = fbm(vec2(q.x + fbm(q * vec2(.35, 1.2), 3) * 4., q.y), 5); vec3 c = mix(vec3(.40, .27, .19), vec3(.66, .48, .35), grain) * (.86 + .28 * hash(plank)); float gap = abs(fract(p.x * ${(1.1 * scale).toFixed(2)}) - .5); return c * smoothstep(.5, .488, gap); }`;
/**
 * An even backdrop, a little brighter towards the top: .62 of the colour low down, up to 1.12 high
 * up. The colour is GLSL text and is squared, so .62 turns into about .38; the depth of 2 in soft
 * does the same to surfaces, which lets a floor and a backdrop written in similar colours match.
 * Its parts must not be negative, as pow has no defined result for those. The function's opening
 * words are what solid looks for, and changing them would make it add a second backdrop.
 */
export const plain = (color: string) => `vec3 backdrop(vec3 d) { return pow(${color}, vec3(2.)) * (.62 + .5 * smoothstep(-.4, .7, d.y)); }`;

/**
 * Shared starting light, spread first so that a scene's own fields win. It holds no eye, look or
 * zoom; scenes give these to suit their size. crisp 6 softens shadows compared with the fallback
 * of 9, and depth 2 squares colours, so they must be written lighter than they should appear: .5
 * ends as .25. With fog .06 and no clear, things fade from the eye onwards: at distance 10 the
 * share of backdrop is 1 - exp(-.36), about 30%. Scenes that should keep their table clear to the
 * back set fog to 0.
 */
export const soft: Partial<Light> = { rays: 'vec3(2.3, 2.0, 1.65)', high: 'vec3(.42, .46, .54)', bounce: 'vec3(.26, .19, .15)', exposure: '.8', crisp: 6, depth: 2, fog: 0.06 };

export const table: Record<string, string> = {
  karak: solid(`${cafe}${wood(0.8)}`, `
float glass(vec3 p, float y) { float r = .46 + .11 * smoothstep(0., 1.5, p.y) ; return max(length(p.xz) - r, abs(p.y - .78 + y) - .78 + y); }
void things(vec3 p) { put(p.y, 1.); vec3 q = p - vec3(.12, 0, 0); float liquid = max(length(q.xz) - (.425 + .108 * smoothstep(0., 1.5, q.y)), abs(q.y - .74) - .62); put(liquid * .9, 2.); put(length(vec2(length(q.xz) - .54, q.y - 1.4)) - .022, 3.); put(max(length(q.xz) - .45, abs(q.y - .08) - .05), 3.);
  put(max(length(q.xz) - .95 - .06 * smoothstep(0., .08, q.y), abs(q.y - .035) - .03), 4.);
  vec3 b = p - vec3(-1.12, .02, -.42); float biscuit = box(b * mat3(.86, 0, .5, 0, 1, 0, -.5, 0, .86) - vec3(0, .09, 0), vec3(.34, .075, .2), .05); put(biscuit - .006 * sin(b.x * 40.) * sin(b.z * 40.), 5.); put(box((b - vec3(.1, .16, -.04)) * mat3(.7, 0, -.7, 0, 1, 0, .7, 0, .7) - vec3(0, .09, 0), vec3(.34, .075, .2), .05), 5.);
  for (int i = 0; i < 5; i++) { float f = float(i); vec3 s = p - vec3(.75 + .22 * sin(f * 2.4), .045, -.95 + .2 * cos(f * 3.1)); s.xz *= rot(f * 1.3); put(ellipsoid(s, vec3(.115, .048, .05)), 6.); }
  vec3 st = p - vec3(1.25, .05, .1); st.xz *= rot(.5); put(segment(st, vec3(-.5, 0, 0), vec3(.5, 0, 0), .045), 7.); }
Skin skin(vec3 p, float id, inout vec3 n) {
  if (id < 1.5) return Skin(wood(p), .33, 0., 0., vec3(0)); if (id < 2.5) { float foam = smoothstep(1.2, 1.3, p.y + .02 * fbm(p.xz * 20., 3)); vec3 tea = mix(vec3(.62, .27, .09), vec3(.74, .38, .15), p.y * .6); return Skin(mix(tea, vec3(.90, .66, .40), foam * (.75 + .25 * fbm(p.xz * 26., 3))), mix(.05, .35, foam), 0., .55, tea * .09); }
  if (id < 3.5) return Skin(vec3(.72, .68, .62), .03, .22, .2, vec3(.02)); if (id < 4.5) return Skin(vec3(.88, .84, .78), .14, 0., .2, vec3(0)); if (id < 5.5) return Skin(vec3(.78, .48, .22) * (.85 + .3 * fbm(p.xz * 12., 3)), .6, 0., .3, vec3(0));
  return Skin(id < 6.5 ? vec3(.40, .50, .22) : vec3(.42, .19, .08), .5, 0., .2, vec3(0)); }
`, { ...soft, eye: 'vec3(.35, 2.1, -5.6)', look: 'vec3(.05, .92, 0.)', zoom: '2.75', sun: 'vec3(.9, 1., .35)', rays: 'vec3(3., 2.1, 1.3)', high: 'vec3(.30, .24, .22)', fog: 0 }).replace('film(c', 'film(steam(at, c)').replace('vec3 scene(', `vec3 steam(vec2 at, vec3 c) { vec2 p = at - vec2(.06, .12); float rise = p.y; float sway = (fbm(vec2(rise * 1.6 - time * .35, 2.), 3) - .5) * rise * 1.1; float s = fbm(vec2((p.x + sway) * 5.5, rise * 1.7 - time * .55), 6); float body = exp(-pow((p.x + sway) / (.10 + .12 * max(rise, 0.)), 2.)) * smoothstep(.0, .14, rise) * smoothstep(.95, .25, rise); return c + vec3(.95, .82, .70) * body * smoothstep(.38, .72, s) * .55; }\nvec3 scene(`),

  donuts: solid(plain('vec3(1.0, .62, .58)'), `
float ring(vec3 p, float r) { vec2 q = vec2(length(p.xz) - .6, p.y); return length(q * vec2(1., 1.12)) - r; }
vec3 place(int i) { return i == 0 ? vec3(-.72, .34, .25) : i == 1 ? vec3(.74, .34, .42) : i == 2 ? vec3(.05, .34, -.98) : i == 3 ? vec3(.02, .98, .02) : vec3(1.62, .34, -.75); }
void things(vec3 p) { put(p.y, 1.);
  for (int i = 0; i < 5; i++) { float f = float(i); vec3 q = p - place(i); if (length(q) > 1.6) { put(length(q) - 1.2, 2.); continue; } if (i == 3) q.xy *= rot(.16); q.xz *= rot(f * 2.); put(ring(q, .33), 2.);
    float a = atan(q.z, q.x), drip = .02 + .075 * sin(a * 5. + f * 3.) + .04 * sin(a * 11. + f); put(max(ring(q, .362), -(q.y + drip - .02)) * .85, 10. + f);
    vec2 g = vec2(a * 5.2, (length(q.xz) - .6) * 8.5); vec2 c = floor(g), h = fract(g) - .5; float turn0 = hash(c + f * 7.) * 6.28; h *= rot(turn0); vec3 s = vec3(h.x * .12, (ring(q, .362)) , h.y * .12); if (q.y > .12 && i != 2) put(max(length(vec3(max(abs(s.x) - .034, 0.), s.yz)) - .017, -1.) * .6, 20. + floor(hash(c + f) * 4.)); } }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(vec3(.96, .60, .56), .5, 0., .2, vec3(0)); if (id < 2.5) return Skin(mix(vec3(.78, .42, .16), vec3(.92, .64, .34), fbm(p.xz * 6. + p.y * 5., 4)), .55, 0., .35, vec3(0));
  if (id > 19.5) return Skin(id < 20.5 ? vec3(1., .86, .25) : id < 21.5 ? vec3(.25, .72, .95) : id < 22.5 ? vec3(1., 1., .98) : vec3(.95, .25, .42), .3, 0., .2, vec3(0));
  return Skin(id < 10.5 ? vec3(.98, .42, .58) : id < 11.5 ? vec3(.30, .13, .07) : id < 12.5 ? vec3(.97, .93, .86) : id < 13.5 ? vec3(.55, .80, .78) : vec3(.98, .72, .30), .12, 0., .35, vec3(0)); }
`, { ...soft, eye: 'vec3(.4, 4.6, -5.2)', look: 'vec3(.22, .42, -.12)', zoom: '2.7' }),

  macarons: solid(plain('vec3(.62, .80, .78)'), `
void one(vec3 p, float id) { float r = length(p.xz); float shell = length(vec3(max(r - .42, 0.), max(abs(p.y) - .17, 0.), 0.)) - .1; shell = smax(shell, .085 - abs(p.y), .02); float foot = length(vec2(r - .47 - .018 * noise(vec2(atan(p.z, p.x) * 14., p.y * 20.)), abs(p.y) - .1)) - .052; put(min(shell, foot), id); put(length(vec2(max(r - .44, 0.), p.y)) - .07, id + .5); }
void things(vec3 p) { put(p.y, 1.); put(max(length(p.xz) - 1.55, abs(p.y - .04) - .04), 2.); put(max(length(p.xz) - .2, abs(p.y - .1) - .1), 2.);
  for (int i = 0; i < 8; i++) { float f = float(i); vec3 c = i < 4 ? vec3(.07 * sin(f * 4.), .35 + f * .545, .07 * cos(f * 5.)) : i == 4 ? vec3(-1.02, .35, -.25) : i == 5 ? vec3(.98, .35, -.5) : i == 6 ? vec3(1.05, .89, -.42) : vec3(-.62, .52, -1.18); vec3 q = p - c; if (length(q) > .95) { put(length(q) - .7, 10.); continue; } q.xy *= rot((hash(f + 2.) - .5) * .12); if (i == 7) q.yz *= rot(1.18); one(q, 10. + mod(f * 1. + (i == 6 ? 1. : 0.), 6.)); } }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(vec3(.58, .78, .76), .5, 0., .1, vec3(0)); if (id < 2.5) return Skin(vec3(.94, .90, .84), .12, 0., .2, vec3(0)); float k = floor(id) - 10.;
  if (fract(id) > .25) return Skin(k < 1.5 ? vec3(.93, .88, .78) : k < 3.5 ? vec3(.45, .2, .14) : vec3(.96, .92, .86), .35, 0., .3, vec3(0));
  vec3 c = k < .5 ? vec3(.70, .80, .42) : k < 1.5 ? vec3(.96, .56, .62) : k < 2.5 ? vec3(.97, .74, .26) : k < 3.5 ? vec3(.66, .52, .80) : k < 4.5 ? vec3(.55, .30, .18) : vec3(.97, .60, .40); return Skin(c * (.95 + .08 * fbm(p.xz * 40. + p.y * 30., 2)), .38, 0., .35, vec3(0)); }
`, { ...soft, eye: 'vec3(-.5, 2.5, -6.4)', look: 'vec3(0., 1.08, 0.)', zoom: '2.75' }),

  'ice-cream': solid(plain('vec3(1.0, .80, .42)'), `
float scoop(vec3 p, float r, float s) { float d = length(p) - r; d -= .035 * fbm(p.xy * 7. + s, 3) + .03 * fbm(p.zy * 7. + s * 3., 3); float a = atan(p.z, p.x); return smin(d, length(vec2(length(p.xz) - r * .9, p.y + r * .52 + .05 * sin(a * 7. + s))) - .1, .08) * .8; }
void things(vec3 p) { put(5.5 - p.z, 1.); vec3 q = p; q.xy *= rot(-.09); float r = .56 * clamp((q.y + 2.2) / 2.2, 0., 1.); float cone = max((length(q.xz) - r) * .9, abs(q.y + 1.1) - 1.1); vec2 g = vec2(atan(q.z, q.x) * 2.2, q.y * 3.6); float w = max(abs(fract(g.x + g.y) - .5), abs(fract(g.x - g.y) - .5)); put(cone - .022 * smoothstep(.36, .5, w), 2.); put(length(vec2(length(q.xz) - .56, q.y + .02)) - .055, 2.);
  put(scoop(q - vec3(-.02, .32, 0), .58, 1.), 3.); put(scoop(q - vec3(.03, 1.06, .0), .54, 5.), 4.); put(scoop(q - vec3(-.03, 1.74, 0), .48, 9.), 5.); put(length(q - vec3(.05, 2.27, -.08)) - .15, 6.); put(segment(q, vec3(.06, 2.38, -.08), vec3(.22, 2.72, -.05), .016), 7.);
  vec3 w0 = q - vec3(.42, 2.05, .12); w0.xy *= rot(.45); put(box(w0 - vec3(0, .1, 0), vec3(.1, .48, .1), .03), 2.); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(vec3(1., .78, .40), .8, 0., .1, vec3(0)); if (id < 2.5) return Skin(vec3(.83, .52, .22), .55, 0., .35, vec3(0)); if (id < 3.5) return Skin(mix(vec3(.44, .22, .12), vec3(.56, .30, .17), fbm(p.xy * 8., 3)), .4, 0., .4, vec3(0)); if (id < 4.5) { float s = smoothstep(.68, .74, fbm(p.xy * 9. + p.z * 5., 3)); return Skin(mix(vec3(.99, .93, .80), vec3(.25, .14, .1), s * .6), .4, 0., .45, vec3(0)); } if (id < 5.5) return Skin(mix(vec3(.98, .46, .55), vec3(.86, .20, .34), smoothstep(.55, .68, fbm(p.xy * 7., 3))), .4, 0., .45, vec3(0));
  return Skin(id < 6.5 ? vec3(.72, .03, .07) : vec3(.26, .38, .10), .1, 0., .3, vec3(0)); }
`, { ...soft, eye: 'vec3(0., .6, -8.4)', look: 'vec3(0., .28, 0.)', zoom: '2.75', sun: 'vec3(-.75, .8, -.8)' }),

  sushi: solid(`vec3 backdrop(vec3 d) { return vec3(.055, .065, .075) * (1. + 2. * smoothstep(-.2, .8, d.y)); }`, `
void roll(vec3 p, float f) { float r = length(p.xz); float body = max(r - .42, abs(p.y) - .3) - .02; put(body, 10. + f); float top = max(r - .36, abs(p.y - .31) - .02); put(top - .012 * noise(p.xz * 34.), 20. + f); }
void things(vec3 p) { put(p.y, 1.); put(box(p - vec3(0, .1, .05), vec3(3.15, .09, 1.12), .04), 2.);
  for (int i = 0; i < 5; i++) { float f = float(i); vec3 q = p - vec3(-2.45 + f * 1.0, .53, .42); if (length(q) < 1.) roll(q, f); else put(length(q) - .75, 10.); }
  for (int i = 0; i < 3; i++) { float f = float(i); vec3 q = p - vec3(-2.2 + f * 1.32, .36, -.58); q.xz *= rot(.1); if (length(q) > 1.2) { put(length(q) - .95, 30.); continue; } put(box(q, vec3(.5, .17, .22), .15) - .012 * noise(q.xz * 30. + q.y * 20.), 30.); float top = box(q - vec3(0, .235 - q.x * q.x * .35, 0), vec3(.62, .075, .27), .07); put(top * .8, 31. + f); }
  vec3 w = p - vec3(2.35, .3, -.45); put(length(w / vec3(1, .7, 1)) * .7 - .2 - .02 * fbm(w.xz * 9., 3), 40.); for (int i = 0; i < 4; i++) { float f = float(i); vec3 g = p - vec3(2.25 + f * .13, .3 + .03 * f, .35 + .05 * sin(f * 3.)); g.xy *= rot(.5); put(max(length(g.xz) - .24, abs(g.y) - .016), 41.); }
  vec3 c = p - vec3(0, .3, -1.55); c.xz *= rot(.03); put(segment(c, vec3(-2.9, -.25, 0), vec3(2.6, -.25, .06), .045), 42.); put(segment(c, vec3(-2.9, -.25, -.2), vec3(2.6, -.25, -.1), .045), 42.); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(vec3(.035, .04, .05), .18, 0., 0., vec3(0)); if (id < 2.5) return Skin(vec3(.10, .105, .115) * (.8 + .4 * fbm(p.xz * vec2(2., 14.), 4)), .45, 0., 0., vec3(0));
  if (id < 15.) return Skin(vec3(.025, .05, .03) * (.7 + .7 * noise(vec2(atan(p.z, p.x) * 20., p.y * 30.))), .4, 0., .1, vec3(0));
  if (id < 26.) { float f = id - 20.; vec2 q = p.xz - vec2(-2.45 + f, .42); float r = length(q), a = atan(q.y, q.x); vec3 rice = vec3(.94, .93, .88) * (.88 + .14 * noise(p.xz * 60.)); vec3 fill = sin(a * 1.5 + f) > .1 ? vec3(.98, .42, .22) : vec3(.50, .72, .25); return Skin(mix(fill, rice, smoothstep(.15, .17, r)), .4, 0., .3, vec3(0)); }
  if (id < 30.5) return Skin(vec3(.94, .93, .88) * (.88 + .14 * noise(p.xz * 50. + p.y * 40.)), .45, 0., .3, vec3(0));
  if (id < 33.5) { float f = id - 31.; vec3 fish = f < .5 ? vec3(.98, .40, .20) : f < 1.5 ? vec3(.78, .10, .12) : vec3(.99, .56, .34); float line0 = smoothstep(.72, .98, sin((p.x * 1.3 + p.z * 1.6) * 22. + fbm(p.xz * 4., 2) * 5.)); return Skin(mix(fish, vec3(1., .84, .74), line0 * (f == 1. ? .12 : .65)), .16, 0., .45, vec3(0)); }
  if (id < 40.5) return Skin(vec3(.45, .66, .22), .5, 0., .3, vec3(0)); if (id < 41.5) return Skin(vec3(.98, .74, .64), .25, 0., .5, vec3(0)); return Skin(vec3(.34, .10, .06), .18, 0., 0., vec3(0)); }
`, { ...soft, eye: 'vec3(-1.4, 3.6, -6.)', look: 'vec3(-.05, .1, -.3)', zoom: '2.6', sun: 'vec3(-.8, .9, .25)', high: 'vec3(.46, .50, .58)', exposure: '1.25', depth: 1.6 }),

  dates: solid(`${cafe}${wood(0.7)}`, `
void things(vec3 p) { put(p.y, 1.);
  vec3 t = p - vec3(.1, .05, .1); put(max(length(t.xz) - 2.05, abs(t.y) - .035), 2.); put(length(vec2(length(t.xz) - 2.03, t.y - .05)) - .05, 2.);
  vec3 q = p - vec3(.72, .1, .75); float r = length(q.xz), y = q.y; float w = y < .75 ? .62 - .55 * pow(abs(y - .38), 1.7) : y < 1.35 ? mix(.46, .26, smoothstep(.7, 1.2, y)) : .26 + .14 * smoothstep(1.35, 1.62, y); put(max((r - w) * .7, abs(y - .81) - .81), 3.);
  put(max((r - .40 * sqrt(max(1. - pow(max(y - 1.62, 0.) / .34, 1.4), 0.))) * .6, abs(y - 1.8) - .2), 3.); put(segment(q, vec3(0, 1.9, 0), vec3(0, 2.16, 0), .045), 3.); put(length(q - vec3(0, 2.2, 0)) - .07, 3.);
  vec3 b = q; put(max(min(segment(b, vec3(-.3, 1.15, 0), vec3(-.78, 1.52, 0), .085 - .03 * smoothstep(-.3, -.8, b.x)), segment(b, vec3(-.78, 1.52, 0), vec3(-1.02, 1.46, 0), .05)), -1.), 3.);
  vec2 h = vec2(length((b.xy - vec2(.52, .98)) / vec2(1., 1.5)) - .36, b.z); if (b.x > .3) put(length(h) - .05, 3.);
  for (int i = 0; i < 3; i++) { float f = float(i); vec3 c = p - (i == 0 ? vec3(-1.15, .1, .55) : i == 1 ? vec3(-.42, .1, -1.28) : vec3(-1.32, .1, -.62)); float cr = .17 + .13 * smoothstep(0., .42, c.y); put(max(abs(length(c.xz) - cr) - .014, abs(c.y - .21) - .21) * .8, 4.); put(max(length(c.xz) - cr, abs(c.y - .14) - .12), 5.); }
  vec3 d = p - vec3(.72, .1, -.82); float bowl = abs(length(d - vec3(0, .62, 0)) - .68) - .022; put(max(bowl, d.y - .36), 4.);
  for (int i = 0; i < 17; i++) { float f = float(i), a = f * 2.4, m = .085 * sqrt(f) * 1.42; vec3 s = d - vec3(cos(a) * m, .40 - m * .34 + .09 * hash(f), sin(a) * m); s.xz *= rot(f * 1.7); s.xy *= rot((hash(f + 3.) - .5) * .6); put(ellipsoid(s, vec3(.215, .105, .11)) - .016 * fbm(vec2(atan(s.z, s.y) * 3.2 + f, s.x * 5.), 3), 6. + floor(hash(f) * 2.)); } }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(wood(p), .45, 0., 0., vec3(0)); if (id < 3.5) { vec3 q = p - vec3(.72, .1, .75); float e = id > 2.5 ? smoothstep(.25, .75, abs(sin(atan(q.z, q.x) * 9.)) * abs(sin(q.y * 17.))) * step(.12, q.y) * step(q.y, .72) : 0.; return Skin(mix(vec3(.97, .72, .30), vec3(.70, .42, .13), e * .8), .2 + e * .15, 1., 0., vec3(0)); }
  if (id < 4.5) { float band = smoothstep(.02, .0, abs(mod(p.y - .1, .4) - .3) - .018); return Skin(mix(vec3(.96, .94, .90), vec3(.84, .58, .18), band), .1, 0., .2, vec3(0)); } if (id < 5.5) return Skin(vec3(.66, .44, .14), .04, 0., .3, vec3(0)); return Skin(id < 6.5 ? vec3(.36, .20, .13) : vec3(.50, .30, .17), .24, 0., .25, vec3(0)); }
`, { ...soft, eye: 'vec3(-1.1, 3.7, -5.6)', look: 'vec3(.06, .58, 0.)', zoom: '2.5', sun: 'vec3(.85, 1., .1)', rays: 'vec3(2.9, 2.1, 1.35)', high: 'vec3(.34, .30, .30)', fog: 0 }),

  luqaimat: solid(`vec3 backdrop(vec3 d) { return vec3(.10, .19, .22) * (.7 + .5 * smoothstep(-.4, .7, d.y)); }`, `
vec3 ball(int i) { float f = float(i); if (i < 9) { float a = f * .698 + .2; return vec3(cos(a) * .98, .42, sin(a) * .98); } if (i < 15) { float a = f * 1.047; return vec3(cos(a) * .58, .72, sin(a) * .58); } if (i < 18) { float a = f * 2.094 + .5; return vec3(cos(a) * .33, 1.13, sin(a) * .33); } return vec3(.02, 1.52, .0); }
void things(vec3 p) { put(p.y, 1.); float bowl = abs(length((p - vec3(0, 1.15, 0)) / vec3(1, .82, 1)) - 1.5) - .035; put(max(bowl * .8, p.y - .46), 2.); put(length(vec2(length(p.xz) - 1.28, p.y - .46)) - .045, 2.); put(max(length(p.xz) - .62, abs(p.y - .05) - .05), 2.);
  float heap = 1e3, syrup = 1e3; for (int i = 0; i < 19; i++) { vec3 q = p - ball(i); float d = length(q) - .335; d -= .02 * fbm(q.xy * 5. + float(i), 2); heap = min(heap, d); }
  put(heap * .9, 3.); float flow = fbm(vec2(atan(p.z, p.x) * 2.6, p.y * .5), 4); put((heap - .028 + .07 * smoothstep(.42, .56, flow + (1.2 - p.y) * .12)) * .7, 4.);
  for (int i = 0; i < 4; i++) { float f = float(i); vec3 s = p - vec3(1.75 + .25 * sin(f * 2.), .07, -.75 + f * .33); s.xz *= rot(f * 2.1); put(ellipsoid(s, vec3(.21, .1, .105)), 5.); } }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(vec3(.20, .40, .44) * (.94 + .08 * fbm(p.xz * 3., 4)), .6, 0., 0., vec3(0)); if (id < 2.5) { float a = atan(p.z, p.x); float pattern = smoothstep(.55, .62, abs(sin(a * 8. + p.y * 14.)) * abs(sin(a * 8. - p.y * 14.))); return Skin(mix(vec3(.95, .93, .88), vec3(.12, .34, .62), pattern * step(.1, p.y) * step(p.y, .42)), .1, 0., .15, vec3(0)); }
  vec2 g = vec2(atan(p.z, p.x) * 9., p.y * 8.) * 1.6; vec2 c = floor(g), f = fract(g) - .5; f *= rot(hash(c) * 6.28); float seed0 = step(length(f * vec2(1., 2.1)) , .24) * step(.45, hash(c + 5.)) * step(.5, p.y);
  if (id < 3.5) return Skin(mix(mix(vec3(.80, .43, .12), vec3(.93, .62, .24), fbm(p.xy * 6., 3)), vec3(.98, .93, .78), seed0), .4, 0., .35, vec3(0)); if (id < 4.5) return Skin(mix(vec3(.52, .29, .13), vec3(.98, .93, .78), seed0), mix(.05, .4, seed0), 0., .4, vec3(0)); return Skin(vec3(.40, .16, .07), .2, 0., .4, vec3(0)); }
`, { ...soft, eye: 'vec3(.9, 3.3, -5.0)', look: 'vec3(.12, .72, 0.)', zoom: '2.9' }),

  hummus: solid(`vec3 backdrop(vec3 d) { return vec3(.28, .12, .07); }${wood(0.6)}`, `
float swirl(vec3 p) { float r = length(p.xz), a = atan(p.z, p.x); return .22 + .06 * cos(r * 13. - a) * smoothstep(1.32, .9, r) * smoothstep(.0, .25, r) + .05 * r * r; }
void things(vec3 p) { put(p.y, 1.); float r = length(p.xz); put(max(abs(r - 1.42 - .1 * p.y) - .04, abs(p.y - .2) - .2) * .8, 2.); put(max(r - 1.42, abs(p.y - .05) - .05), 2.); put(max((p.y - swirl(p)) * .6, r - 1.41), 3.);
  for (int i = 0; i < 13; i++) { float f = float(i), a = f * 2.4, m = .09 * sqrt(f + .6) * 1.2; vec3 q = p - vec3(cos(a) * m - .05, .25 + .07 * hash(f), sin(a) * m); put(length(q) - .092 - .01 * sin(q.x * 30.), 4.); }
  for (int i = 0; i < 4; i++) { float f = float(i); vec3 q = p - vec3(-2.05 + .55 * mod(f, 2.), .07 + .12 * f, 1.45 - f * .16); q.xz *= rot(.5 + f * .9); q.xy *= rot(.08); float bread = max(length(q.xz) - .98 + .02 * fbm(q.xz * 4., 2), abs(q.y - .03 * fbm(q.xz * 3., 3)) - .05); if (mod(f, 2.) > .5) bread = max(bread, q.x); put(bread * .8, 5.); }
  for (int i = 0; i < 6; i++) { float f = float(i); vec3 q = p - vec3(1.85 + .22 * cos(f * 2.), .13, -1.25 + f * .2); put(ellipsoid(q, vec3(.17, .13, .13)), 6.); }
  vec3 l = p - vec3(1.95, .26, 1.2); l.xy *= rot(.95); put(max(length(l) - .42, l.y), 7.); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) return Skin(wood(p) * 1.1, .5, 0., 0., vec3(0)); if (id < 2.5) return Skin(vec3(.20, .42, .46), .15, 0., .1, vec3(0)); float r = length(p.xz), a = atan(p.z, p.x);
  if (id < 3.5) { float groove = smoothstep(.2, -.75, cos(r * 13. - a)) * smoothstep(1.3, 1., r) * smoothstep(.1, .3, r); float red = smoothstep(.54, .72, fbm(p.xz * 8., 5)) * smoothstep(1.25, .5, r); float green = step(.83, hash(floor(p.xz * 19.))) * step(length(fract(p.xz * 19.) - .5), .36) * smoothstep(1.3, .9, r); vec3 c = mix(vec3(.93, .81, .60), vec3(.90, .68, .16), groove * .9); c = mix(c, vec3(.74, .20, .06), red * .75); return Skin(mix(c, vec3(.24, .46, .12), green * .9), mix(.6, .06, groove), 0., .3, vec3(0)); }
  if (id < 4.5) return Skin(vec3(.93, .76, .46), .4, 0., .4, vec3(0)); if (id < 5.5) return Skin(mix(vec3(.95, .85, .66), vec3(.62, .34, .14), smoothstep(.52, .72, fbm(p.xz * 5. + p.y * 9., 5))), .7, 0., .3, vec3(0)); if (id < 6.5) return Skin(vec3(.24, .16, .22), .1, 0., .2, vec3(0));
  vec3 l = p - vec3(1.95, .26, 1.2); l.xy *= rot(.95); float q = length(l.xz), s = abs(fract(atan(l.z, l.x) / 6.283 * 9.) - .5); return Skin(l.y > -.02 ? (q > .36 ? vec3(.99, .95, .78) : mix(vec3(.99, .96, .80), vec3(.98, .84, .25), smoothstep(.46, .38, s) * smoothstep(.05, .1, q))) : vec3(.98, .80, .14), .25, 0., .4, vec3(0)); }
`, { ...soft, eye: 'vec3(.15, 6.6, -2.6)', look: 'vec3(-.02, 0., .04)', zoom: '3.05', sun: 'vec3(-.9, 1., .5)', rays: 'vec3(2.7, 2.2, 1.6)', fog: 0 }),

  latte: solid(`vec3 backdrop(vec3 d) { return vec3(.32, .26, .22); }`, `
void things(vec3 p) { put(p.y - .004 * fbm(p.xz * 3., 3), 1.); float r = length(p.xz); put(max(r - 1.78, abs(p.y - .05 - .05 * smoothstep(.8, 1.7, r)) - .03), 2.); float w = .62 + .52 * smoothstep(0., .78, p.y); put(max(abs(r - w) - .035, abs(p.y - .46) - .42) * .8, 2.); put(max(r - w, abs(p.y - .42) - .34), 3.);
  vec2 h = vec2(length(p.xy * mat2(1, 0, 0, 1) - vec2(-1.42, .48)) - .25, p.z); put(length(h) - .065, 2.); vec3 s = p - vec3(1.05, .19, -1.15); s.xz *= rot(-.55); put(segment(s, vec3(-.9, 0, 0), vec3(.5, .02, 0), .035), 4.); put(ellipsoid(s - vec3(.72, .02, 0), vec3(.26, .05, .16)), 4.);
  vec3 b = p - vec3(-1.2, .17, -1.05); b.xz *= rot(.6); put(box(b, vec3(.36, .07, .14), .03) - .004 * sin(b.x * 50.), 5.); for (int i = 0; i < 7; i++) { float f = float(i); vec3 c = p - vec3(1.75 + .38 * sin(f * 2.3), .06, 1.35 + .36 * cos(f * 1.7)); c.xz *= rot(f); put(max(ellipsoid(c, vec3(.15, .085, .105)), -(abs(c.z) - .012) + .0) , 6.); } }
float leaf(vec2 p) { p.y += .08; float d = 1.; for (int i = 0; i < 5; i++) { float f = float(i); vec2 q = p - vec2(0., -.46 + f * .235); float w = .50 - .075 * f; q.x = abs(q.x); float ring = abs(length(vec2(q.x, q.y - q.x * .62) / vec2(w, .2)) - 1.) * .2 - .055; d = min(d, max(ring, -q.y - .14)); } vec2 h = p - vec2(0., .52); h.x = abs(h.x); d = min(d, length(h - vec2(.075, .04)) - .1); return min(d, segment(p, vec2(0., -.62), vec2(0., .5)) - .016); }
Skin skin(vec3 p, float id, inout vec3 n) { if (id < 1.5) { float v = fbm(p.xz * 1.2 + fbm(p.xz * 2., 4) * 2., 6); return Skin(mix(vec3(.90, .88, .86), vec3(.62, .60, .60), smoothstep(.06, .0, abs(v - .5)) * .6), .16, 0., 0., vec3(0)); } if (id < 2.5) return Skin(vec3(.24, .40, .42), .12, 0., .1, vec3(0));
  if (id < 3.5) { vec2 q = p.xz * rot(.5) * 1.02; q += (fbm(q * 5., 3) - .5) * .035; float m = smoothstep(.025, -.02, leaf(q)); float rim = smoothstep(.75, 1.08, length(p.xz)); vec3 crema = mix(vec3(.66, .35, .14), vec3(.46, .20, .07), rim * .7 + .3 * fbm(p.xz * 9., 4)); return Skin(mix(crema, vec3(.97, .91, .80), m), .2, 0., .3, vec3(0)); }
  if (id < 4.5) return Skin(vec3(.95, .80, .58), .14, 1., 0., vec3(0)); return Skin(id < 5.5 ? vec3(.80, .52, .26) : vec3(.30, .15, .08), .4, 0., .2, vec3(0)); }
`, { ...soft, eye: 'vec3(0., 6.8, -2.3)', look: 'vec3(0., .1, .02)', zoom: '3.3', sun: 'vec3(-1., .95, .4)', rays: 'vec3(2.6, 2.2, 1.75)', fog: 0, exposure: '.74' }),
};
