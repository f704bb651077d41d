/*
 * Keeps a gallery of pictures for each person. The names lie in a list by owner and the files in
 * `world.files`, joined by the path that is made from the name, so adding and deleting must change
 * both.
 */
import { readFileSync } from 'node:fs';
import { basename, resolve } from 'node:path';
import { id, withInput } from '../core/input';
import { pictures } from '../core/pictures';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { roomState } from '../core/world';
import { savePicture } from './pictures';

const pathOf = (name: string) => `uploads/gallery/${name}`;

/** File names by their owner, the newest first. The demo user's are the pictures that posts use, too. */
const galleries = roomState((world) => {
  const names = Object.keys(pictures).map((name) => `${name}.jpg`);
  for (const name of names)
    world.files.set(pathOf(name), {
      type: 'image/jpeg',
      // Read from disk each time it is asked for, so that seeding doesn't load all the pictures.
      get bytes() {
        return readFileSync(resolve(import.meta.dirname, '../media/posts', name));
      },
    });
  return new Map([[world.people[0]._id, names]]);
});

export const routes: Routes = asMyself(
  {
    'GET /apis/gallery/get-gallery': ({ world, me, query }) => {
      const { rows, ...page } = pageOf(galleries(world).get(me._id) ?? [], query, 24);
      return { ...page, gallery: rows };
    },

    'POST /apis/gallery/add-gallery': ({ world, me, files }) => {
      const sent = savePicture(world, files, 'gallery');
      const name = basename(sent);
      // Moves the upload to the path that the gallery looks under. `set` gives back the map, which
      // lets `delete` follow.
      world.files.set(pathOf(name), world.files.get(sent)!).delete(sent);
      galleries(world).set(me._id, [name, ...(galleries(world).get(me._id) ?? [])]);
      return { success: true, name };
    },

    'DELETE /apis/gallery/delete-gallery': withInput({ imageid: id }, ({ world, me, input: { imageid } }) => {
      const names = galleries(world).get(me._id) ?? [];
      // Looking only in the caller's own list is what keeps them from deleting somebody else's
      // picture.
      if (!names.includes(imageid)) refuse(404, 'This picture is not in your gallery');
      names.splice(names.indexOf(imageid), 1);
      world.files.delete(pathOf(imageid));
      return { success: true };
    }),
  },
  'userid',
);
