import { id, jsonText, list, number, requiredText, withInput } from '../core/input';
import { seedId } from '../core/people';
import { type Clip, clips } from '../core/pictures';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { newId, roomState } from '../core/world';
import { clipOf } from '../feed/seed';
import { outputOf, startJob } from './renders';
import { onlyParts, pictureTypeOf } from './sentMedia';

const names = Object.keys(clips) as Clip[];

/** Every render is kept for its owner, the newest first. The demo user has made a dozen. */
const savedTemplates = roomState((world) =>
  names.map((name, index) => ({
    owner: world.people[0]._id,
    id: seedId(0x7e, index + 1),
    templateVideoUrl: outputOf(clipOf(name)),
    clip: 2 + (index % 4),
  })),
);

/** What stands for the rendered video, by the number of photos. */
const results: Clip[] = ['waves', 'campfire', 'rain', 'ginger-cat'];

export const routes: Routes = asMyself({
  'POST /apis/video/convert-image-to-video': withInput(
    { durations: jsonText(list(number(0.1, 60), 20)), userId: id, videoUrl: requiredText(undefined, 2000) },
    ({ world, me, files, input }) => {
      onlyParts(files, { images: [/^image\d+\.jpg$/, 'image/jpeg'] });
      if (!files.length || files.length !== input.durations.length) refuse(400, 'Send one photo for each clip');
      if (!files.every(pictureTypeOf)) return { message: 'One of the photos can’t be read' };
      const medium = clipOf(results[files.length % results.length]);
      const url = outputOf(medium);
      startJob(world, me, medium, { outcome: 'completed', seconds: 0 });
      savedTemplates(world).unshift({ owner: me._id, id: newId(), templateVideoUrl: url, clip: files.length });
      return { message: 'Video created successfully', url };
    },
  ),

  'GET /apis/video/getusertemplate/:user': ({ world, me, params, query }) => {
    if (params.user !== me._id) refuse(403, 'You can only do this for your own account');
    const { rows, totalPages } = pageOf(
      savedTemplates(world).filter(({ owner }) => owner === me._id),
      query,
      10,
    );
    return { templates: rows, totalPages };
  },
});
