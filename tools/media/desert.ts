/** Dunes under a low sun, a late sun or stars, with whoever is about. */
const land = (setting: string, guests = 'vec3 guests(vec3 o, vec3 d, float far, vec3 c) { return c; }') => `
${setting}
float dune(vec2 p) {
  float near = calm * smoothstep(32., 18., length(p - place - vec2(0., 14.)));
  p *= .075;
  p += vec2(fbm(p * .5, 2), fbm(p * .5 + 9., 2)) * 2.4;
  float a = 1. - abs(2. * noise(p * vec2(.5, 1.05)) - 1.), b = 1. - abs(2. * noise(turn * p * 1.35 + 4.) - 1.);
  return mix(a * a * (3. - 2. * a) * 7.5 + b * b * 1.5, 3., near);
}
vec3 sky(vec3 d) {
  float h = max(d.y, 0.), s = max(dot(d, sun), 0.);
  vec3 c = mix(low, middle, smoothstep(0., .28, h));
  c = mix(c, high, smoothstep(.15, .95, h));
  float cloud = fbm(d.xz / (d.y + .2) * vec2(.9, 3.) + 3. + time * .03, 6);
  c = mix(c, low * 1.15 + glow * pow(s, 4.) * .5, smoothstep(.48, .8, cloud) * clouds * smoothstep(.02, .2, d.y));
  c += glow * (pow(s, 6.) * .5 + pow(s, 60.) * .6 + pow(s, 900.) * 3.);
  if (stars > 0.) {
    vec2 p = d.xy / (abs(d.z) + .3) * 330.; vec2 i = floor(p); float r = hash(i);
    float band = exp(-pow((d.x * .75 + d.y * .62 - .38 + fbm(d.xy * 3., 4) * .22) * 4.2, 2.));
    c += stars * smoothstep(.985 - band * .05, 1., r) * exp(-dot(fract(p) - .5, fract(p) - .5) * 22.) * (.2 + 3.2 * pow(hash(i + 3.), 7.)) * mix(vec3(1., .85, .7), vec3(.75, .88, 1.), hash(i + 9.));
    float dust = smoothstep(.42, .6, fbm(d.xy * vec2(5., 7.) + 11., 7)) * smoothstep(.3, 1., band);
    c += stars * pow(band, 1.6) * (.03 + .42 * pow(fbm(d.xy * 6. + 5., 7), 2.4)) * (1. - .85 * dust) * mix(vec3(1., .66, .42), vec3(.5, .66, 1.), fbm(d.xy * 4., 3));
  }
  return c;
}
float march(vec3 o, vec3 d) {
  float t = .5;
  for (int i = 0; i < 220; i++) { vec3 p = o + d * t; float h = p.y - dune(p.xz); if (h < .0015 * t) return t; t += h * .38 + .002 * t; if (t > 300.) break; }
  return 1e4;
}
${guests}
vec3 scene(vec2 at) {
  vec3 o = vec3(place.x, 0., place.y + time * pace); o.y = dune(o.xz) + height;
  vec3 d = normalize(vec3(at.x, at.y + tilt, 1.9));
  float t = march(o, d);
  vec3 c = sky(d);
  if (t < 1e3) {
    vec3 p = o + d * t;
    vec2 e = vec2(.015 + .004 * t, 0.);
    vec3 n = normalize(vec3(dune(p.xz - e.xy) - dune(p.xz + e.xy), 2. * e.x, dune(p.xz - e.yx) - dune(p.xz + e.yx)));
    float phase = p.x * 3.4 + p.z * 8.5 + fbm(p.xz * .8, 4) * 10. - time * .6, fade = exp(-t * .05);
    n = normalize(n + vec3(.12, 0., .26) * cos(phase) * fade + vec3(fbm(p.xz * 24., 3) - .5, 0., fbm(p.xz * 24. + 7., 3) - .5) * .14 * fade);
    float light = max(dot(n, sun), 0.), shade = 1., q = .3;
    for (int i = 0; i < 48; i++) { vec3 s = p + sun * q; float h = s.y - dune(s.xz); shade = min(shade, 11. * h / q); if (shade < .01 || q > 70.) break; q += clamp(h * .6, .1, 3.); }
    shade = smoothstep(0., 1., clamp(shade, 0., 1.));
    vec3 sand = mix(dark, pale, fbm(p.xz * .5, 3)) * (.93 + .07 * sin(phase) * fade);
    c = sand * (light * shade * rays + shadow * (.35 + .65 * n.y) + glow * .05 * max(dot(n, vec3(0, .2, -1)), 0.));
    c += sand * rays * pow(max(dot(reflect(d, n), sun), 0.), 8.) * .12 * shade;
    c = mix(c, sky(normalize(vec3(d.x, .015, d.z))), 1. - exp(-pow(t * .0085, 1.7)));
  }
  return film(guests(o, d, t, c) * exposure);
}`;

/**
 * The sun must be a unit vector, since sky raises its dot product with the view to the power 900:
 * this one is 1.011 long before normalize, and that small excess alone would multiply the disc
 * more than ten thousand times. It stands about 10 degrees high, ahead of the camera, which looks
 * along positive z. Level sand therefore catches only .17 of the rays, which is why they are far
 * above 1: 4.6 * .17 gives .77 in red. One unit of height throws a shadow of nearly 6.
 */
const gold = `const vec3 sun = normalize(vec3(-.62, .17, .78)), low = vec3(.92, .34, .12), middle = vec3(.40, .27, .32), high = vec3(.06, .13, .34), glow = vec3(1.3, .46, .12),
  dark = vec3(.60, .27, .11), pale = vec3(.80, .42, .20), rays = vec3(4.6, 2.6, 1.25), shadow = vec3(.13, .15, .30); const float clouds = .6, stars = 0., exposure = .72;`;
/**
 * Here the sun stands some 60 degrees to the side of the view and 7.5 degrees high, so light
 * crosses the dunes instead of coming towards the camera. Shadow is added to lit sand too, not
 * only to dark sand, and it sets the cool tone: on level ground the rays bring 1.3 * .13 = .17 of
 * blue, the shadow term .38. Raising shadow thus lifts the whole ground and flattens the contrast.
 * Clouds is the largest share of cloud colour that sky mixes in.
 */
const rose = `const vec3 sun = normalize(vec3(.85, .13, .5)), low = vec3(1.05, .42, .38), middle = vec3(.52, .29, .48), high = vec3(.10, .14, .42), glow = vec3(1.1, .42, .34),
  dark = vec3(.62, .27, .20), pale = vec3(.84, .45, .34), rays = vec3(3.1, 1.6, 1.3), shadow = vec3(.24, .18, .38); const float clouds = .9, stars = 0., exposure = .8;`;
/**
 * The sun is still the one light that casts shadows, now pale blue and 30 degrees up, with so weak
 * a glow that it leaves hardly a disc: at most 4.1 * .02 = .08 of blue. Any stars value above 0
 * turns on the star and dust part of sky, and the value itself scales its brightness. Stars are
 * one candidate for each grid cell, kept where its hash passes .985, and that limit sinks to .935
 * in the middle of the bright band. Clouds must stay at 0 to leave them uncovered.
 */
const night = `const vec3 sun = normalize(vec3(-.7, .42, .2)), low = vec3(.10, .085, .13), middle = vec3(.022, .028, .075), high = vec3(.004, .007, .026), glow = vec3(.01, .012, .02),
  dark = vec3(.42, .34, .33), pale = vec3(.58, .48, .44), rays = vec3(.16, .20, .34), shadow = vec3(.012, .018, .045); const float clouds = 0., stars = 1., exposure = 1.1;`;
/**
 * This is the lowest sun, about 5 degrees up and 16 degrees off the direction of view, so whatever
 * stands ahead is lit from behind. Shadows are about eleven times as long as what casts them. The
 * shadow search in scene stops after 70 units, by which the ray has climbed 6.3, so sand beyond
 * that never darkens a point. The balloons read sun and sky as well, so a change here alters their
 * cloth and their haze together with the dunes.
 */
const dawn = `const vec3 sun = normalize(vec3(.28, .09, .95)), low = vec3(1.05, .44, .20), middle = vec3(.50, .34, .40), high = vec3(.11, .20, .44), glow = vec3(1.6, .66, .24),
  dark = vec3(.55, .28, .15), pale = vec3(.74, .42, .24), rays = vec3(3.6, 2.2, 1.25), shadow = vec3(.20, .20, .32); const float clouds = .45, stars = 0., exposure = .66;`;

/** Where the camera stands; a calm place has no dunes around it. */
const view = (x: number, z: number, height: number, tilt: number, calm = 0, pace = 0) => `const float calm = ${calm.toFixed(1)}, pace = ${pace.toFixed(2)}; const vec2 place = vec2(${x.toFixed(1)}, ${z.toFixed(1)}); const float height = ${height.toFixed(2)}, tilt = ${tilt.toFixed(2)};`;

/** A caravan along a ridge, dark against the light. */
const caravan = `
float camel(vec2 p, float step) {
  float d = length((p - vec2(0., 1.62)) / vec2(.95, .46)) - 1.; d *= .46;
  d = smin(d, length(p - vec2(-.05, 2.02)) - .34, .45);
  d = smin(d, segment(p, vec2(.85, 1.7), vec2(1.28, 1.62)) - .2, .2);
  d = smin(d, segment(p, vec2(1.28, 1.62), vec2(1.62, 2.55)) - .115, .16);
  d = smin(d, segment(p, vec2(1.6, 2.58), vec2(2.02, 2.44)) - .115, .1);
  d = min(d, segment(p, vec2(1.58, 2.66), vec2(1.5, 2.82)) - .035);
  d = smin(d, segment(p, vec2(-.93, 1.7), vec2(-1.1, 1.12)) - .035, .06);
  for (int i = 0; i < 4; i++) { float f = float(i), x = f < 2. ? -.68 + f * .22 : .42 + (f - 2.) * .22, s = sin(step + f * 2.1) * .26;
    d = smin(d, segment(p, vec2(x, 1.4), vec2(x + s * .5, .78)) - .1, .08); d = min(d, segment(p, vec2(x + s * .5, .78), vec2(x + s, .0)) - .062); }
  return d;
}
float rider(vec2 p) { return smin(length((p - vec2(-.05, 2.75)) / vec2(.26, .5)) * .3 - .3, length(p - vec2(.0, 3.42)) - .17, .12); }
vec3 guests(vec3 o, vec3 d, float far, vec3 c) {
  for (int i = 0; i < 6; i++) {
    float f = float(i), side = ridge.x + f * .135 + sin(f * 9.) * .012, z = 0., best = -9.;
    // They walk where the ridge stands against the sky.
    for (int k = 0; k < 14; k++) { float far = ridge.y + float(k) * 1.5, rise = (dune(o.xz + vec2(side * far, far)) - o.y) / far; if (rise > best) { best = rise; z = far; } }
    float t = z / d.z; vec3 p = o + d * t;
    vec2 q = vec2(p.x - o.x - side * z, p.y - o.y - best * z) * 34. / z + vec2(0., .1); q *= .78;
    float s = camel(q, f * 1.9 + time * 3.); if (i == 1 || i == 4) s = min(s, rider(q));
    { c = mix(c, vec3(.055, .028, .022), smoothstep(.03, -.03, s)); c += vec3(1.2, .6, .25) * smoothstep(.06, .0, abs(s + .03)) * smoothstep(.0, .8, q.y - 1.4) * .5 * step(s, 0.); }
  }
  return c;
}`;

/** Balloons in the first sun. */
const flight = `
const int count = 6;
vec4 balloon(int i) { float f = float(i); vec3 p = i == 0 ? vec3(-6.5, 10.5, 34.) : i == 1 ? vec3(10., 15.5, 52.) : i == 2 ? vec3(-15., 23., 75.) : i == 3 ? vec3(24., 9., 98.) : i == 4 ? vec3(3., 27., 105.) : vec3(-33., 13., 120.);
  return vec4(p + vec3(sin(time * .25 + f) * .8, time * .45 + sin(time * .4 + f * 2.) * .3, 0.), 5.2); }
float shape(vec3 p, float r) { float k = clamp((-p.y - r * .25) / (r * 1.15), 0., 1.); float w = r * sqrt(max(1. - pow(k, 1.35) * .93, .001)); float body = p.y > -r * .25 ? length(p) - r : max(length(p.xz) - w * (1. - k * .42), -p.y - r * 1.4); return body * .7; }
vec3 guests(vec3 o, vec3 d, float far, vec3 c) {
  for (int i = count - 1; i >= 0; i--) {
    vec4 b = balloon(i); vec3 center = vec3(o.x, o.y, o.z) + b.xyz; float r = b.w;
    vec3 q = o - center; float along = -dot(q, d), miss = length(q + d * along);
    if (miss > r * 2.1) continue;
    float t = along - r * 2.1; bool hit = false, basket = false; vec3 p;
    for (int k = 0; k < 80; k++) { p = o + d * t - center; float s = shape(p, r), g = box(p + vec3(0, r * 1.95, 0), vec3(.55, .42, .55), .1);
      vec3 rope = vec3(abs(p.x), p.y, abs(p.z)); g = min(g, segment(rope, vec3(.5, -r * 1.88, .5), vec3(r * .38, -r * 1.35, r * .38), .035));
      if (min(s, g) < .012) { hit = true; basket = g < s; break; } t += min(s, g); if (t > along + r * 2.5) break; }
    if (!hit || t > far) continue;
    vec2 e = vec2(.03, 0.); vec3 n = basket ? vec3(0, 0, -1) : normalize(vec3(shape(p + e.xyy, r) - shape(p - e.xyy, r), shape(p + e.yxy, r) - shape(p - e.yxy, r), shape(p + e.yyx, r) - shape(p - e.yyx, r)));
    float a = atan(p.z, p.x) / PI * 8. + float(i), f = float(i), gore = abs(fract(a) - .5);
    vec3 one = .5 + .5 * cos(6.28 * (f * .37 + vec3(.02, .34, .62))), two = .5 + .5 * cos(6.28 * (f * .37 + vec3(.02, .34, .62) + .42));
    vec3 cloth = mod(floor(a) + floor(p.y * .55 + f), 2.) < 1. ? one : mix(two, vec3(1., .93, .8), .55); if (p.y > r * .55 || (p.y < -r * .45 && p.y > -r * .75)) cloth = mix(vec3(1., .86, .5), one, .25);
    if (basket) cloth = vec3(.26, .13, .06);
    cloth = pow(cloth * .86 + .04, vec3(1.6));
    vec3 lit = cloth * (max(dot(n, sun), 0.) * vec3(2.5, 1.7, 1.05) + .35 * pow(max(dot(-n, sun) * .5 + .5, 0.), 2.) * vec3(1.6, .9, .5) + vec3(.34, .36, .48) * (.6 + .4 * n.y)) * (.86 + .14 * smoothstep(.02, .12, .5 - gore));
    lit += cloth * vec3(1.6, .8, .3) * smoothstep(-r * .2, -r * 1.4, p.y) * (basket ? 0. : .55);
    c = mix(lit, sky(normalize(vec3(d.x, max(d.y, .02), d.z))), 1. - exp(-pow(t * .0062, 1.6)));
  }
  return c;
}`;

/** Sand that runs over the ground before the wind. */
const wind = `vec3 guests(vec3 o, vec3 d, float far, vec3 c) {
  for (int i = 0; i < 3; i++) { float f = float(i), t = min(far, 14. + f * 16.); vec3 p = o + d * t; float up = max(p.y - dune(p.xz), 0.); float s = fbm(vec2(p.x * .16 - time * (2.6 - f * .5) + f * 9., p.z * .9 + p.y * 1.4), 5); c = mix(c, low * 1.25 + glow * .12, smoothstep(.5, .78, s) * exp(-up * 1.5) * .62); }
  return c;
}`;

/** Tents and lamps after dark. */
const tents = `
vec3 lamp(int i) { float f = float(i); return vec3(-6. + f * 2.05, 0., 15.5 + sin(f * 2.7) * 1.4); }
float cloth(vec3 p, vec3 s) { vec3 q = vec3(abs(p.x), p.y, abs(p.z)); return max(max(dot(q.xy - vec2(0, s.y), normalize(vec2(s.y, s.x))), q.z - s.z), -p.y); }
vec3 guests(vec3 o, vec3 d, float far, vec3 c) {
  vec3 warm = vec3(2.1, .95, .33), p = o + d * far; float flat0 = dune(o.xz + vec2(0., 18.));
  vec3 fire = vec3(o.x - .4, dune(o.xz + vec2(-.4, 12.)) + .1, o.z + 12.);
  if (far < 1e3) { float r = length(p - fire); c += vec3(.62, .31, .13) * warm * 2.6 / (1.2 + r * r * .55); }
  for (int i = 3; i >= 0; i--) {
    float f = float(i); vec3 at = vec3(o.x + (f - 1.5) * 5.6, 0., o.z + 21. - abs(f - 1.5) * 2.); at.y = dune(at.xz) - .05;
    float t = length(at - o) - 7.; bool hit = false; vec3 q;
    for (int k = 0; k < 90; k++) { q = o + d * t - at; float s = cloth(q, vec3(2.3, 2.7, 2.4)); if (s < .01) { hit = true; break; } t += s * .8; if (t > length(at - o) + 9.) break; }
    if (!hit || t > far + 1.) continue;
    bool front = q.z < -2.38; float inside = front ? exp(-dot(q.xy - vec2(0, .7), q.xy - vec2(0, .7)) * .55) : .25;
    vec3 fabric = mix(vec3(.66, .52, .36), vec3(.36, .12, .09), step(.8, fract((front ? q.y : q.z) * 1.1)));
    bool door = front && abs(q.x) < .62 * (1. - q.y / 2.4) && q.y < 1.9;
    c = door ? warm * (.9 - .28 * q.y) * 1.15 : fabric * (warm * inside * .62 + vec3(.05, .07, .13) + warm * .4 / (1. + .09 * dot(o + d * t - fire, o + d * t - fire)));
  }
  for (int i = 0; i < 24; i++) { float f = float(i) / 23.; vec3 b = vec3(o.x - 12. + 24. * f, flat0 + 4.1 - 1.3 * sin(fract(f * 3.) * PI), o.z + 17.5); vec3 q = b - o; float a = dot(normalize(q), d); c += warm * (smoothstep(.999975, .99999, a) * 3. + pow(max(a, 0.), 42000.) * .5); }
  vec3 q = fire - o; float depth = dot(q, d); vec3 m = o + d * depth - fire; float flame = fbm(vec2(m.x * 2.6, m.y * 1.5 - time * 3.), 4);
  float body = smoothstep(.62, .0, length(vec2(m.x * 1.7, (m.y - .55) * .62)) - .12 + (flame - .5) * .75 + max(m.y, 0.) * .16);
  c += body * mix(vec3(3.2, .75, .1), vec3(4.5, 2.6, .8), body * body) + warm * .22 * exp(-length(m.xy) * .55);
  for (int i = 0; i < 5; i++) {
    float f = float(i), x = i < 2 ? -3.1 + f * 1.35 : .9 + (f - 2.) * 1.25, facing = x < -.4 ? 1. : -1.; vec3 s = vec3(o.x + x, dune(o.xz + vec2(x, 11.6)), o.z + 11.6);
    vec2 n = (o + d * ((s.z - o.z) / d.z) - s).xy * vec2(facing, 1.) / (.92 + .16 * hash(f));
    float man = smin(segment(n, vec2(-.12, .22), vec2(-.02, .82)) - .2, length(n - vec2(.05, 1.2)) - .145, .1);
    man = smin(man, segment(n, vec2(-.1, .16), vec2(.5, .34)) - .12, .1); man = smin(man, segment(n, vec2(.5, .34), vec2(.62, .06)) - .085, .06); man = smin(man, segment(n, vec2(.02, .78), vec2(.42, .52)) - .06, .05);
    if (mod(f, 2.) < 1.) man = min(man, segment(n, vec2(-.1, 1.16), vec2(-.2, .75)) - .11);
    c = mix(c, vec3(.045, .028, .032) + warm * .4 * smoothstep(-.16, .02, man) * smoothstep(.0, .5, n.x - man * .5), smoothstep(.012, -.012, man));
  }
  return c;
}`;
/**
 * The rays are almost nothing here, .03 * .21 = .006 of red on level sand against .035 from
 * shadow, so the fire has to light the camp. The guests code adds that light after the sand is
 * shaded: 2.8 of red at the fire itself and .16 at six units away, before exposure. Brighter rays
 * or shadow would drown this falloff. Stars at .9 keep the sky part running a little dimmer than
 * in full night, and tents and people are painted over it afterwards.
 */
const evening = `const vec3 sun = normalize(vec3(.5, .2, .8)), low = vec3(.34, .17, .18), middle = vec3(.075, .09, .21), high = vec3(.008, .014, .055), glow = vec3(.09, .04, .03),
  dark = vec3(.46, .30, .22), pale = vec3(.60, .40, .29), rays = vec3(.03, .03, .05), shadow = vec3(.035, .045, .095); const float clouds = 0., stars = .9, exposure = .95;`;

/**
 * The first two numbers of view choose a spot in endless noise, so a small change can bring quite
 * other dunes. Height is counted from the sand under the camera. A tilt of .3 aims 9 degrees up,
 * since the view depth is 1.9. The caravan needs ridge declared in the setting and seeks the
 * highest skyline between 22 and 41.5 units ahead, so its place and ridge belong together. For the
 * camp, calm at 1 levels the dunes to a height of 3 within 18 units of a point 14 ahead and fades
 * out by 32, which gives the tents flat ground.
 */
export const desert: Record<string, string> = {
  dunes: land(gold + view(1439.2, 2140.8, 6, -0.1)),
  'dunes-wide': land(gold + view(769.6, 1090.4, 9, -0.13)),
  'dunes-rose': land(rose + view(853.3, 1221.7, 4, -0.14)),
  'dunes-night': land(night + view(2025.1, 3059.9, 9, 0.3)),
  camels: land(dawn + view(1606.6, 2403.4, 4, 0) + 'const vec2 ridge = vec2(-.3, 22.);', caravan),
  balloons: land(dawn + view(2276.2, 3453.8, 9, 0.2), flight),
  camp: land(evening + view(300, 90, 1.9, 0.16, 1), tents),
};

/**
 * Pace is the sixth argument, so calm is written out as 0 before it. At .5 the camera goes forward
 * 5 units in ten seconds and rides up and down, because its height is taken from the dune below at
 * every moment. The balloons need no pace: they climb .45 a second by themselves, with a slight
 * sway. Their centres are measured from the camera, so with a pace they would travel along with
 * it. They are painted from last to first, so the list in balloon must stay sorted from near to
 * far.
 */
export const desertClips: Record<string, string> = {
  'dune-wind': land(gold + view(1439.2, 2140.8, 6, -0.1, 0, 0.5), wind),
  'balloon-ride': land(dawn + view(2276.2, 3453.8, 9, 0.14), flight),
};
