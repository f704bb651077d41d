import * as v from 'valibot';
import { anyObject, id, jsonText, list, LONG_TEXT, numberText, optional, text, withInput } from '../core/input';
import { asMyself, type Routes } from '../core/request';
import { saveUploads } from '../core/uploads';
import { blankPost } from '../feed/model';
import { SentFeeling } from '../feed/postFields';
import { publish, recordOf, taggable } from '../feed/posts';

const postForm = {
  videoTitle: text(LONG_TEXT),
  ispost: text(),
  location: text(),
  tagpeople: jsonText(v.nullish(list(v.object({ _id: id }), 100), [])),
  sound: jsonText(optional(anyObject)),
  feeling: jsonText(optional(SentFeeling)),
  xbackgroundcolor: text(),
  xfontstyle: optional(text()),
  xfontsize: optional(text()),
  textalign: optional(text()),
};

export const routes: Routes = asMyself(
  {
    'POST /apis/posting/media/upload': withInput(
      { duration: optional(numberText(0, 86_400)) },
      ({ world, files, input }) => ({
        success: true,
        media: saveUploads(world, files, input.duration),
      }),
    ),

    'POST /apis/postreel/updatePost': withInput(postForm, ({ world, me, input, files }) => {
      const post = publish(world, {
        ...blankPost(me._id),
        caption: input.videoTitle,
        media: files.length ? saveUploads(world, files) : [],
        audience: input.ispost === 'Private' ? 'onlyMe' : undefined,
        tagged: taggable(
          world,
          me,
          input.tagpeople.map((person) => person._id),
        ),
        location: input.location || undefined,
        background: input.xbackgroundcolor
          ? {
              color: input.xbackgroundcolor,
              font: input.xfontstyle,
              size: input.xfontsize,
              align: input.textalign,
            }
          : undefined,
        sound: input.sound,
        feeling: input.feeling?.key,
      });
      return { message: 'File uploaded and optimized locally successfully', post: recordOf(world, me, post) };
    }),
  },
  'username',
);
