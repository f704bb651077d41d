import type { Part } from '#/core/net/formParts';
import { type Creation, isPicture, type Submission } from './records';

// What each road sends, in the order in which the server wants it.

const json = (value: unknown) => JSON.stringify(value);

const lookOf = ({ x, y, fontSize, color }: NonNullable<Creation['textoverlays']>[number]) => ({
  x: Math.round(x),
  y: Math.round(y),
  fontSize: fontSize || 48,
  color: color || 'white',
});

/** A sticker's file is named after its place in the whole list. A track of the library travels by its id alone. */
function attachments({ emojioverlays = [], soundurl }: Submission): Part[] {
  const ownSound = soundurl && /^(file|content):/.test(soundurl.file) ? soundurl.file : undefined;
  return [
    ...emojioverlays.flatMap(({ uri }, index): Part[] =>
      uri ? [['images', { uri, name: `sticker_${index}.png`, type: 'image/png' }]] : [],
    ),
    ['audio', ownSound && { uri: ownSound, name: 'audio.mp3', type: 'audio/mpeg' }],
  ];
}

/** The fields in which the sheets that share a road differ. */
export interface Extras {
  videosound: string;
  status?: Submission['status'];
}

const reelFields = (sent: Submission, { videosound, status }: Extras, textoverlays: string): Part[] => [
  ['videoTitle', sent.caption],
  ['username', sent.userId],
  ['isimagefile', sent.isimagefile],
  ['videosound', videosound],
  ['sound', json(sent.soundurl ?? {})],
  ['tagpeople', json(sent.tagged)],
  ['sharegroup', '[]'],
  ['emojioverlays', json(sent.emojioverlays ?? [])],
  ['textoverlays', textoverlays],
  ['location', sent.place],
  ['posttype', 'Reel'],
  ['posttypechild', 'Image and text'],
  ['ispost', sent.audience],
  ['status_draft_publish', status],
];

export function pictureParts(sent: Submission, extras: Extras): Part[] {
  const texts = (sent.textoverlays ?? []).map((layer) => ({ text: layer.text, ...lookOf(layer) }));
  return [
    ['images', { uri: sent.imageurl!, name: 'main_image.png', type: 'image/png' }],
    ...attachments(sent),
    ...reelFields(sent, extras, json(texts)),
  ];
}

export function clipParts(sent: Submission, extras: Extras): Part[] {
  const layers = json(
    (sent.textoverlays ?? []).map((layer) => ({ type: 'text', value: layer.text, ...lookOf(layer) })),
  );
  return [
    ['video', { uri: sent.imageurl!, name: 'input.mp4', type: 'video/mp4' }],
    ...attachments(sent),
    ['layers', layers],
    ...reelFields(sent, extras, layers),
  ];
}

export const storyParts = (sent: Submission): Part[] => [
  [
    'file',
    {
      uri: sent.imageurl!,
      ...(isPicture(sent) ? { name: 'photo.png', type: 'image/png' } : { name: 'video.mp4', type: 'video/mp4' }),
    },
  ],
  ['videosound', 'disable'],
  ['emojioverlays', json(sent.emojioverlays ?? [])],
  ['textoverlays', json(sent.textoverlays ?? [])],
  ['videoTitle', sent.caption],
  ['isimagefile', sent.isimagefile],
  ['username', sent.userId],
  ['sound', json(sent.soundurl ?? null)],
  ['tagpeople', json(sent.tagged)],
  ['location', sent.place],
  ['sharegroup', '[]'],
  ['posttype', 'Story'],
  ['ispost', sent.audience],
  ['posttypechild', 'Image and text'],
];

/** Texts, stickers and sound are in the rendered video already. */
export const renderedBody = (sent: Submission, videoUrl: string | null) => ({
  videoUrl,
  videosound: 'yes',
  emojioverlays: [],
  textoverlays: [],
  videoTitle: sent.caption,
  isimagefile: 'no',
  username: sent.userId,
  sound: 'mix',
  tagpeople: sent.tagged,
  location: sent.place,
  sharegroup: [],
  posttype: 'Reel',
  ispost: sent.audience,
  posttypechild: 'Image and text, Audio',
});
