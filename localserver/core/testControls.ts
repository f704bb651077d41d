import { id, optional } from './input';
import { type Call, refuse } from './request';
import type { World } from './world';

/** The device that a `/test/*` call is about: the app's "x-device-id", which a browser stores as "device-id". */
export const deviceIdOf = (call: Call & { input: { device?: string } }) => call.input.device ?? call.device;
export const deviceField = { device: optional(id) };

/** A person by id, e-mail address or mobile number. */
export const personOf = (world: World, login: string) =>
  world.person(login) ?? world.findByLogin(login) ?? refuse(404, `Nobody is known as ${login}`);
