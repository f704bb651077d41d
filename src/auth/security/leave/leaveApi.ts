import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted } from '#/core/net/http';
import { text } from '#/core/net/schemas';

const LeaveReply = v.fallback(v.object({ note: text }), { note: '' });

/** Gives back what the server has to tell the user about it, if anything. */
export async function leaveAccount(
  way: 'deactivate' | 'delete',
  body: { password?: string; confirm?: string; reason?: string },
) {
  const { data } = await accepted(apiClient.post(apiPath`/apis/profile/account/${way}`, body));
  return v.parse(LeaveReply, data).note;
}
