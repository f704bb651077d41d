import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { rowsOf } from '#/core/net/schemas';
import { useUser } from '#/core/session/UserProvider';

const MentionCandidate = v.object({
  _id: v.string(),
  name: v.nullish(v.string(), ''),
  /** Without the at sign. */
  handle: v.string(),
  image: v.nullish(v.string()),
  verifiedBadge: v.nullish(v.boolean(), false),
});
export type MentionCandidate = v.InferOutput<typeof MentionCandidate>;

const Suggested = v.object({ users: rowsOf(MentionCandidate) });

async function suggest(q: string, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/engagement/mentions/suggest', { params: { q, limit: 6 }, signal });
  return v.parse(Suggested, data).users;
}

/** Who may be meant by the beginning of a name, asked for when the typing pauses. */
export function useMentionSuggestions(query: string) {
  const { user } = useUser();
  const [asked, setAsked] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setAsked(query), 200);
    return () => clearTimeout(timer);
  }, [query]);

  const { data: users = [], isFetching } = useQuery({
    queryKey: [user?._id ?? '', 'mentions', asked],
    queryFn: ({ signal }) => suggest(asked ?? '', signal),
    enabled: asked !== undefined,
    // The former ones stay until there are others.
    placeholderData: keepPreviousData,
  });
  return { users, loading: isFetching };
}
