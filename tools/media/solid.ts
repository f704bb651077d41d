/**
 * Things of clay, glass and stone under a soft light. A scene gives "void things(vec3 p)", which puts every part in with
 * put(distance, id), and "Skin skin(vec3 p, float id, inout vec3 n)", which says what a part is made of.
 */
export const solid = (setting: string, things: string, light: Partial<Light> = {}) => {
  // The given light wins over studio field by field. crisp, depth, fog, clear and corners aren't
  // in studio; their fallbacks stand where they are used in the text below.
  const { eye, look, zoom, sun, rays, high, low, bounce, exposure } = { ...studio, ...light };
  // The setting goes before things, so things and skin can call its functions. Its text is
  // searched for "vec3 backdrop(" and "vec3 over(", spelled exactly so, to decide whether a
  // default sky or a final pass is needed. toFixed gives numbers the decimal point GLSL demands of
  // a float: 6 becomes 6.0. Each map call resets nearest and part, so scene must save part as id
  // before facing, which calls map again. Steps are cut to .86 of the distance because many shapes
  // give inexact ones. A ray that hits nothing returns 1e3 and gets the backdrop.
  return `
struct Skin { vec3 color; float rough; float metal; float soft; vec3 glow; };
const vec3 eye = ${eye}, look = ${look}, sunWay = normalize(${sun}), rays = ${rays}, high = ${high}, low = ${low}, bounce = ${bounce};
const float fogginess = ${(light.fog ?? 0).toFixed(3)};
float nearest, part;
void put(float d, float id) { if (d < nearest) { nearest = d; part = id; } }
${setting}
${setting.includes('vec3 backdrop(') ? '' : 'vec3 backdrop(vec3 d) { return mix(low, high, smoothstep(-.25, .8, d.y)); }'}
${things}
float map(vec3 p) { nearest = 1e3; part = 0.; things(p); return nearest; }
// Each of these calls "map" in one place, in loops that can't be unrolled: otherwise the driver takes minutes to compile it.
#define FROM min(samples, 0)
float march(vec3 o, vec3 d) { float t = .01; for (int i = FROM; i < 190; i++) { float h = map(o + d * t); if (h < .0006 * (1. + t)) return t; t += h * .86; if (t > 60.) break; } return 1e3; }
vec3 facing(vec3 p, float e) { vec3 n = vec3(0); for (int i = FROM; i < 4; i++) { vec3 k = vec3(((i + 3) >> 1) & 1, (i >> 1) & 1, i & 1) * 2. - 1.; n += k * map(p + k * e); } return normalize(n); }
float shadow(vec3 o, vec3 d) { float s = 1., t = .02; for (int i = FROM; i < 44; i++) { float h = map(o + d * t); s = min(s, ${(light.crisp ?? 9).toFixed(1)} * h / t); t += clamp(h, .015, .4); if (s < .005 || t > 14.) break; } s = clamp(s, 0., 1.); return s * s * (3. - 2. * s); }
float openness(vec3 p, vec3 n) { float a = 0., w = 1.; for (int i = FROM + 1; i <= 5; i++) { float h = .035 * float(i * i); a += (h - map(p + n * h)) * w; w *= .62; } return clamp(1. - ${(light.corners ?? 2.1).toFixed(1)} * a, 0., 1.); }
vec3 scene(vec2 at) {
  vec3 w = normalize(look - eye), u = normalize(cross(w, vec3(0, 1, 0))), v = cross(u, w), d = normalize(u * at.x + v * at.y + w * ${zoom});
  vec3 o = eye, c = vec3(0.), share = vec3(1.); float far = 0.;
  // The thing itself, then what it mirrors.
  for (int bounceNo = FROM; bounceNo < 2; bounceNo++) {
    float t = march(o, d); if (bounceNo == 0) far = t;
    if (t > 1e2) { c += share * backdrop(d); break; }
    vec3 p = o + d * t; float id = part; vec3 n = facing(p, .0006 * (1. + t)); Skin s = skin(p, id, n); s.color = pow(s.color, vec3(${(light.depth ?? 1).toFixed(1)}));
    float ao = openness(p, n), lit = dot(n, sunWay), dark = rays.x > 0. ? shadow(p + n * .006, sunWay) : 0.;
    vec3 h = normalize(sunWay - d); float a = max(s.rough * s.rough, .004), nh = max(dot(n, h), 0.), q = nh * nh * (a * a - 1.) + 1.;
    float gloss = a * a / (PI * q * q) / (4. * pow(max(dot(h, -d), .1), 2.) * (a + .5)), edge = pow(1. - max(dot(n, -d), 0.), 5.);
    vec3 base = mix(vec3(.04), s.color, s.metal), fresnel = base + (1. - base) * edge * (1. - s.rough), body = s.color * (1. - s.metal);
    vec3 here = body * rays * dark * (max(lit, 0.) * (1. - s.soft * .4) + s.soft * max((lit + .55) / 1.55, 0.) * .5 * mix(vec3(1.), s.color, .5));
    here += body * ao * (mix(bounce, high, .5 + .5 * n.y) + low * .25 * max(dot(n, -normalize(vec3(sunWay.x, 0., sunWay.z))), 0.));
    here += rays * dark * min(gloss, 40.) * fresnel * max(lit, 0.) + s.glow;
    if (fogginess > 0.) { float air = 1. - exp(-pow(max(t - ${(light.clear ?? 0).toFixed(1)}, 0.) * fogginess, 2.)); here = mix(here, backdrop(normalize(vec3(d.x, .03, d.z))), air); fresnel *= 1. - air; }
    c += share * here; share *= fresnel * ao * mix(1., .35, s.rough); o = p + n * .01; d = reflect(d, n);
    if (s.rough > .3 || bounceNo == 1) { c += share * backdrop(d) * (.35 + .65 * ao); break; }
  }
  return film(${setting.includes('vec3 over(') ? `over(normalize(u * at.x + v * at.y + w * ${zoom}), far, c)` : 'c'} * ${exposure});
}`;
};

/**
 * The strings are GLSL expressions pasted in as written; the numbers are formatted by solid.
 */
export interface Light {
  /**
   * Must not lie straight above or below look: the sideways axis is a cross product with the
   * vertical and would have no length.
   */
  eye: string;
  /**
   * The point that lands in the middle of the picture.
   */
  look: string;
  /**
   * Larger is narrower: 2.6 shows about 21 degrees above and below the centre. Needs a decimal
   * point, since GLSL won't multiply a vec3 by an integer.
   */
  zoom: string;
  /**
   * Direction towards the sun. Its length doesn't matter, but x and z can't both be 0, as its
   * level part is normalised on its own.
   */
  sun: string;
  /**
   * Colour and strength of direct light. With a red part of 0 or less, no shadow is traced and
   * direct light is off altogether.
   */
  rays: string;
  /**
   * Light on faces that look up, and the top of the default backdrop.
   */
  high: string;
  /**
   * Bottom of the default backdrop, and at a quarter strength a fill on sides turned away from the
   * sun.
   */
  low: string;
  /**
   * Light on faces that look down; upright ones get half of this and half of high.
   */
  bounce: string;
  /**
   * Multiplies the colour before film's tone curve, so bright parts level off gradually.
   */
  exposure: string;
  /** How sharp shadows are. */
  crisp: number;
  /** How much deeper colours are than written. */
  depth: number;
  /** How soon things fade into the backdrop; not at all without it. */
  fog: number;
  /** How far from the eye that begins. */
  clear: number;
  /** How dark corners get. */
  corners: number;
}

/**
 * The type leaves out the fields that have fallbacks in solid. A new field of Light must get a
 * value here or be added to that list.
 */
const studio: Omit<Light, 'crisp' | 'fog' | 'depth' | 'clear' | 'corners'> = {
  eye: 'vec3(0., 2.4, -5.2)', look: 'vec3(0., .65, 0.)', zoom: '2.6', sun: 'vec3(-.7, 1., -.55)', rays: 'vec3(2.5, 2.2, 1.85)',
  high: 'vec3(.50, .55, .64)', low: 'vec3(.66, .52, .42)', bounce: 'vec3(.30, .21, .16)', exposure: '.8',
};
