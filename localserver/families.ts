import type { OpenRoutes, Routes } from './call';
import * as auth from './auth';
import * as control from './control';

/** Every family of addresses. */
const families: { routes?: Routes; open?: OpenRoutes }[] = [auth, control];

export const routes: Routes = Object.assign({}, ...families.map((family) => family.routes));
export const open: OpenRoutes = Object.assign({}, ...families.map((family) => family.open));
