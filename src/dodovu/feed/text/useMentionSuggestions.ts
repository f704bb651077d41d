import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useUser } from '#/core/session/UserProvider';
import { fetchMentionCandidates } from './mentionsApi';

/** Who may be meant by the beginning of a name, loaded when the typing pauses. */
export function useMentionSuggestions(query: string) {
  const { user } = useUser();
  const [term, setTerm] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setTerm(query), 200);
    return () => clearTimeout(timer);
  }, [query]);

  const { data: users = [], isFetching } = useQuery({
    queryKey: [user?._id ?? '', 'mentions', term],
    queryFn: ({ signal }) => fetchMentionCandidates(term ?? '', signal),
    enabled: term !== undefined,
    // The former ones stay until there are others.
    placeholderData: keepPreviousData,
  });
  return { users, loading: isFetching };
}
