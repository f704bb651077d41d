import * as v from 'valibot';
import { flag, id, maybeNumber, number, rowsOf, text } from '#/core/net/schemas';
import { shorten } from '#/core/shorten';

/** A device says what it likes about itself, and its name is quoted in alerts. */
const shortText = v.pipe(text, v.transform(shorten));

/** A device on which the account is signed in. */
const DeviceSession = v.object({
  sid: id,
  deviceName: shortText,
  platform: text,
  /** The one that asks. */
  current: flag,
  lastActiveAt: text,
  location: shortText,
});
export type DeviceSession = v.InferOutput<typeof DeviceSession>;

/** A past sign-in. */
const LoginRecord = v.object({
  _id: id,
  deviceName: shortText,
  platform: text,
  location: shortText,
  createdAt: text,
  method: text,
  /** From a device that the account had not been used on. */
  isNewDevice: flag,
});
export type LoginRecord = v.InferOutput<typeof LoginRecord>;

export const SessionsReply = v.object({ sessions: rowsOf(DeviceSession) });

export const HistoryReply = v.object({
  history: rowsOf(LoginRecord),
  /** Of all pages. */
  total: number,
  page: maybeNumber,
});
