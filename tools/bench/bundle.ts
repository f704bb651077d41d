import { resolve } from 'node:path';
import { build } from 'esbuild';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';

const root = resolve(import.meta.dirname, '../..');

/** Calls the functions of one module in a browser, built as in a finished app: no development checks. */
export async function inBrowser<Module>(file: string) {
  const { outputFiles } = await build({
    entryPoints: [resolve(root, file)],
    write: false,
    bundle: true,
    format: 'iife',
    globalName: 'measured',
    jsx: 'automatic',
    logLevel: 'error',
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
    alias: { 'react-native': 'react-native-web', expo: 'expo-modules-core' },
    tsconfigRaw: { compilerOptions: { jsx: 'react-jsx', paths: { '#/*': [`${root}/src/*`] } } },
    loader: { '.js': 'jsx', '.ttf': 'empty', '.png': 'empty' },
    define: {
      __DEV__: 'false',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
      global: 'globalThis',
    },
  });
  const server = await startServer();
  const browser = await launchBrowser();
  const page = await browser.newPage();
  await page.route(`${server.url}/`, (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }));
  await page.goto(server.url);
  await page.addScriptTag({ content: outputFiles[0].text });

  type Functions = { [Name in keyof Module]: Module[Name] extends (...args: any[]) => any ? Module[Name] : never };
  return {
    call: <Name extends keyof Functions & string>(
      name: Name,
      ...args: Parameters<Functions[Name]>
    ): Promise<Awaited<ReturnType<Functions[Name]>>> =>
      page.evaluate(([asked, given]) => (globalThis as any).measured[asked](...given), [name, args] as [string, any[]]),
    close: async () => {
      await browser.close();
      await server.close();
    },
  };
}
