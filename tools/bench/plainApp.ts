import { execFileSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

const root = resolve(import.meta.dirname, '../..');

const around = (screen: string) => `
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { FlatList, Text, View } from 'react-native';
${screen}
registerRootComponent(createStaticNavigation(createNativeStackNavigator({ screens: { Screen } })));
`;

/** Builds the least that an app with this navigation and one `Screen` can be, for as long as it is measured. */
export async function withPlainApp<Result>(screen: string, measure: (web: string) => Promise<Result>) {
  const folder = mkdtempSync(join(tmpdir(), 'plain-app-'));
  writeFileSync(join(folder, 'index.tsx'), around(screen));
  writeFileSync(join(folder, 'package.json'), JSON.stringify({ name: 'plain', main: 'index.tsx' }));
  writeFileSync(
    join(folder, 'app.json'),
    JSON.stringify({
      expo: { name: 'plain', slug: 'plain', platforms: ['web'], web: { bundler: 'metro', output: 'single' } },
    }),
  );
  cpSync(join(root, 'metro.config.js'), join(folder, 'metro.config.js'));
  symlinkSync(join(root, 'node_modules'), join(folder, 'node_modules'));
  execFileSync('node_modules/.bin/expo', ['export', '--platform', 'web', '--output-dir', 'dist'], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  const result = await measure(join(folder, 'dist'));
  rmSync(folder, { recursive: true });
  return result;
}
