import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { currentUserId } from '#/core/session/storedUser';
import { AnsweredCall, type CallKind, StartedCall } from './records';

const post = async (path: string, body?: object) =>
  (await apiClient.post(path, { userId: await currentUserId(), ...body })).data;

export const callsApi = {
  start: async (to: string, kind: CallKind, conversationId?: string) =>
    v.parse(StartedCall, await post('/apis/messaging/calls', { to, kind, conversationId })),
  answer: async (callId: string) => v.parse(AnsweredCall, await post(apiPath`/apis/messaging/calls/${callId}/answer`)),
  decline: (callId: string) => post(apiPath`/apis/messaging/calls/${callId}/decline`),
  end: (callId: string) => post(apiPath`/apis/messaging/calls/${callId}/end`),
  media: (callId: string, micOn: boolean, cameraOn: boolean) =>
    post(apiPath`/apis/messaging/calls/${callId}/media`, { micOn, cameraOn }),
};
