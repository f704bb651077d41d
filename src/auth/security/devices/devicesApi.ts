import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted } from '#/core/net/http';
import { HistoryReply, SessionsReply } from './records';

export const deviceSessions = async () =>
  v.parse(SessionsReply, (await apiClient.get('/apis/safety/sessions')).data).sessions;

export async function loginHistory(asked: number) {
  const { data } = await apiClient.get('/apis/safety/login-history', { params: { page: asked, limit: 20 } });
  const { page = asked, ...reply } = v.parse(HistoryReply, data);
  return { ...reply, page };
}

export const signOutDevice = (sid: string) => accepted(apiClient.delete(apiPath`/apis/safety/sessions/${sid}`));

export const signOutOthers = () => accepted(apiClient.post('/apis/safety/sessions/revoke-others'));
