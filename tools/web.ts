import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import './phrases';

const root = resolve(import.meta.dirname, '..');
const folder = join(root, 'dist-web');
const stamp = join(folder, '.built');

const sources = ['src', 'tools/web.ts', 'assets', 'index.ts', 'app.json', 'metro.config.js', 'package-lock.json'];

function* filesOf(path: string): Generator<string> {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) return yield path;
  for (const name of readdirSync(path).sort()) yield* filesOf(join(path, name));
}

/** Tells one state of the app's sources from another. */
function fingerprint() {
  const hash = createHash('sha1');
  for (const source of sources)
    for (const file of filesOf(join(root, source))) hash.update(file.slice(root.length)).update(readFileSync(file));
  return hash.digest('hex');
}

/**
 * What several screens share is one file. Expo's page loads it before the app starts, though only later screens need it:
 * here it comes with the first of them.
 */
function loadSharedLater() {
  const page = join(folder, 'index.html');
  const later = (_tag: string, address: string) => `<script>{
    let load, shared;
    const fetchShared = () => new Promise((done, failed) => {
      const script = Object.assign(document.createElement('script'), { src: '${address}', onload: done });
      script.onerror = () => { shared = undefined; failed(new Error('No answer')); };
      document.head.append(script);
    });
    const loadScreen = (path) => (shared ??= fetchShared()).then(() => load(path));
    Object.defineProperty(globalThis, '__loadBundleAsync', { get: () => load && loadScreen, set: (next) => { load = next; } });
  }</script>`;
  writeFileSync(page, readFileSync(page, 'utf8').replace(/<script src="([^"]*__common[^"]*)" defer><\/script>/, later));
}

/** Builds the app for the browser unless that was done since the last change. Gives back its folder. */
export function buildWeb() {
  const wanted = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return folder;
  console.log('Building the app for the browser…');
  execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist-web'], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', NODE_ENV: 'production', CI: '1' },
  });
  loadSharedLater();
  writeFileSync(stamp, wanted);
  return folder;
}
