import type { Events, OpenRoutes, Routes } from './call';
import * as analytics from './analytics';
import * as auth from './auth';
import * as campaigns from './campaigns';
import * as control from './control';
import * as delivery from './delivery';
import * as devices from './devices';
import * as engagement from './engagement';
import * as feed from './feed';
import * as language from './language';
import * as live from './live';
import * as messaging from './messaging';
import * as notificationCentre from './notificationCentre';
import * as places from './places';
import * as posting from './posting';
import * as professional from './professional';
import * as property from './property';
import * as relations from './relations';
import * as safety from './safety';
import * as signup from './signup';
import * as twoFactor from './twoFactor';

/** Every family of addresses. */
const families: { routes?: Routes; open?: OpenRoutes; events?: Events }[] = [
  analytics,
  auth,
  campaigns,
  control,
  delivery,
  devices,
  engagement,
  feed,
  language,
  live,
  messaging,
  notificationCentre,
  places,
  posting,
  professional,
  property,
  relations,
  safety,
  signup,
  twoFactor,
];

export const routes: Routes = Object.assign({}, ...families.map((family) => family.routes));
export const open: OpenRoutes = Object.assign({}, ...families.map((family) => family.open));
export const events: Events = Object.assign({}, ...families.map((family) => family.events));
