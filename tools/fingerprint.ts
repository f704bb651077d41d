import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
// The dictionaries are among the sources.
import './phrases';

const root = resolve(import.meta.dirname, '..');
const app = ['src', 'assets', 'index.ts', 'app.json', 'metro.config.js', 'package-lock.json'];

function* filesOf(path: string): Generator<string> {
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) return yield path;
  for (const name of readdirSync(path).sort()) yield* filesOf(join(path, name));
}

/** Tells one state of the app's sources from another; `more` are the files and folders that only one build reads. */
export function fingerprint(more: string[]) {
  const hash = createHash('sha1');
  for (const source of [...app, ...more])
    for (const file of filesOf(join(root, source))) hash.update(file.slice(root.length)).update(readFileSync(file));
  return hash.digest('hex');
}
