/**
 * Draws the pictures and clips of the local server's world anew, all of them or those named:
 * `npx tsx tools/make-media.ts [people] [posts] [wares] [clips] [chat] [gifts] [market] [shop] [food] [stickers] [music] [cat-blink] [dunes …]`.
 * Needs Chromium (CHROMIUM names another one), and ffmpeg for clips and music.
 */
import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { seedPeople } from '../localserver/core/people';
import { type Clip, clips, type Picture, pictures, wares } from '../localserver/core/pictures';
import { cards } from './media/cards';
import { foodPictures } from './media/food';
import { giftPictures } from './media/gifts';
import { blurredMap, nobody } from './media/market';
import { music, perform, SAMPLES } from './media/music';
import { makeChatFiles } from './media/chat';
import { looks, signs } from './media/people';
import { portrait } from './media/portraits';
import { films, scenes, wareScenes } from './media/scenes';
import { film } from './media/shader';
import { shopPictures } from './media/shop';
import { stickerPictures } from './media/stickers';

/**
 * Counted from this script and not from the directory the command runs in, so the tool works from
 * any place.
 */
const folder = resolve(import.meta.dirname, '../localserver/media');
/**
 * Frames per second. The encoder's `-framerate` and the time given to each frame both use it, so a
 * movement plays at the speed it was drawn: frame 12 shows the scene at 0.5 s.
 */
const RATE = 24;

/**
 * Gives back JPEG bytes and leaves the writing to the caller. The margin is taken off and the svg
 * stretched to the window, otherwise a white edge would show. The page keeps this window size
 * afterwards, so other drawers set their own first.
 */
async function drawSvg(page: Page, svg: string, width: number, height: number) {
  await page.setViewportSize({ width, height });
  await page.setContent(`<style>body{margin:0}svg{display:block;width:100vw;height:100vh}</style>${svg}`);
  return page.screenshot({ type: 'jpeg', quality: 82 });
}

/**
 * The drawing shrinks about its centre: 0 moves to 14 and 200 to 186, which leaves a rim of 14
 * units of the ground.
 */
const sign = ([from, to, drawing]: [
  string,
  string,
  string,
]) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
  <defs><linearGradient id="ground" x2=".6" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
  <rect width="200" height="200" fill="url(#ground)"/><g transform="translate(100 100) scale(.86) translate(-100 -100)">${drawing}</g></svg>`;

/**
 * A name found in `signs` gets a sign, the others a portrait. The number handed to `portrait`
 * counts people without an image too, so putting someone in earlier shifts it for those after.
 */
async function drawPeople(page: Page) {
  for (const [index, { name, image }] of seedPeople().entries()) {
    if (image)
      writeFileSync(
        resolve(folder, image.replace('uploads/', '')),
        await drawSvg(page, signs[name] ? sign(signs[name]) : portrait(looks[name], index + 1), 256, 256),
      );
  }
}

async function drawPicture(page: Page, name: Picture) {
  const [width, height] = pictures[name];
  const code = scenes[name];
  // A scene wins over a card of the same name. A picture with no scene must therefore have an
  // entry in `cards`.
  const bytes = code
    ? await (
        await film(page, { code, width, height, samples: 5 })
      )(0, 0.74)
    : await drawSvg(page, cards[name], width, height);
  writeFileSync(resolve(folder, `posts/${name}.jpg`), bytes);
}

/**
 * Writes a still taken at second 1, then pipes the frames as JPEGs straight into ffmpeg, with no
 * frame files on disk.
 */
async function drawClip(page: Page, name: Clip) {
  const [width, height, seconds] = clips[name];
  const [code, sound] = films[name];
  // Flat scenes have smooth edges of their own.
  const draw = await film(page, { code, width, height, samples: code.includes('march(') ? 2 : 1 });
  writeFileSync(resolve(folder, `clips/${name}.jpg`), await draw(1, 0.8));
  // Input one is the piped pictures, input two a generated sound. `-t` ends the output at the
  // clip's length, and the fade out fills the last half second: for 6 seconds it starts at 5.5.
  // With `yuv420p` the width and height must be even, and `+faststart` puts the index first so
  // that playing can begin before the whole file has arrived.
  const encoder = spawn(
    'ffmpeg',
    [
      '-y',
      '-loglevel',
      'error',
      '-f',
      'image2pipe',
      '-framerate',
      String(RATE),
      '-c:v',
      'mjpeg',
      '-i',
      '-',
      '-f',
      'lavfi',
      '-i',
      `${sound},afade=d=0.3,afade=t=out:st=${seconds - 0.5}:d=0.5`,
      '-t',
      String(seconds),
      '-c:v',
      'libx264',
      '-preset',
      'veryslow',
      '-crf',
      '31',
      '-pix_fmt',
      'yuv420p',
      '-c:a',
      'aac',
      '-b:a',
      '48k',
      '-ac',
      '1',
      '-ar',
      '44100',
      '-movflags',
      '+faststart',
      resolve(folder, `clips/${name}.mp4`),
    ],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  // Listening starts before the first frame is written, so an encoder that ends early is not
  // missed.
  const ended = once(encoder, 'close').then(([failed]) => {
    if (failed) throw new Error(`ffmpeg could not make ${name}`);
  });
  for (let frame = 0; frame < seconds * RATE; frame += 1) {
    // `write` returns false when the pipe's buffer is full, and waiting for `drain` keeps frames
    // from piling up in memory. An ffmpeg that has died would never drain, hence the race with
    // `ended`.
    if (!encoder.stdin.write(await draw(frame / RATE, 0.95))) await Promise.race([once(encoder.stdin, 'drain'), ended]);
  }
  // Closing the pipe tells ffmpeg that no more pictures come; the file is finished once `ended`
  // settles.
  encoder.stdin.end();
  await ended;
}

/**
 * Saved as PNG without the page's white ground, so what the svg leaves empty stays transparent.
 */
async function drawCutOuts(page: Page, group: string, side: number, drawings: string[][]) {
  await page.setViewportSize({ width: side, height: side });
  for (const [name, svg] of drawings) {
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${svg}`);
    await page.screenshot({ path: resolve(folder, `${group}/${name}.png`), omitBackground: true });
  }
}

/** Paths count from the folder of the media. */
const ffmpeg = (options: string, input?: Buffer) =>
  execFileSync('ffmpeg', `-y -loglevel error ${options}`.split(' '), { cwd: folder, input });

/**
 * The last two steps scale `posts/villa-evening.jpg`, so that picture must have been drawn in this
 * run or an earlier one.
 */
async function drawMarket(page: Page) {
  await page.setViewportSize({ width: 170, height: 120 });
  await page.setContent(`<style>body{margin:0}svg{display:block;height:100vh}</style>${blurredMap}`);
  await page.screenshot({ path: resolve(folder, '../../assets/map/map-blur.png'), omitBackground: true });
  ffmpeg('-i - property_temp/14722261-17c91o.webp', await drawSvg(page, nobody, 160, 160));
  ffmpeg('-i posts/villa-evening.jpg -vf scale=320:-1 property_temp/sample.webp');
  ffmpeg('-i posts/villa-evening.jpg -vf scale=720:-1 -q:v 6 ../../assets/sample-home.jpg');
}

async function main() {
  const named = process.argv.slice(2);
  // No arguments means everything. Otherwise a thing is drawn if its own name or its group is
  // given; a word that matches nothing raises no error.
  const wanted = (name: string, group: string) => !named.length || named.includes(name) || named.includes(group);
  for (const group of ['people', 'posts', 'wares', 'clips', 'gifts', 'stickers', 'music'])
    mkdirSync(resolve(folder, group), { recursive: true });
  // `playwright-core` brings no browser of its own, and SwiftShader lets WebGL run without a
  // graphics card.
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--no-sandbox', '--enable-unsafe-swiftshader'],
  });
  try {
    // One page serves every drawing, so the steps must wait for one another.
    const page = await browser.newPage();
    if (wanted('', 'people')) await drawPeople(page);
    for (const name of Object.keys(pictures) as Picture[]) if (wanted(name, 'posts')) await drawPicture(page, name);
    for (const [name, [width, height]] of Object.entries(wares)) {
      if (!wanted(name, 'wares')) continue;
      const draw = await film(page, { code: wareScenes[name], width, height });
      writeFileSync(resolve(folder, `wares/${name}.jpg`), await draw(0, 0.76));
    }
    for (const name of Object.keys(clips) as Clip[]) if (wanted(name, 'clips')) await drawClip(page, name);
    // Cut from the finished clip without encoding again, so it has to come after the clips.
    if (wanted('cat-blink', 'clips'))
      ffmpeg('-i clips/ginger-cat.mp4 -t 2 -c copy -movflags +faststart clips/cat-blink.mp4');
    if (wanted('', 'market')) await drawMarket(page);
    if (wanted('', 'shop'))
      for (const [path, { svg, width, height }] of Object.entries(shopPictures()))
        writeFileSync(resolve(import.meta.dirname, `../${path}.jpg`), await drawSvg(page, svg, width, height));
    if (wanted('', 'food'))
      for (const [name, { svg, width, height }] of Object.entries(foodPictures()))
        writeFileSync(resolve(folder, `food/${name}.jpg`), await drawSvg(page, svg, width, height));
    if (wanted('', 'gifts')) await drawCutOuts(page, 'gifts', 128, giftPictures);
    if (wanted('', 'stickers')) await drawCutOuts(page, 'stickers', 280, stickerPictures);
    // Raw samples carry no header, so the format and rate must stand before `-i` and match what
    // `perform` gives.
    for (const { name, lines, seconds, bits } of music)
      if (wanted(name, 'music'))
        ffmpeg(
          `-f f32le -ar ${SAMPLES} -i - -b:a ${bits} -movflags +faststart music/${name}.m4a`,
          perform(lines, seconds),
        );
    if (wanted('', 'chat')) await makeChatFiles(page, resolve(folder, 'chat'));
  } finally {
    // Runs after a failure too, so no Chromium is left behind.
    await browser.close();
  }
}

void main();
