import * as v from 'valibot';
import type { Point } from '#/platform/MapView';
import { googlemapapi, MAPS_URL } from './config';
import { type Query, withQuery } from './net/apiPath';
import { HttpError, isGood, send } from './net/http';
import { id, rowsOf, text } from './net/schemas';

/**
 * Google answers a refusal with 200 too. It gets neither our token nor the device's headers. Addresses are English in
 * every language of the app: riders and sellers read them.
 */
async function ask(service: string, query: Query, signal?: AbortSignal) {
  const url = withQuery(`${MAPS_URL}/maps/api/${service}/json`, { ...query, language: 'en', key: googlemapapi });
  const { status, data } = await send({ method: 'GET', url, timeout: 10_000, signal });
  const good = isGood(status) && v.is(v.object({ status: v.picklist(['OK', 'ZERO_RESULTS']) }), data);
  if (!good) throw new HttpError('The maps service refused', status);
  return data;
}

const PlaceMatch = v.object({ place_id: id, description: text });
export type PlaceMatch = v.InferOutput<typeof PlaceMatch>;

/** `country` is a two-letter code in small letters. */
export async function searchPlaces(input: string, country?: string, signal?: AbortSignal) {
  const query = { input, components: country && `country:${country}` };
  return v.parse(v.object({ predictions: rowsOf(PlaceMatch) }), await ask('place/autocomplete', query, signal))
    .predictions;
}

const Details = v.object({
  result: v.object({ geometry: v.object({ location: v.object({ lat: v.number(), lng: v.number() }) }) }),
});

export async function pointOfPlace({ place_id }: PlaceMatch): Promise<Point> {
  const answer = await ask('place/details', { place_id, fields: 'geometry' });
  const { lat, lng } = v.parse(Details, answer).result.geometry.location;
  return { latitude: lat, longitude: lng };
}

const Addresses = v.object({ results: rowsOf(v.object({ formatted_address: id })) });

/** The addresses of a point, from the house to the city; none out at sea. */
export async function addressesAt({ latitude, longitude }: Point, signal?: AbortSignal) {
  const { results } = v.parse(Addresses, await ask('geocode', { latlng: `${latitude},${longitude}` }, signal));
  return results.map((result) => result.formatted_address);
}

/** A point that the user has chosen, and what it is called. */
export interface PickedPlace extends Point {
  address: string;
}

/** Never fails: where no address is found, the coordinates stand for it. */
export async function placeAt({ latitude, longitude }: Point): Promise<PickedPlace> {
  const [found] = await addressesAt({ latitude, longitude }).catch(() => []);
  return { latitude, longitude, address: found ?? `${latitude.toFixed(6)}, ${longitude.toFixed(6)}` };
}
