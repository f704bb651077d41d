import type { Events, OpenRoutes, Routes } from './call';
import * as auth from './auth';
import * as control from './control';
import * as devices from './devices';
import * as messaging from './messaging';
import * as notifications from './notifications';
import * as signup from './signup';
import * as twoFactor from './twoFactor';

/** Every family of addresses. */
const families: { routes?: Routes; open?: OpenRoutes; events?: Events }[] = [
  auth,
  control,
  devices,
  messaging,
  notifications,
  signup,
  twoFactor,
];

export const routes: Routes = Object.assign({}, ...families.map((family) => family.routes));
export const open: OpenRoutes = Object.assign({}, ...families.map((family) => family.open));
export const events: Events = Object.assign({}, ...families.map((family) => family.events));
