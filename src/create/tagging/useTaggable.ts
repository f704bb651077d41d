import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { flag, id, maybeText, rowsOf, text } from '#/core/net/schemas';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import { useLastLoaded } from '../useLastLoaded';

const Taggable = v.object({ _id: id, name: text, image: maybeText, verifiedBadge: flag });
export type Taggable = v.InferOutput<typeof Taggable>;

async function fetchTaggable(q: string, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/feed/taggable', { params: { q, limit: 30 }, signal });
  return v.parse(v.object({ rows: rowsOf(Taggable) }), data).rows;
}

export function useTaggable() {
  const { typed, setTyped, term } = useSearchAsYouType({ delay: 250 });
  const { data, status, reload } = useServerData({
    name: ['taggable', term],
    load: (signal) => fetchTaggable(term, signal),
    gcTime: 0,
  });
  return { typed, setTyped, term, people: useLastLoaded(data), status, reload };
}
