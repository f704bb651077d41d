import * as v from 'valibot';
import { maybe, text } from '#/core/net/schemas';
import { isValidLocation } from '#/core/permissions/location';
import { t } from '#/i18n/t';
import type { ChatMessage } from '../store/message';

const inJson = <Schema extends v.GenericSchema>(schema: Schema) => maybe(v.pipe(v.string(), v.parseJson(), schema));

const Point = inJson(
  v.pipe(
    v.object({ latitude: v.number(), longitude: v.number() }),
    v.check((at) => isValidLocation(at)),
  ),
);
const Cards = inJson(v.tuple([v.object({ name: text, phone: text })]));

export const placeIn = (json: string) => v.parse(Point, json);

/** The first of the contact cards. */
export const cardIn = (json: string) => v.parse(Cards, json)?.[0];

export const isEmpty = (message: ChatMessage) =>
  !message.text &&
  !message.imageUrl.length &&
  !message.audioUrl &&
  !message.videoUrl &&
  !message.attachments?.length &&
  !message.sticker;

/** A message in a few words, for a quote or a bar; `otherwise` where it has none. Never the JSON of a place or a card. */
export function previewOf({ messagetype, text: written }: ChatMessage, otherwise: string) {
  if (messagetype === 'location') return `📍 ${t('Location')}`;
  if (messagetype === 'contact') return `👤 ${cardIn(written)?.name || t('Contact')}`;
  return written || t(otherwise);
}

export type Receipt = 'delivered' | 'seen';
export type Tick = 'pending' | 'failed' | 'sent' | Receipt;

export function tickOf(
  { status }: Pick<ChatMessage, 'status'>,
  receipt: Receipt | undefined,
  readReceipts: boolean,
): Tick {
  if (status === 'pending' || status === 'failed') return status;
  if (readReceipts && receipt === 'seen') return 'seen';
  return receipt === 'delivered' || status === 'delivered' || status === 'seen' ? 'delivered' : 'sent';
}
