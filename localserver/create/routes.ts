import { asMyself, json, refuse, type Routes } from '../core/request';
import { saveUploads } from '../core/uploads';
import { blankPost, feelings } from '../feed/model';
import { publish, recordOf, taggable } from '../feed/posts';

export const routes: Routes = asMyself(
  {
    'POST /apis/posting/media/upload': ({ world, files, body }) => ({
      success: true,
      media: saveUploads(world, files, body.duration),
    }),

    'POST /apis/postreel/updatePost': ({ world, me, body, files }) => {
      const feeling = json(body.feeling)?.key;
      if (feeling && !feelings[feeling]) refuse(400, 'There is no such feeling');
      const post = publish(world, {
        ...blankPost(me._id),
        caption: String(body.videoTitle ?? ''),
        media: files.length ? saveUploads(world, files) : [],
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
  },
  'username',
);
