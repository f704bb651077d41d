import * as v from 'valibot';
import { direct } from '#/core/net/direct';
import { rowsOf } from '#/core/net/schemas';

const StickerItem = v.object({
  id: v.pipe(v.union([v.string(), v.number()]), v.transform(String)),
  uri: v.pipe(v.string(), v.nonEmpty()),
});

/** An answer without stickers counts as a failure, so that it is asked for again. */
export async function getStickers(signal: AbortSignal) {
  const { data } = await direct('/apis/auth/stickers', { signal });
  const stickers = v.parse(rowsOf(StickerItem), data);
  if (!stickers.length) throw new Error('There are no stickers');
  return stickers;
}
