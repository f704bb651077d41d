import * as v from 'valibot';
import { id, maybeText, number, text } from '#/core/net/schemas';

export type CallKind = 'audio' | 'video';

export interface Peer {
  _id?: string;
  name?: string;
  image?: string;
}

export interface CallScreenParams {
  callId: string;
  channelName?: string;
  kind?: CallKind;
  /** `token`, `uid` and `appId` are the caller's; the callee gets them by answering. */
  token?: string;
  uid?: number;
  appId?: string;
  peer?: Peer;
  incoming?: boolean;
  /** "Answer" was pressed on the notification. */
  autoAnswer?: boolean;
}

const credentials = { token: maybeText, uid: number, appId: maybeText };

export const StartedCall = v.object({ ...credentials, call: v.object({ _id: id, channelName: text }) });

export const AnsweredCall = v.object({
  ...credentials,
  call: v.fallback(v.object({ channelName: text }), { channelName: '' }),
});

export const IncomingCall = v.object({
  callId: v.pipe(v.union([id, v.number()]), v.transform(String)),
  channelName: text,
  kind: v.fallback(v.picklist(['audio', 'video']), 'audio'),
  from: v.fallback(v.object({ _id: maybeText, name: maybeText, image: maybeText }), {}),
});
