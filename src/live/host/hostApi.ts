import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { accepted, isGone } from '#/core/net/http';
import { flag, group, maybe, maybeText, number, rowsOf, text } from '#/core/net/schemas';
import { streamPath } from '../room/liveApi';
import { LiveInvitee, LiveRecording, LiveSummary, noRecording, type OwnStream } from './records';

const Created = group({
  success: flag,
  message: text,
  token: text,
  data: group({ _id: maybeText, channelName: text }),
});

export async function createStream(hostId: string) {
  const channelName = `room_${Math.floor(Math.random() * 10_000)}`;
  const title = 'Welcome to my Live Stream!';
  return v.parse(Created, (await apiClient.post('/apis/live/create-stream', { hostId, channelName, title })).data);
}

/** Never fails; gives the summary where the server has one. */
export async function endStream({ hostId, channelName, streamId }: OwnStream) {
  const ended = streamId && (await apiClient.post(`${streamPath(streamId)}/end`).catch(() => undefined));
  if (ended) return v.parse(group({ summary: maybe(LiveSummary) }), ended.data).summary;
  await apiClient.post('/apis/live/end-stream', { hostId, channelName, status: 'ended' }).catch(() => undefined);
}

export const answerSeat = (streamId: string, targetId: string, action: 'approve' | 'reject') =>
  accepted(apiClient.post(`${streamPath(streamId)}/seats/respond`, { targetId, action }));

export async function fetchInvitable(streamId: string, q: string, signal: AbortSignal) {
  const { data } = await apiClient.get(`${streamPath(streamId)}/invitable`, { params: { q, limit: 50 }, signal });
  return v.parse(group({ people: rowsOf(LiveInvitee) }), data).people;
}

export async function invite(streamId: string, whom: { all: true } | { userIds: string[] }) {
  const { data } = await apiClient.post(`${streamPath(streamId)}/invite`, whom);
  return v.parse(group({ invited: number, message: text }), data);
}

const recordingPath = (streamId: string) => `${streamPath(streamId)}/recording`;

export const startRecording = (streamId: string) => apiClient.post(`${recordingPath(streamId)}/start`);

export async function fetchRecording(streamId: string) {
  const { data } = await apiClient.get(recordingPath(streamId));
  return v.parse(group({ recording: maybe(LiveRecording) }), data).recording;
}

/** The same where it may be gone: the server then needn't know of it any more. */
export const fetchRecordingLeft = (streamId: string) =>
  fetchRecording(streamId).catch((error) => {
    if (isGone(error)) return noRecording;
    throw error;
  });

export const saveRecording = (streamId: string, caption: string) =>
  accepted(apiClient.post(`${recordingPath(streamId)}/save`, { caption: caption.trim() || undefined }));

export const deleteRecording = (streamId: string) => accepted(apiClient.delete(recordingPath(streamId)));
