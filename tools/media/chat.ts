/*
 * Writes two sample attachments into a folder: a five-second AAC voice note synthesised by ffmpeg,
 * and an A5 PDF printed from a small HTML menu in the given page.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Page } from 'playwright-core';

/** Somebody hums a few notes. */
const hum = "aevalsrc='0.3*abs(sin(PI*t*2))*sin(2*PI*t*(196+49*mod(floor(t*2)*3,5)))':d=5";

const menu = `<body style="font-family: Helvetica, sans-serif; margin: 64px"><h1>Winter menu</h1>
  <p>Luqaimat with date syrup</p><p>Saffron aseeda</p><p>Khanfaroosh with cardamom</p><p>Karak</p>`;

/** The voice note and the document of the seeded chats. */
export async function makeChatFiles(page: Page, folder: string) {
  // The folder has to exist before ffmpeg writes into it; with recursive, an existing folder is no
  // error.
  mkdirSync(folder, { recursive: true });
  const sound = ['-f', 'lavfi', '-i', hum, '-c:a', 'aac', '-b:a', '24k', '-movflags', '+faststart'];
  execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...sound, resolve(folder, 'voice-note.m4a')]);
  await page.setContent(menu);
  await page.pdf({ path: resolve(folder, 'menu.pdf'), format: 'A5' });
}
