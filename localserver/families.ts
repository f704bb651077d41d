import type { Events, OpenRoutes, Routes } from './call';
import * as analytics from './analytics';
import * as auth from './auth';
import * as control from './control';
import * as devices from './devices';
import * as language from './language';
import * as live from './live';
import * as messaging from './messaging';
import * as notifications from './notifications';
import * as places from './places';
import * as property from './property';
import * as signup from './signup';
import * as twoFactor from './twoFactor';

/** Every family of addresses. */
const families: { routes?: Routes; open?: OpenRoutes; events?: Events }[] = [
  analytics,
  auth,
  control,
  devices,
  language,
  live,
  messaging,
  notifications,
  places,
  property,
  signup,
  twoFactor,
];

export const routes: Routes = Object.assign({}, ...families.map((family) => family.routes));
export const open: OpenRoutes = Object.assign({}, ...families.map((family) => family.open));
export const events: Events = Object.assign({}, ...families.map((family) => family.events));
