import { resolve } from 'node:path';
import { build } from 'esbuild';

const root = resolve(import.meta.dirname, '../..');
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

/** Loads one of the app's modules into Node as it runs in a finished app: the browser's forms, no development checks. */
export async function loadBuilt<Module>(file: string): Promise<Module> {
  const outfile = resolve(root, 'node_modules/.cache/bench', `${file.replace(/\W/g, '-')}-${Date.now()}.cjs`);
  await build({
    entryPoints: [resolve(root, file)],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'cjs',
    jsx: 'automatic',
    logLevel: 'error',
    resolveExtensions: extensions,
    mainFields: ['browser', 'module', 'main'],
    alias: { 'react-native': 'react-native-web', expo: 'expo-modules-core' },
    tsconfigRaw: { compilerOptions: { jsx: 'react-jsx', paths: { '#/*': [`${root}/src/*`] } } },
    loader: { '.js': 'jsx', '.ttf': 'empty', '.png': 'empty' },
    define: { __DEV__: 'false', 'process.env.NODE_ENV': '"production"', 'process.env.EXPO_OS': '"web"' },
  });
  return (await import(outfile)).default;
}
