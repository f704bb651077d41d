import * as v from 'valibot';
import { list, number, numberText, optional, requiredText, withInput } from '../core/input';
import { clips, pictures } from '../core/pictures';
import { type Call, type OpenRoutes, refuse } from '../core/request';
import { deviceField, deviceIdOf } from '../core/testControls';
import { roomState } from '../core/world';
import { mediumOf } from '../feed/seed';
import { outcomes, renders, USUAL_JOB } from './renders';

const accesses = ['granted', 'refused', 'blocked'] as const;

/** The newest first, a clip after every fourth photo. */
function seededLibrary() {
  const videos = Object.keys(clips);
  const photos = Object.keys(pictures).slice(0, 60);
  // A step that visits every photo once, so that those of one subject don't stand together.
  const mixed = photos.map((_, index) => photos[(index * 7) % photos.length]);
  return mixed.flatMap((photo, index) => (index % 4 === 3 && videos.length ? [photo, videos.shift()!] : [photo]));
}

const libraries = roomState(() => new Map<string, { access: (typeof accesses)[number]; items: string[] }>());

function libraryOf(call: Call & { input: { device?: string } }) {
  const library = libraries(call.world).get(deviceIdOf(call)) ?? { access: 'granted', items: seededLibrary() };
  libraries(call.world).set(deviceIdOf(call), library);
  return library;
}

const seeded = v.pipe(
  requiredText(),
  v.check((name) => Object.hasOwn(pictures, name) || Object.hasOwn(clips, name)),
);

export const openRoutes: OpenRoutes = {
  /** The next render job works for so many `seconds`, and then is completed, has failed, or is gone ("not_found"). */
  'POST /test/render-job': withInput(
    { outcome: v.optional(v.picklist(outcomes), 'completed'), seconds: v.optional(number(0, 3600), USUAL_JOB.seconds) },
    ({ world, input }) => void renders(world).planned.push(input),
  ),

  /**
   * A browser has no photo library: here is one for each device. Sets the user's answer about `access`, or the `items`:
   * names of the seeded pictures and clips, the newest first.
   */
  'POST /test/photos': withInput(
    { ...deviceField, access: optional(v.picklist(accesses)), items: optional(list(seeded, 10_000)) },
    (call) => {
      const library = libraryOf(call);
      const { access = library.access, items = library.items } = call.input;
      Object.assign(library, { access, items });
    },
  ),

  'GET /test/photos/access': withInput(deviceField, (call) => ({ access: libraryOf(call).access })),

  'GET /test/photos': withInput(
    {
      ...deviceField,
      kind: v.picklist(['all', 'image', 'video']),
      offset: numberText(0, 10_000),
      limit: numberText(1, 100),
    },
    (call) => {
      const { kind, offset, limit } = call.input;
      const { access, items } = libraryOf(call);
      if (access !== 'granted') refuse(403, 'The user has refused this');
      const origin = `http://${call.headers.host}`;
      const all = items.map(mediumOf).map(({ type, url, thumbnail = url, duration }, index) => ({
        id: `${origin}/${url}?item=${index}`,
        kind: type,
        thumbnail: `${origin}/${thumbnail}`,
        seconds: duration,
      }));
      return { items: all.filter((item) => kind === 'all' || item.kind === kind).slice(offset, offset + limit) };
    },
  ),
};
