import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fingerprint } from './fingerprint';

const root = resolve(import.meta.dirname, '..');
const folder = join(root, 'dist-web');
const stamp = join(folder, '.built');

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
  const wanted = fingerprint(['tools/web.ts']);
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
