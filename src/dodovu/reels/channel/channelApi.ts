import * as v from 'valibot';
import { withQuery } from '#/core/net/apiPath';
import { direct } from '#/core/net/direct';
import { HttpError, isGood } from '#/core/net/http';
import { number, rowsOf } from '#/core/net/schemas';
import { ListedVideo } from './records';

/** The catalogue is the same for everybody: the call doesn't say who asks. */
export async function fetchVideos(title: string, page: number, signal?: AbortSignal) {
  const { status, data } = await direct(withQuery('/apis/yuvideo/getvideo', { page, limit: 10, title }), { signal });
  if (!isGood(status)) throw new HttpError(`Status ${status}`, status, data);
  return v.parse(v.object({ videos: rowsOf(ListedVideo), totalPages: number }), data);
}
