import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { number, rowsOf, text } from '#/core/net/schemas';

const PlaceSuggestion = v.object({
  placeId: text,
  name: text,
  label: text,
  /** "plendi" for a place that people have posted from. */
  source: text,
  posts: number,
});
export type PlaceSuggestion = v.InferOutput<typeof PlaceSuggestion>;

export async function fetchPlaceSuggestions(q: string, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/feed/places/autocomplete', { params: { q }, signal });
  return v.parse(v.object({ rows: rowsOf(PlaceSuggestion) }), data).rows;
}
