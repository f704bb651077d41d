/*
 * Valibot schemas for the nested parts of a new post: media, place, poll and feeling. The route
 * that creates posts builds its input from them, so its handler works with values that have passed
 * these checks.
 */
import * as v from 'valibot';
import { list, number, optional, requiredText, text } from '../core/input';
import { feelings } from './model';

/** The parts of a post as the app sends them. What is stored is sent to everybody, so nothing is passed on unread. */

export const uploadPath = v.message(
  v.pipe(
    requiredText(),
    v.transform((path) => path.replace(/^\/+/, '')),
    v.regex(/^uploads\/[\w./-]+$/),
    v.excludes('..'),
  ),
  'Please upload this file first',
);

/**
 * A path loses its leading slashes before it is matched, so '/uploads/a.jpg' is kept as
 * 'uploads/a.jpg'. 'uploads/../a.jpg' fits the pattern, as dots and slashes are allowed there, and
 * fails only on the '..'.
 */
const SentMedium = v.object({
  type: v.picklist(['image', 'video'], 'A post holds pictures and videos only'),
  url: uploadPath,
  thumbnail: optional(uploadPath),
  width: optional(number(0, 100_000)),
  height: optional(number(0, 100_000)),
  duration: optional(number(0, 86_400)),
});

export const SentMedia = list(SentMedium, 20, 'A post holds up to 20 pictures and videos');

export const SentPlace = v.object(
  {
    name: requiredText('That place has no name'),
    city: optional(text()),
    country: optional(text()),
    lng: optional(number(-180, 180)),
    lat: optional(number(-90, 90)),
  },
  'That place has no name',
);

export const SentPoll = v.message(
  v.object({
    question: requiredText(undefined, 500),
    options: v.pipe(list(v.object({ text: requiredText() }), 10), v.minLength(2)),
  }),
  'A poll needs a question and two to ten answers',
);

/**
 * The keys come from the feelings table, so a feeling added there is accepted here too.
 */
export const SentFeeling = v.message(v.object({ key: v.picklist(Object.keys(feelings)) }), 'There is no such feeling');
