import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { id, text } from '#/core/net/schemas';

export const streamPath = (streamId: string) => apiPath`/apis/live/streams/${streamId}`;

export async function fetchAudienceToken(channelName: string) {
  const { data } = await apiClient.get('/apis/live/get-token', { params: { channelName } });
  return v.parse(v.object({ token: id }), data).token;
}

export async function fetchShareLink(streamId: string) {
  const { data } = await apiClient.get(`${streamPath(streamId)}/share`);
  return v.parse(v.object({ url: id, text }), data);
}
