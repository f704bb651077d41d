import type { OpenRoutes, Routes } from './call';
import * as auth from './auth';
import * as campaigns from './campaigns';
import * as control from './control';
import * as delivery from './delivery';
import * as engagement from './engagement';
import * as feed from './feed';
import * as posting from './posting';
import * as professional from './professional';
import * as relations from './relations';
import * as safety from './safety';

/** Every family of addresses. */
const families: { routes?: Routes; open?: OpenRoutes }[] = [auth, campaigns, control, delivery, engagement, feed, posting, professional, relations, safety];

export const routes: Routes = Object.assign({}, ...families.map((family) => family.routes));
export const open: OpenRoutes = Object.assign({}, ...families.map((family) => family.open));
