/**
 * Draws every picture of the local server's world anew: `npx tsx tools/make-media.ts [people]`.
 * Needs Chromium (CHROMIUM names another one), and ffmpeg for the clips.
 */
import { mkdirSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { seedPeople } from '../localserver/people';
import { looks, signs } from './media/people';
import { portrait } from './media/portraits';

const folder = resolve(import.meta.dirname, '../localserver/media');

async function save(page: Page, svg: string, path: string, width: number, height: number, quality = 82) {
  mkdirSync(dirname(path), { recursive: true });
  await page.setViewportSize({ width, height });
  await page.setContent(`<style>body{margin:0}svg{display:block;width:100vw;height:100vh}</style>${svg}`);
  await page.screenshot({ path, type: 'jpeg', quality });
}

const sign = ([from, to, drawing]: [string, string, string]) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200">
  <defs><linearGradient id="ground" x2=".6" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>
  <rect width="200" height="200" fill="url(#ground)"/><g transform="translate(100 100) scale(.86) translate(-100 -100)">${drawing}</g></svg>`;

async function people(page: Page) {
  for (const [index, person] of seedPeople().entries()) {
    if (!person.image) continue;
    const drawing = signs[person.name] ? sign(signs[person.name]) : portrait(looks[person.name], index + 1);
    await save(page, drawing, resolve(folder, person.image.replace('uploads/', '')), 256, 256);
  }
}

async function main() {
  const wanted = process.argv.slice(2);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium', args: ['--no-sandbox'] });
  try {
    const page = await browser.newPage();
    for (const [name, draw] of Object.entries({ people })) if (!wanted.length || wanted.includes(name)) await draw(page);
  } finally {
    await browser.close();
  }
}

void main();
