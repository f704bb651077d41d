import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import vm from 'node:vm';
import { expect, onTestFinished, test } from 'vitest';
import { splitShared } from './splitShared';

const SCRIPTS = '/_expo/static/js/web/';
const [TIMELINE, EDITOR, CAMERA, BUTTON, LIBRARY, NOTICE] = [1, 2, 3, 4, 5, 6];

const module = (id: number, needs: object, body = '') =>
  `__d(function(g,r,i,a,m,e,d){${body}},${id},${JSON.stringify(needs)});\n`;

const paths = { 1: `${SCRIPTS}Timeline.js`, 2: `${SCRIPTS}Editor.js`, 3: `${SCRIPTS}Camera.js` };
const opened = [TIMELINE, EDITOR, CAMERA, NOTICE];
const built = {
  index: module(0, { ...opened, paths }, opened.map((_, place) => `r(d[9])(d[${place}],d.paths);`).join('')),
  Timeline: module(TIMELINE, { ...[BUTTON], paths: { 7: `${SCRIPTS}worker-1.js` } }),
  Editor: module(EDITOR, [BUTTON, LIBRARY]),
  'worker-1': `var start;${module(7, [])}`,
  Camera: module(CAMERA, [LIBRARY, NOTICE]),
  __common: module(BUTTON, []) + module(LIBRARY, [], ';'.repeat(100_000)) + module(NOTICE, [BUTTON]),
};

test.each([
  ['the timeline', TIMELINE, [BUTTON, TIMELINE]],
  ['a screen with a library', EDITOR, [LIBRARY, BUTTON, EDITOR]],
  ['what another screen imports plainly', NOTICE, [BUTTON, NOTICE]],
])('opening %s loads what it needs and no more', async (_, id, wanted) => {
  const folder = mkdtempSync(join(tmpdir(), 'web-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  mkdirSync(join(folder, SCRIPTS), { recursive: true });
  for (const [name, code] of Object.entries(built)) writeFileSync(join(folder, SCRIPTS, `${name}.js`), code);
  writeFileSync(join(folder, 'index.html'), `<script src="${SCRIPTS}__common.js" defer></script>`);
  splitShared(folder);
  expect(readFileSync(join(folder, SCRIPTS, 'worker-1.js'), 'utf8')).toBe(built['worker-1']);

  const defined = new Map<number, any>();
  const page = vm.createContext({ __d: (_code: unknown, key: number, needs: object) => defined.set(key, needs) });
  const run = (path: string) =>
    vm.runInContext(readFileSync(join(folder, path.split('?')[0]), 'utf8').replace(/<\/?script>/g, ''), page);
  run('index.html');
  run(`${SCRIPTS}index.js`);
  Object.assign(page, { run });
  await vm.runInContext(`__loadBundleAsync = run; __loadBundleAsync("${defined.get(0).paths[id]}")`, page);
  expect([...defined.keys()].sort()).toEqual([0, ...wanted].sort());
});
