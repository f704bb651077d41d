import * as v from 'valibot';
import { withQuery } from '#/core/net/apiPath';
import { directData } from '#/core/net/direct';
import { number, rowsOf } from '#/core/net/schemas';
import { ListedVideo } from './records';

/** The catalogue is the same for everybody: the call doesn't say who asks. */
export async function fetchVideos(title: string, page: number, signal?: AbortSignal) {
  const data = await directData(withQuery('/apis/yuvideo/getvideo', { page, limit: 10, title }), { signal });
  return v.parse(v.object({ videos: rowsOf(ListedVideo), totalPages: number }), data);
}
