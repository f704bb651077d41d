/*
 * Renders GLSL scenes to JPEG in a browser page with WebGL2. A shot's code is set between the
 * shared helpers and a main that averages samples, and film loads a canvas page, compiles the
 * whole there and hands back a function that draws one moment. The canvas and program live in the
 * page, not in that function. So opening another shot on the same page replaces them, and a
 * function from the earlier shot would then draw the new one.
 */
import type { Page } from 'playwright-core';

/** What every scene can use: noise, a sky, a camera's small helpers. */
const common = `#version 300 es
precision highp float;
uniform vec2 size;
uniform float time;
uniform float seed;
uniform int samples;
out vec4 result;
#define PI 3.14159265
float hash(vec2 p) { vec3 q = fract(vec3(p.xyx) * .1031 + seed * .0137); q += dot(q, q.yzx + 33.33); return fract((q.x + q.y) * q.z); }
float hash(float p) { return hash(vec2(p, p * 1.7 + 3.1)); }
vec2 hash2(vec2 p) { return vec2(hash(p), hash(p + 17.3)); }
float noise(vec2 p) { vec2 i = floor(p), f = fract(p); f = f * f * f * (f * (f * 6. - 15.) + 10.);
  return mix(mix(hash(i), hash(i + vec2(1, 0)), f.x), mix(hash(i + vec2(0, 1)), hash(i + 1.), f.x), f.y); }
const mat2 turn = mat2(.8, -.6, .6, .8);
float fbm(vec2 p, int n) { float a = .5, s = 0.; for (int i = 0; i < n; i++) { s += a * noise(p); p = turn * p * 2.03 + 7.1; a *= .5; } return s; }
mat2 rot(float a) { float c = cos(a), s = sin(a); return mat2(c, -s, s, c); }
float smin(float a, float b, float k) { float h = max(k - abs(a - b), 0.) / k; return min(a, b) - h * h * k * .25; }
float smax(float a, float b, float k) { return -smin(-a, -b, k); }
float box(vec2 p, vec2 b) { vec2 d = abs(p) - b; return length(max(d, 0.)) + min(max(d.x, d.y), 0.); }
float box(vec3 p, vec3 b, float r) { vec3 d = abs(p) - b + r; return length(max(d, 0.)) + min(max(d.x, max(d.y, d.z)), 0.) - r; }
float segment(vec3 p, vec3 a, vec3 b, float r) { vec3 q = p - a, c = b - a; return length(q - c * clamp(dot(q, c) / dot(c, c), 0., 1.)) - r; }
float segment(vec2 p, vec2 a, vec2 b) { vec2 q = p - a, c = b - a; return length(q - c * clamp(dot(q, c) / dot(c, c), 0., 1.)); }
float ellipsoid(vec3 p, vec3 r) { float k0 = length(p / r), k1 = length(p / (r * r)); return k0 * (k0 - 1.) / k1; }
vec3 film(vec3 c) { c = max(c, 0.); c = c * (2.51 * c + .03) / (c * (2.43 * c + .59) + .14); c = pow(clamp(c, 0., 1.), vec3(1. / 2.2));
  c = mix(c, c * c * (3. - 2. * c), .45); return mix(vec3(dot(c, vec3(.3, .59, .11))), c, 1.12); }
`;

/**
 * Comes after the shot's code because it calls scene. Each sample moves within the pixel: the
 * first sits at its centre (.5, .5), the second at about (.25, .07), which smooths edges. Height
 * sets the scale, so at 1600 by 800 x runs from -2 to 2. Corners end at 75% brightness, since
 * dot(edge, edge) is .5 there. The grain is added after averaging, which would otherwise flatten
 * it, and depends on pixel and seed but not on time, so it stands still through a clip.
 */
const main = `
void main() {
  vec3 sum = vec3(0);
  for (int i = 0; i < samples; i++) {
    vec2 shift = samples == 1 ? vec2(.5) : fract(vec2(.5 + float(i) * .7548777, .5 + float(i) * .5698403));
    vec2 at = (gl_FragCoord.xy + shift - .5) / size;
    sum += scene((at - .5) * vec2(size.x / size.y, 1.) * 2.);
  }
  vec3 color = sum / float(samples);
  vec2 edge = gl_FragCoord.xy / size - .5;
  color *= 1. - dot(edge, edge) * .5;
  color += (hash(gl_FragCoord.xy) - .5) * .022;
  result = vec4(color, 1);
}`;

/**
 * What stays fixed for a shot; time and JPEG quality are given anew for each picture.
 */
export interface Shot {
  /** GLSL with a "vec3 scene(vec2 at)": at runs from -1 to 1 from bottom to top. */
  code: string;
  /**
   * Canvas pixels. Together with height it sets how far at.x reaches: width / height to either
   * side.
   */
  width: number;
  /**
   * Drawn in strips of 32 rows, so 276 rows take nine draw calls.
   */
  height: number;
  /**
   * Shifts the input of the shared hash, so another seed gives other noise and grain while the
   * same seed repeats them.
   */
  seed?: number;
  /**
   * Whole number of at least 1, as the summed colour is divided by it. The scene runs this often
   * per pixel, so drawing time grows with it.
   */
  samples?: number;
}

/** Runs in the page, as text: the compiler's helpers don't exist there. */
const stage = String.raw`<canvas></canvas><script>
const canvas = document.querySelector('canvas');
const gl = canvas.getContext('webgl2', { preserveDrawingBuffer: true });
const program = gl.createProgram();
const uniform = (name) => gl.getUniformLocation(program, name);
function prepare(code, width, height, seed, samples) {
  canvas.width = width;
  canvas.height = height;
  gl.viewport(0, 0, width, height);
  for (const [kind, text] of [[gl.VERTEX_SHADER, '#version 300 es\nin vec2 p;void main(){gl_Position=vec4(p,0,1);}'], [gl.FRAGMENT_SHADER, code]]) {
    const shader = gl.createShader(kind);
    gl.shaderSource(shader, text);
    gl.compileShader(shader);
    if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS)) throw new Error(gl.getShaderInfoLog(shader));
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  gl.useProgram(program);
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 3, -1, -1, 3]), gl.STATIC_DRAW);
  gl.enableVertexAttribArray(0);
  gl.vertexAttribPointer(0, 2, gl.FLOAT, false, 0, 0);
  gl.uniform2f(uniform('size'), width, height);
  gl.uniform1f(uniform('seed'), seed);
  gl.uniform1i(uniform('samples'), samples);
  gl.enable(gl.SCISSOR_TEST);
}
function draw(time, quality) {
  gl.uniform1f(uniform('time'), time);
  // In strips: one long call would be taken for a hanging driver.
  for (let y = 0; y < canvas.height; y += 32) {
    gl.scissor(0, y, canvas.width, 32);
    gl.drawArrays(gl.TRIANGLES, 0, 3);
    gl.finish();
  }
  return canvas.toDataURL('image/jpeg', quality);
}
</script>`;

/** Opens a shot; the function it gives draws one moment of it as a JPEG. */
export async function film(page: Page, { code, width, height, seed = 1, samples = 3 }: Shot) {
  // A fresh page each time: the script's names can't be declared twice in one.
  await page.goto('about:blank');
  // Has to come before prepare is called: loading this content runs the script that defines it and
  // makes the canvas.
  await page.setContent(stage);
  // The helpers go first because GLSL wants its #version line at the very start. JSON.stringify
  // turns the shader's line breaks and quotes into a valid script literal. A compile error is
  // thrown in the page and rejects this call, so film fails before it hands out a drawing
  // function.
  await page.evaluate(`prepare(${JSON.stringify(common + code + main)}, ${width}, ${height}, ${seed}, ${samples})`);
  // Changes just the time uniform and repaints the whole canvas, so moments can be drawn in
  // whatever order is wanted. Calls need the page to stay open on this shot.
  return async (time = 0, quality = 0.86) => {
    // The picture crosses from the page as a data URL, since evaluate passes back serialised
    // values.
    const url = await page.evaluate<string>(`draw(${time}, ${quality})`);
    // Base64 holds no comma, so the first one ends the "data:image/jpeg;base64," prefix: it stands
    // at index 22 and the data starts at 23.
    return Buffer.from(url.slice(url.indexOf(',') + 1), 'base64');
  };
}
