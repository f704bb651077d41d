import { readdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Events, OpenRoutes, Routes, UserConnection } from './request';
import type { World } from './world';

/** What a file named `routes.ts` or `…Routes.ts` may export. It is found by that name: no list has to name it. */
export interface RoutesFile {
  routes?: Routes;
  openRoutes?: OpenRoutes;
  events?: Events;
  onConnect?: (connection: UserConnection) => void;
  onDisconnect?: (connection: UserConnection) => void;
  /** Runs at the start, for what a room adds to the people or to another room's state. Its own is a `roomState`. */
  seed?: (world: World) => void;
}

export type LoadedFile = RoutesFile & { file: string };

const root = resolve(import.meta.dirname, '..');

export async function loadRooms() {
  const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter((file) => /[rR]outes\.ts$/.test(file));
  const loaded: LoadedFile[] = [];
  for (const file of files.sort()) {
    const exported: RoutesFile = await import(/* @vite-ignore */ pathToFileURL(join(root, file)).href);
    if (!exported.routes && !exported.openRoutes && !exported.events)
      throw new Error(`${file} exports none of routes, openRoutes and events`);
    loaded.push({ ...exported, file });
  }
  return loaded;
}
