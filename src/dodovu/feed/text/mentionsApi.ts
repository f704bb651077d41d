import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { flag, id, maybeText, rowsOf } from '#/core/net/schemas';
import { personName } from '../records';

const MentionCandidate = v.object({
  _id: id,
  name: personName,
  /** Without the at sign. */
  handle: id,
  image: maybeText,
  verifiedBadge: flag,
});
export type MentionCandidate = v.InferOutput<typeof MentionCandidate>;

export async function fetchMentionCandidates(q: string, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/engagement/mentions/suggest', { params: { q, limit: 6 }, signal });
  return v.parse(v.object({ users: rowsOf(MentionCandidate) }), data).users;
}
