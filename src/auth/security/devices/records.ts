import * as v from 'valibot';
import { rowsOf } from '#/core/net/schemas';

const text = v.nullish(v.string(), '');

/** A device on which the account is signed in. */
const DeviceSession = v.object({
  sid: v.string(),
  deviceName: text,
  platform: text,
  /** The one that asks. */
  current: v.nullish(v.boolean(), false),
  lastActiveAt: text,
  location: text,
});
export type DeviceSession = v.InferOutput<typeof DeviceSession>;

/** A past sign-in. */
const LoginRecord = v.object({
  _id: v.string(),
  deviceName: text,
  platform: text,
  location: text,
  createdAt: text,
  method: text,
  /** From a device that the account had not been used on. */
  isNewDevice: v.nullish(v.boolean(), false),
});
export type LoginRecord = v.InferOutput<typeof LoginRecord>;

export const SessionsReply = v.object({ sessions: rowsOf(DeviceSession) });

export const HistoryReply = v.object({
  history: rowsOf(LoginRecord),
  /** Of all pages. */
  total: v.nullish(v.number(), 0),
  page: v.nullish(v.number(), 1),
});
