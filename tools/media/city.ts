/** A skyline over water: rows of towers, the nearest the darkest, with their lights in the water. */
const skyline = (setting: string, extra = 'vec3 extra(vec2 p, vec3 c) { return c; }') => `
${setting}
vec3 sky(vec2 p) {
  float h = clamp(p.y, 0., 1.6);
  vec3 c = mix(low, middle, smoothstep(0., .42, h)); c = mix(c, high, smoothstep(.25, 1.35, h));
  float cloud = fbm(vec2(p.x * 1.1 + time * .01, p.y * 4.6) + 8., 6), edge = fbm(vec2(p.x * 1.1 + .09 + time * .01, p.y * 4.6 - .22) + 8., 6);
  c = mix(c, mix(c * .72, low * 1.25, clamp((cloud - edge) * 7. + .5, 0., 1.)), smoothstep(.44, .72, cloud) * clouds * smoothstep(.03, .3, h));
  c += sunlight * (exp(-length(p - sun) * 3.2) * .8 + exp(-length(p - sun) * 11.) * 1.1);
  return c;
}
/** How wide a tower is at a height, from its middle. */
float profile(float kind, float y, float w, float h) {
  float k = y / h; if (k > 1. || y < 0.) return -1.;
  if (kind < .34) return w;
  if (kind < .48) return k > .8 ? w * .62 : w;
  if (kind < .60) return w * (k > .72 ? 1. - (k - .72) * 2.6 : 1.);
  if (kind < .72) return w * sqrt(max(1. - pow(k, 7.), 0.));
  if (kind < .84) return k > .9 ? w * .09 : w * (1. - .18 * k);
  return w * (k > .94 ? .07 : k > .78 ? .5 : k > .55 ? .76 : 1.);
}
void tower(vec2 p, float mid, float w, float h, float kind, float id, float depth, inout vec3 c) {
  float half0 = profile(kind, p.y, w, h), x = p.x - mid; if (abs(x) > half0) return;
  float face = x / w, turned = smoothstep(-.02, .02, face - (hash(id) - .5) * .5);
  vec3 wall = mix(stone, glass, step(.45, hash(id + 4.))) * mix(.95, .5, turned);
  wall = mix(wall, sky(vec2(p.x + .3 * face, .3 + p.y * .5)), .32 * step(.45, hash(id + 4.)));
  vec2 g = vec2(x / windows.x, p.y / windows.y), cell = floor(g), f = fract(g);
  float room = hash(cell + id * 7.3), floorOn = hash(cell.y * 3.1 + id * 5.7), style = hash(id + 8.);
  float pane = style < .35 ? smoothstep(.08, .2, f.y) * smoothstep(.95, .8, f.y) : style < .7 ? smoothstep(.1, .22, f.x) * smoothstep(.95, .8, f.x) * smoothstep(.12, .25, f.y) * smoothstep(.92, .78, f.y) : smoothstep(.15, .3, f.x) * smoothstep(.9, .75, f.x);
  vec3 tint = mix(vec3(1., .62, .28), mix(vec3(1., .88, .66), vec3(.62, .82, 1.), step(.8, hash(cell + id))), hash(cell + id + 2.));
  float on = smoothstep(1. - lit, 1. - lit + .12, room * .8 + floorOn * .2);
  wall *= mix(1., .74, pane * .7);
  wall += tint * tint * on * pane * lamps * (.12 + 1.5 * pow(hash(cell + id * 3.), 2.2)) * mix(1., .6, turned);
  wall += sunlight * .3 * smoothstep(.82, 1., abs(face) / max(half0 / w, .05)) * step(0., face * sign(sun.x - mid)) * daylight;
  if (hash(id + 12.) > .62 && p.y > h * .97) wall += mix(vec3(1., .3, .4), vec3(.2, .7, 1.), step(.5, hash(id + 14.))) * lamps * .8;
  vec3 air = mix(low, middle, .3) * hazeLight;
  c = mix(wall, air, 1. - exp(-depth * haze - max(0., .22 - p.y) * haze * 1.6));
}
${extra}
vec3 above(vec2 p) {
  vec3 c = sky(p);
  for (int row = 0; row < 4; row++) {
    float r = float(row), depth = 3.2 - r, wide = .088 + r * .034; vec2 q = vec2(p.x + r * 3.7 + shift, p.y);
    float i0 = floor(q.x / wide);
    for (int k = -1; k <= 1; k++) { float i = i0 + float(k), id = i * 1.31 + r * 71.; float tall = (.16 + .42 * pow(hash(id), 1.7)) * (1.05 - .17 * r) * (.45 + .75 * fbm(vec2(i * wide * 1.1 + r * 2., r), 2)) * size0;
      tower(q, (i + .5 + (hash(id + 1.) - .5) * .36) * wide, wide * (.26 + .2 * hash(id + 2.)), tall * 1.35, hash(id + 3.), id, depth, c); }
    if (row == 1 && spire > 0.) { // The tall one, narrower at every terrace.
      float y = p.y / spire, w = .072 * (y < .16 ? 1. : y < .3 ? .84 : y < .44 ? .68 : y < .57 ? .53 : y < .69 ? .38 : y < .79 ? .25 : y < .87 ? .12 : y < .93 ? .05 : .018) * spire;
      float x = p.x - spireAt; if (y < 1. && abs(x) < w) { vec2 g = vec2(x / .0058, p.y / .0096); float pane = step(.25, fract(g.x)) * step(.3, fract(g.y));
        vec3 wall = mix(glass * 1.1, sky(vec2(p.x, .55)), .45) * mix(1.15, .55, smoothstep(-.35, .5, x / w)); wall += vec3(1., .82, .58) * pane * step(1. - lit * .9, hash(floor(g))) * lamps * (.15 + .8 * hash(floor(g) + 5.)) + vec3(1., .9, .8) * lamps * .28 * smoothstep(.7, 1., abs(x) / w);
        c = mix(wall, mix(low, middle, .4) * hazeLight, 1. - exp(-1.1 * haze)); }
    }
  }
  return extra(p, c);
}
vec3 scene(vec2 at) {
  vec2 p = vec2(at.x * zoom, (at.y + 1.) * zoom - shore);
  vec3 c;
  if (p.y > 0.) c = above(p);
  else {
    float near = -p.y / shore, far = 1. / (near + .045), w = 0.;
    vec2 s = vec2(p.x * far * 2.2, far * 9.);
    float wave = (fbm(s * vec2(1., 1.) + vec2(0., time * 1.1), 5) - .47) * .55 + (fbm(s * vec2(3., 3.1) + time * .8, 3) - .45) * .2;
    vec2 m = vec2(p.x + wave * .09 * near, -p.y * 1.05 + wave * (.06 + .5 * near)); vec3 r = vec3(0.);
    for (int i = 0; i < 6; i++) r += above(vec2(m.x, max(m.y + (float(i) - 2.5) * .05 * (.15 + near), .002)));
    r /= 6.; c = mix(water, r * .9, mix(.94, .42, pow(near, .7)) * mirror + .02) + max(wave, 0.) * low * .25 * (1. - near);
    c = mix(c, mix(low, middle, .3) * hazeLight, .35 * exp(-near * 26.) * haze);
  }
  return film(c * exposure);
}`;

/**
 * These constants are pasted at the head of the shader, and sky, tower and scene read them by
 * name, so a setting must declare the whole set. Colours may pass 1 because scene multiplies by
 * exposure before film: low's red of 1.35 becomes about 1.11 here. The haze of .22 hides about
 * half of the farthest row, 1 - exp(-3.2 * .22) = .51, but only 4% of the nearest, whose depth is
 * .2; below .22 in height it thickens further.
 */
const dusk = `const vec3 low = vec3(1.35, .50, .20), middle = vec3(.62, .25, .34), high = vec3(.06, .075, .24), sunlight = vec3(1.5, .62, .22), stone = vec3(.16, .10, .12), glass = vec3(.075, .085, .15), water = vec3(.045, .05, .10);
  const vec2 sun = vec2(-.55, .04), windows = vec2(.0076, .0118); const float clouds = .85, lit = .34, lamps = 1., haze = .22, hazeLight = .75, daylight = 1., exposure = .82, mirror = 1.;`;
/**
 * The windows carry this setting. A pane starts to glow where its mixed room and floor hash passes
 * 1 - lit, here .54, and is at full strength .12 later, so a larger lit wakes more rooms, while
 * lamps scales how bright they are. A daylight of 0 removes the sunlit rim from the towers. Thin
 * haze of .10 leaves the farthest row about 73% of its own colour above the low mist.
 */
const night = `const vec3 low = vec3(.20, .10, .13), middle = vec3(.030, .042, .11), high = vec3(.004, .009, .035), sunlight = vec3(.14, .07, .05), stone = vec3(.035, .035, .055), glass = vec3(.02, .028, .055), water = vec3(.006, .012, .03);
  const vec2 sun = vec2(.3, .0), windows = vec2(.0068, .0108); const float clouds = .3, lit = .46, lamps = 1.25, haze = .10, hazeLight = 1., daylight = 0., exposure = 1.05, mirror = 1.;`;
/**
 * Two values keep the windows dark: lit at 0 puts the threshold at 1, which the smoothstep has to
 * exceed, and lamps at 0 also switches off the roof signs and the lights of the tall tower. Mirror
 * lowers the share of reflection, so the turquoise of water shows through: at the horizon .94 *
 * .42 + .02 gives .41, where a mirror of 1 would give .96, and in the foreground it falls to about
 * .20.
 */
const noon = `const vec3 low = vec3(.66, .80, .90), middle = vec3(.30, .52, .82), high = vec3(.09, .24, .60), sunlight = vec3(.5, .46, .38), stone = vec3(.78, .73, .66), glass = vec3(.17, .32, .46), water = vec3(.02, .34, .42);
  const vec2 sun = vec2(-1.9, 1.5), windows = vec2(.010, .015); const float clouds = .95, lit = .0, lamps = 0., haze = .20, hazeLight = 1., daylight = .6, exposure = .92, mirror = .42;`;
/**
 * Low light and strong daylight give the towers a bright rim, at most sunlight * .3 * daylight, or
 * .58 in red against .45 at dusk. The low exposure of .74 pays for that: the horizon's red of 1.35
 * comes down to about 1. With lit at .12 the glow begins only at a hash of .88, so few rooms are
 * awake. Haze of .30 covers 62% of the farthest row.
 */
const morning = `const vec3 low = vec3(1.35, .66, .40), middle = vec3(.95, .50, .48), high = vec3(.24, .28, .58), sunlight = vec3(1.6, .85, .42), stone = vec3(.36, .27, .29), glass = vec3(.20, .24, .34), water = vec3(.1);
  const vec2 sun = vec2(.62, .72), windows = vec2(.0105, .0155); const float clouds = .3, lit = .12, lamps = .8, haze = .30, hazeLight = .95, daylight = 1.2, exposure = .74, mirror = 1.;`;

/**
 * Each number is printed with toFixed, so a whole 1 reaches the shader as the float 1.00 and not
 * as an int; finer steps than .01 are lost. A larger zoom fits more city into the picture. The
 * waterline lies at shore / zoom - 1 in picture height, so .62 and 1.05 put it at -.41. Keep shore
 * above 0 after rounding, as the water divides by it. The shift picks another stretch of towers
 * without moving the tall one, which a spire of 0 leaves out.
 */
const frame = (zoom: number, shore: number, shift: number, size: number, spire = 0, spireAt = 0) =>
  `const float zoom = ${zoom.toFixed(2)}, shore = ${shore.toFixed(2)}, shift = ${shift.toFixed(2)}, size0 = ${size.toFixed(2)}, spire = ${spire.toFixed(2)}, spireAt = ${spireAt.toFixed(2)};`;

/** A sea of fog that only the tallest towers look out of. */
const fog = `vec3 extra(vec2 p, vec3 c) {
  for (int i = 0; i < 5; i++) { float f = float(i), top = .66 - f * .115 + .11 * (fbm(vec2(p.x * (1.1 + f * .35) + f * 5. + time * .04, f * 3. + time * .02), 5) - .5) * 2.;
    float puff = fbm(vec2(p.x * 3.2 + f * 7., p.y * 6.5 - f) + time * .03, 6), d = smoothstep(0., .13, top - p.y + (puff - .5) * .2);
    float side = fbm(vec2(p.x * 3.2 + f * 7. - .12, p.y * 6.5 - f - .3) + time * .03, 6);
    c = mix(c, mix(vec3(.46, .40, .56), vec3(1.25, .86, .70), clamp(.55 + (puff - side) * 3.4 + (p.y - top) * 1.1, 0., 1.)) * (1. - f * .045), d * .88); }
  return c;
}`;

/** Bursts of light over the towers. */
const bursts = `vec3 extra(vec2 p, vec3 c) {
  for (int i = 0; i < 9; i++) {
    float f = float(i), clock = time * .27 + start + hash(f + 3.), life = fract(clock), turn0 = floor(clock); vec2 at = vec2((hash(f + turn0 * 13.) - .5) * 1.5, sky0 + .5 * hash(f + 9. + turn0)); vec2 q = p - at;
    vec3 tint = .55 + .45 * cos(6.28 * (hash(f + turn0 * 3.) + vec3(0., .33, .67))); tint = mix(tint * tint, vec3(1., .55, .16), step(.55, hash(f + 21. + turn0)));
    float grow = 1. - exp(-life * 5.5), fade = pow(1. - life, 1.3); q.y += life * life * .16; float r = length(q), a = atan(q.y, q.x);
    for (int ring = 0; ring < 3; ring++) { float g = float(ring), n = 30. - g * 7., k = a / (2. * PI) * n + hash(f + g); float id = floor(k); float reach = grow * (.40 - g * .11) * (.82 + .3 * hash(id + f * 31. + g));
      float across = abs(fract(k) - .5) * r * 2. * PI / n, tail = smoothstep(reach * .35, reach, r) * step(r, reach);
      c += tint * exp(-across * across * 60000.) * tail * fade * (.9 + 2.4 * smoothstep(reach * .9, reach, r)) * 1.5; c += mix(tint, vec3(1.), .5) * exp(-(across * across + (r - reach) * (r - reach)) * 26000.) * fade * 5.; }
    c += tint * exp(-r * 5.) * fade * .2;
  }
  return c;
}`;

/** Palms on the shore and a few clouds of noon. */
const shore = `vec3 extra(vec2 p, vec3 c) {
  if (p.y < .055 + .012 * fbm(vec2(p.x * 7., 1.), 3)) c = mix(vec3(.86, .76, .58), vec3(.20, .36, .15), smoothstep(.018, .04, p.y + .008 * noise(vec2(p.x * 60., 2.))));
  for (int i = 0; i < 26; i++) { float f = float(i); vec2 q = p - vec2(-1.95 + f * .155 + .06 * hash(f), .03); float h = .11 + .06 * hash(f + 2.), lean = (hash(f + 4.) - .5) * .05;
    if (abs(q.x) > .11 || q.y > .28 || q.y < 0.) continue;
    if (q.y < h && abs(q.x - lean * q.y / h) < .0042) c = vec3(.30, .21, .14);
    vec2 t = q - vec2(lean, h); float r = length(t), a = atan(t.y, t.x); for (int k = 0; k < 9; k++) { float g = -.45 + float(k) * .5; vec2 e = vec2(cos(g), sin(g) * .75) * .062; vec2 m = t - vec2(0., -.55 * t.x * t.x / .06 * 1.);
      if (segment(m, vec2(0.), e) < .0062 * (1.1 - r / .075)) c = mix(vec3(.07, .19, .07), vec3(.26, .42, .14), smoothstep(-.03, .05, t.y)); } }
  return c;
}`;

/**
 * The setting text stands before all functions and extra stands just before above, so constants
 * that only an extra needs, such as sky0 and start for the bursts, are added to the setting.
 * Because above calls extra, fog, palms and bursts also appear in the water, where above runs six
 * times for a pixel; costly extras count there most. The top of the tall tower is at (spire +
 * shore) / zoom - 1: for the dusk view (1.28 + .62) / 1.05 - 1 = .81, just under the upper edge at
 * 1.
 */
export const city: Record<string, string> = {
  'skyline-dusk': skyline(dusk + frame(1.05, 0.62, 4.3, 0.95, 1.28, 0.16)),
  'skyline-night': skyline(night + frame(0.72, 0.42, 11.2, 0.95, 0.93, -0.38)),
  'skyline-fog': skyline(morning + frame(1, 0.02, 6.4, 1.75, 1.72, -0.3), fog),
  marina: skyline(night.replace('lit = .52', 'lit = .6') + frame(0.92, 0.74, 21.7, 1.3)),
  corniche: skyline(noon + frame(0.75, 0.5, 31.1, 1.05), shore),
  fireworks: skyline(night + frame(1.08, 0.5, 4.3, 0.62, 0.86, 0.12) + 'const float sky0 = .8, start = 5.3;', bursts),
};

/**
 * Time moves the bursts at .27 turns a second, so one burst lives about 3.7 seconds and then
 * returns with a new place and colour, seeded by the whole part of its clock. A whole number for
 * start, as here, keeps the phase at time 0 and changes only those seeds; 5.3 in the still also
 * moves the phase by .3. Burst centres lie from .8 to 1.3 over the water if hash stays within 0
 * and 1, so this tall tower of .8 ends where they begin.
 */
export const cityClips: Record<string, string> = {
  'night-fireworks': skyline(night + frame(1.12, 0.5, 4.3, 0.55, 0.8, 0.05) + 'const float sky0 = .8, start = 2.;', bursts),
};
