import * as v from 'valibot';
import { flag, id, number, text } from '#/core/net/schemas';

export const LiveSummary = v.object({ durationSeconds: number, peakViewers: number, giftCoins: number });
export type LiveSummary = v.InferOutput<typeof LiveSummary>;

export const LiveInvitee = v.object({ _id: id, name: text, image: text, watching: flag, invited: flag });
export type LiveInvitee = v.InferOutput<typeof LiveInvitee>;

export const LiveRecording = v.object({ status: text, thumbnail: text, durationSeconds: number });
export type LiveRecording = v.InferOutput<typeof LiveRecording>;
export const noRecording: LiveRecording = { status: 'none', thumbnail: '', durationSeconds: 0 };

/** A stream that the server has created. */
export interface OwnStream {
  hostId: string;
  channelName: string;
  streamId?: string;
}
