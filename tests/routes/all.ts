import { readdirSync } from 'node:fs';
import { routes } from '#/main/rooms';
import type { Visits } from './visit';

const rooms = readdirSync(import.meta.dirname).filter((file) => !['all.ts', 'visit.ts'].includes(file));
const files: { visits: Visits }[] = await Promise.all(rooms.map((file) => import(/* @vite-ignore */ `./${file}`)));
const visits: Visits = Object.assign({}, ...files.map((file) => file.visits));

const only = process.env.ROUTES?.split(',');

/** Every route, with what its room says about opening it. `ROUTES=A,B` leaves only those. */
export const allRoutes = routes
  .filter((row) => !only || only.includes(row.name))
  .map(({ name }) => ({ name, ...visits[name] }));
