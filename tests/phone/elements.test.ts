import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import vm from 'node:vm';
import { expect, test } from 'vitest';

test('elements pass the rewrites in what is built for the phone, too', () => {
  const folder = mkdtempSync(join(tmpdir(), 'phone-'));
  const bundle = join(folder, 'bundle.js');
  execFileSync(
    'npx',
    [
      'expo',
      'export:embed',
      '--platform',
      'android',
      '--dev',
      'false',
      '--minify',
      'false',
      '--entry-file',
      'tests/phone/entry.tsx',
      '--bundle-output',
      bundle,
    ],
    {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, NODE_ENV: 'production', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    },
  );

  // Without a phone's own parts: the entry needs none.
  const phone: Record<string, unknown> = vm.createContext({ console, setTimeout, performance });
  Object.assign(phone, { global: phone, window: phone });
  vm.runInContext(readFileSync(bundle, 'utf8'), phone);
  rmSync(folder, { recursive: true });
  expect(phone.created).toEqual(['written!', 'called!']);
});
