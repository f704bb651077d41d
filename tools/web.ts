import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fingerprint } from './fingerprint';
import { splitShared } from './splitShared';

const root = resolve(import.meta.dirname, '..');
const folder = join(root, 'dist-web');
const stamp = join(folder, '.built');

/** Builds the app for the browser unless that was done since the last change. Gives back its folder. */
export function buildWeb() {
  const wanted = fingerprint(['tools/web.ts', 'tools/splitShared.ts']);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return folder;
  console.log('Building the app for the browser…');
  execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist-web'], {
    cwd: root,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', NODE_ENV: 'production', CI: '1' },
  });
  splitShared(folder);
  writeFileSync(stamp, wanted);
  return folder;
}
