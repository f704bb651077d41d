import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const SCRIPTS = '/_expo/static/js/web/';
/** Less code than this isn't worth a request of its own. */
const SMALLEST_PIECE = 30_000;

interface Module {
  id: number;
  code: string;
  /** The modules that it imports plainly. */
  needs: number[];
  /** Those that it loads by `import()`, with their files. */
  paths: Record<number, string>;
}

/** Metro writes each module as `__d(function…,id,dependencies);`. */
function readModule(code: string, isShared: (id: number) => boolean): Module {
  const end = [...code.matchAll(/\},(\d+),(\[[\d,]*\]|\{"[^()]*\})\);$/gm)].at(-1)!;
  const { paths = {}, ...listed }: Record<number, number> & Partial<Pick<Module, 'paths'>> = { ...JSON.parse(end[2]) };
  const lazy = [...code.matchAll(/\(([\w$]+)\[(\d+)\],\1\.paths/g)].map((call) => Number(call[2]));
  const needs = Object.values(listed).filter((_, place) => !lazy.includes(place));

  // What one file loads by `import()` and another imports plainly has no file of its own. It gets one.
  const homeless = lazy.map((place) => listed[place]).filter((id) => isShared(id) && !paths[id]);
  for (const id of homeless) paths[id] = `${SCRIPTS}module-${id}.js`;
  const ending = homeless.length ? `},${end[1]},${JSON.stringify({ ...listed, paths })});` : end[0];
  return { id: Number(end[1]), code: code.replace(end[0], () => ending), needs, paths };
}

const codeOf = (modules: Module[]) => modules.map(({ code }) => `${code.trimEnd()}\n`).join('');
const hashOf = (text: string) => createHash('md5').update(text).digest('hex').slice(0, 10);

/**
 * Expo puts all that any two screens share into one file, which the page loads first. Here every screen gets only what
 * it needs: much code with the same users (a library) becomes a file that they share, the rest is copied into theirs.
 */
export function splitShared(folder: string) {
  const read = (path: string) => readFileSync(join(folder, path), 'utf8');
  const write = (path: string, text: string) => writeFileSync(join(folder, path), text);
  const files = readdirSync(join(folder, SCRIPTS))
    .map((name) => SCRIPTS + name)
    .filter((path) => read(path).startsWith('__d('));
  const common = files.find((path) => path.includes('/__common'))!;
  const modulesOf = (path: string, isShared: (id: number) => boolean) =>
    read(path)
      .split(/^(?=__d\()/m)
      .map((code) => readModule(code, isShared));
  const sharedIds = new Set(modulesOf(common, () => false).map(({ id }) => id));
  const scripts = new Map(files.map((path) => [path, modulesOf(path, (id) => sharedIds.has(id))]));
  const shared = new Map(scripts.get(common)!.map((module) => [module.id, module]));
  const imported = new Map([...scripts.values()].flat().flatMap(({ paths }) => Object.entries(paths)));

  const users = new Map<Module, Set<string>>();
  function reach(id: number, path: string) {
    const module = shared.get(id);
    if (!module || users.get(module)?.has(path)) return;
    users.set(module, (users.get(module) ?? new Set<string>()).add(path));
    for (const need of module.needs) reach(need, path);
  }
  for (const [id, path] of imported) {
    reach(Number(id), path);
    for (const { needs } of scripts.get(path) ?? []) for (const need of needs) reach(need, path);
  }

  const groups = new Map<string, Module[]>();
  const copies: Record<string, Module[]> = {};
  const copy = (module: Module) => users.get(module)!.forEach((path) => (copies[path] ??= []).push(module));
  for (const [module, paths] of users) {
    const key = String([...paths]);
    // `import()` runs its module as soon as it is there, and one that missed a dependency fails for good. So such a
    // module is never in a piece, and a screen's own file comes after its pieces.
    if (imported.has(String(module.id))) copy(module);
    else groups.set(key, [...(groups.get(key) ?? []), module]);
  }

  const pieces: Record<string, string[]> = {};
  for (const [key, modules] of groups) {
    const code = codeOf(modules);
    if (code.length < SMALLEST_PIECE) modules.forEach(copy);
    else {
      const piece = `${SCRIPTS}shared-${hashOf(code)}.js`;
      write(piece, code);
      for (const path of key.split(',')) (pieces[path] ??= []).push(piece);
    }
  }
  // A worker (SQLite's) is a whole program of its own, and stays as it is.
  const isWorker = (path: string) => path.startsWith(`${SCRIPTS}worker-`);
  for (const path of new Set([...files, ...imported.values()].filter((one) => !isWorker(one))))
    write(path, codeOf([...(copies[path] ?? []), ...(scripts.get(path) ?? [])]));

  // A file's name no longer tells all that is in it: the query keeps a browser from using an old one.
  const loader = `<script>{
    let load;
    const pieces = ${JSON.stringify(pieces)};
    const loadScreen = (path) => Promise.all((pieces[path] ?? []).map(load)).then(() => load(path + '?${Date.now()}'));
    Object.defineProperty(globalThis, '__loadBundleAsync', { get: () => load && loadScreen, set: (next) => { load = next; } });
  }</script>`;
  write(
    'index.html',
    read('index.html').replace(`<script src="${common}" defer></script>`, () => loader),
  );
  rmSync(join(folder, common));
}
