/*
 * Takes in sent media and forms, turns them into posts, and serves, saves and deletes those posts.
 * A new post passes through json for its packed fields and keep for its files before publish
 * receives it, and recordOf shapes what goes back to the person asking. Files lie in world.files
 * under a generated path, which the post's media refer to.
 */
import { refuse, type Routes, type SentFile, type SignedCall } from './call';
import { blankPost, feelings, type Medium } from './post';
import { addTo, feedOf, ownPost, posts, postOf, publish, recordOf, taggable } from './posts';
import { asMyself } from './relations';
import { newId, type World } from './world';

/**
 * Also the list of accepted types: a type without an ending here is refused.
 */
const endings: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'video/mp4': 'mp4',
  'video/quicktime': 'mov',
  'video/webm': 'webm',
};

/** Keeps sent pictures and videos and says where they are. */
export function keep(world: World, files: SentFile[], duration?: unknown): Medium[] {
  if (!files.length) refuse(400, 'No file arrived');
  return files.map((file) => {
    const ending = endings[file.type];
    if (!ending || !file.bytes.length) return refuse(415, 'Only pictures and videos can be posted');
    // The name comes from a new id, so two uploads of the same picture don't overwrite each other.
    const url = `uploads/sent/${newId()}.${ending}`;
    world.files.set(url, { type: file.type, bytes: file.bytes });
    return file.type.startsWith('video/')
      ? { type: 'video', url, duration: Number(duration) || undefined }
      : { type: 'image', url };
  });
}

/** A field that travels as JSON inside a form. */
export function json(text: unknown) {
  // A missing field is read as null, so callers go on with ?. and ?? and only malformed text is
  // refused.
  try {
    return JSON.parse(String(text || 'null'));
  } catch {
    return refuse(400, 'That form can’t be read');
  }
}

function removePost({ world, me, params }: SignedCall) {
  const post = ownPost(world, me, params.id);
  const { all } = posts(world);
  // The post has to be the very object in the list: for one that isn't there, indexOf gives -1 and
  // splice would cut off the last post.
  all.splice(all.indexOf(post), 1);
  return { success: true, message: 'Deleted' };
}

export const routes: Routes = {
  ...asMyself({
    'DELETE /apis/posting/posts/:id': removePost,
    'POST /apis/posting/media/upload': ({ world, files, body }) => ({
      success: true,
      media: keep(world, files, body.duration),
    }),
    'GET /apis/postreel/post/:id': ({ world, me, params }) => ({
      post: recordOf(world, me, postOf(world, me, params.id)),
    }),
  }),

  ...asMyself(
    {
      'POST /apis/postreel/updatePost': ({ world, me, body, files }) => {
        // Checked before keep and publish, so an unknown feeling leaves neither files nor a post
        // behind.
        const feeling = json(body.feeling)?.key;
        if (feeling && !feelings[feeling]) refuse(400, 'There is no such feeling');
        // The blank post fills in whatever the form doesn't set. People may be tagged as one
        // object or as a list: wrapping and flattening turns both into a list, and nothing into an
        // empty one.
        const post = publish(world, {
          ...blankPost(me._id),
          caption: String(body.videoTitle ?? ''),
          media: files.length ? keep(world, files) : [],
          audience: body.ispost === 'Private' ? 'onlyMe' : undefined,
          tagged: taggable(
            world,
            me,
            [json(body.tagpeople) ?? []].flat().map((person) => person?._id),
          ),
          location: String(body.location ?? '').trim() || undefined,
          background: body.xbackgroundcolor && {
            color: body.xbackgroundcolor,
            font: body.xfontstyle,
            size: body.xfontsize,
            align: body.textalign,
          },
          sound: json(body.sound) ?? undefined,
          feeling,
        });
        return { message: 'File uploaded and optimized locally successfully', post: recordOf(world, me, post) };
      },

      'POST /apis/reel/addSavepost': ({ world, me, body }) => {
        const post = postOf(world, me, body.reelid);
        // Saving twice is no error; only the message differs.
        return { success: true, message: addTo(posts(world).saved, me._id, post._id) ? 'Saved' : 'Already saved' };
      },
    },
    'username',
  ),

  ...asMyself(
    {
      'GET /apis/reel/getReelFeed': ({ world, me, query }) => {
        const reels = feedOf(world, me, 'Reel');
        const limit = Number(query.limit) || 10;
        // Pages count from 1: page 3 with a limit of 10 starts at index 20. A missing or zero page
        // means the first.
        const start = ((Number(query.page) || 1) - 1) * limit;
        return {
          reels: reels.slice(start, start + limit).map((post) => recordOf(world, me, post)),
          total: reels.length,
        };
      },
    },
    'userid',
  ),
};
