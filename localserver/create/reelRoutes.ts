import * as v from 'valibot';
import { anyObject, id, jsonText, list, LONG_TEXT, optional, requiredText, text, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import { saveUploads } from '../core/uploads';
import { blankPost, type Medium, type Post } from '../feed/model';
import { posts, publish, recordOf, taggable } from '../feed/posts';
import { storyMusic } from '../reels/music';
import { jobStatus, renderedMedium, startJob } from './renders';
import { type FileParts, fileNamed, onlyParts, savePicture } from './sentMedia';

/** The app writes these words with a capital on one road and without on another. */
const word = <const Words extends string[]>(...words: Words) =>
  v.pipe(requiredText(), v.toLowerCase(), v.picklist(words));

const people = list(v.object({ _id: id }), 100);
const overlays = list(anyObject, 100);

const described = {
  videoTitle: text(LONG_TEXT),
  username: id,
  location: text(),
  posttypechild: requiredText(),
  ispost: word('public', 'private'),
  status_draft_publish: optional(word('publish', 'draft')),
};

const reelBody = v.object({ ...described, posttype: v.literal('Reel'), tagpeople: people });

const form = {
  ...described,
  posttype: v.picklist(['Reel', 'Story']),
  tagpeople: jsonText(people),
  isimagefile: requiredText(),
  videosound: text(),
  sound: jsonText(optional(v.object({ id: optional(id) }))),
  sharegroup: jsonText(list(id, 100)),
  emojioverlays: jsonText(overlays),
  textoverlays: jsonText(overlays),
};
type Form = v.InferOutput<v.ObjectSchema<typeof form, undefined>>;
type Described = Omit<v.InferOutput<typeof reelBody>, 'posttype'> & Partial<Form>;

function publishMedium({ world, me, input }: SignedCall & { input: Described }, medium: Medium) {
  const kind = input.posttype ?? 'Reel';
  const music = input.sound?.id ? storyMusic(input.sound.id) : undefined;
  const post = publish(world, {
    ...blankPost(me._id, kind),
    caption: input.videoTitle,
    media: [medium],
    audience: input.ispost === 'private' ? 'onlyMe' : undefined,
    draft: input.status_draft_publish === 'draft',
    tagged: taggable(
      world,
      me,
      input.tagpeople.map((person) => person._id),
    ),
    location: input.location || undefined,
    overlays: { text: input.textoverlays, emoji: input.emojioverlays },
    videoSound: input.videosound,
    ...(kind === 'Story' ? { music } : { sound: music && { id: music.id, file: music.url, musicname: music.title } }),
  });
  return recordOf(world, me, post);
}

const audio: FileParts = { audio: [/^audio\.mp3$/, 'audio/mpeg'] };

/** An uploaded clip isn't looked into, so it has no length. */
function lengthOf({ media }: Post) {
  const seconds = Math.round(media[0]?.duration ?? 0);
  return seconds ? new Date(seconds * 1000).toISOString().slice(14, 19) : undefined;
}

// Nothing is encoded here: a clip is published as it came, and a photo reel as its picture.
export const routes: Routes = asMyself(
  {
    'POST /api/videoprocessing/export-music-audio': withInput(form, (call) => {
      onlyParts(call.files, { ...audio, images: [/^(main_image|sticker_\d+)\.png$/, 'image/png'] });
      const reel = publishMedium(call, savePicture(call.world, fileNamed(call.files, 'main_image.png')));
      return { message: 'Reel uploaded, processing in background', reel };
    }),

    'POST /api/videoprocessing/export-music-video': withInput({ ...form, layers: jsonText(overlays) }, (call) => {
      onlyParts(call.files, {
        ...audio,
        video: [/^input\.mp4$/, 'video/mp4'],
        images: [/^sticker_\d+\.png$/, 'image/png'],
      });
      const reel = publishMedium(call, saveUploads(call.world, [fileNamed(call.files, 'input.mp4')])[0]);
      return { message: 'Reel uploaded, processing HLS in background', reel };
    }),

    'POST /apis/reel/updateReelpost': withInput(form, (call) => {
      const { world, files, input } = call;
      const picture = input.isimagefile === 'Image';
      onlyParts(files, { file: picture ? [/^photo\.png$/, 'image/png'] : [/^video\.mp4$/, 'video/mp4'] });
      const file = fileNamed(files, picture ? 'photo.png' : 'video.mp4');
      return {
        message: 'Posted',
        post: publishMedium(call, picture ? savePicture(world, file) : saveUploads(world, [file])[0]),
      };
    }),

    'POST /api/videoprocessing/image-audio-text-process': ({ world, me, files }) => {
      onlyParts(files, { ...audio, image: [/^image\.jpg$/, 'image/jpeg'] });
      return { jobId: startJob(world, me, savePicture(world, fileNamed(files, 'image.jpg'))) };
    },

    'GET /api/videoprocessing/job-status/:id': ({ world, me, params }) => jobStatus(world, me, params.id),

    'POST /apis/reel/update-post-reels': withInput({ ...reelBody.entries, videoUrl: requiredText() }, (call) => ({
      message: 'Posted',
      reel: publishMedium(call, renderedMedium(call.world, call.me, call.input.videoUrl)),
    })),

    'POST /api/videoprocessing/template-post-to-reel': withInput(
      { ...reelBody.entries, video: requiredText() },
      ({ input, ...call }) => ({
        message: 'optimized successfully',
        // The app sends a draft: the server publishes it as soon as its video is ready, which it is here.
        reel: publishMedium(
          { ...call, input: { ...input, status_draft_publish: 'publish' } },
          renderedMedium(call.world, call.me, input.video),
        ),
      }),
    ),

    'GET /apis/postreel/your-content': ({ world, me, query }) => {
      if (query.posttype !== 'Reel') refuse(400, 'Only reels are listed here');
      const own = posts(world).all.filter((post) => post.kind === 'Reel' && post.author === me._id);
      return {
        reels: pageOf(own, query, 10).rows.map((post) => ({
          ...recordOf(world, me, post),
          duration: lengthOf(post),
          createdAt: new Date(post.at).toISOString(),
        })),
      };
    },
  },
  'username',
  'userid',
);
