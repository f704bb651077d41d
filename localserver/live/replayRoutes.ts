/*
 * Takes the recording of a live from its start to a published post or its removal. The routes only
 * switch `recorded` on and off; `statusOf` works out the rest from that, the end of the stream and
 * the clock.
 */
import { text, withInput } from '../core/input';
import { refuse, type Routes, type SignedCall } from '../core/request';
import { DAY } from '../core/time';
import { blankPost } from '../feed/model';
import { publish } from '../feed/posts';
import { clipOf } from '../feed/seed';
import { waits } from './room';
import { onAir, ownStream } from './streams';

/** Pictures go from browser to browser and never pass this server, so every replay is the same clip. */
const replay = clipOf('jellyfish');

function statusOf(call: SignedCall) {
  const { recorded, endedAt } = ownStream(call);
  if (!recorded) return 'none';
  if (!endedAt) return 'recording';
  const age = Date.now() - endedAt;
  // With a wait of 5000, a replay is 'processing' for five seconds after the end, then 'ready'
  // until a day has passed.
  return age < waits(call.world).forReplay ? 'processing' : age < DAY ? 'ready' : 'none';
}

export const routes: Routes = {
  'POST /apis/live/streams/:id/recording/start': (call) => {
    onAir(ownStream(call)).recorded = true;
  },

  'GET /apis/live/streams/:id/recording': (call) => {
    const status = statusOf(call);
    // When not ready this is false, and spreading false adds no fields.
    const ready = status === 'ready' && { thumbnail: replay.thumbnail, durationSeconds: replay.duration };
    return { recording: { status, ...ready } };
  },

  'POST /apis/live/streams/:id/recording/save': withInput({ caption: text(300) }, (call) => {
    if (statusOf(call) !== 'ready') refuse(409, 'There is no replay to save.');
    // Puts the status back to 'none', so saving again is refused and one recording gives one post.
    ownStream(call).recorded = false;
    const post = publish(call.world, { ...blankPost(call.me._id), caption: call.input.caption, media: [replay] });
    return { success: true, postId: post._id };
  }),

  'DELETE /apis/live/streams/:id/recording': (call) => {
    ownStream(call).recorded = false;
  },
};
