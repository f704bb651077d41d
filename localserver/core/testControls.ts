import { type Call, refuse } from './request';
import type { World } from './world';

/** The device that a `/test/*` call is about: the app's "x-device-id", which a browser stores as "device-id". */
export const deviceIdOf = ({ body, query, device }: Call) => String(body.device ?? query.device ?? device);

/** A person by id, e-mail address or mobile number. */
export const personOf = (world: World, login: unknown) =>
  world.person(login) ?? world.findByLogin(String(login)) ?? refuse(404, `Nobody is known as ${login}`);
