import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { apiClient } from '#/core/net/apiClient';
import { formParts } from '#/core/net/formParts';
import { files } from '#/platform/files';
import { picker } from '#/platform/picker';
import { usePopups } from '#/core/tell';
import { choose, downloads, photo, video } from '#tests/media';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { pickSeveral } from './pickSeveral';

test('the library gives videos and photos in their order, and nothing when cancelled', async () => {
  const picked = picker.library({ kind: 'both', limit: 2, maxSide: 1280 });
  await choose(video(), photo());
  expect(await picked).toMatchObject([
    { type: 'video/mp4', seconds: 12 },
    { type: 'image/jpeg', width: 1280, height: 960 },
  ]);
  const cancelled = picker.library();
  await choose();
  expect(await cancelled).toEqual([]);
});

test('one photo that can not be read is told, and does not drop the others', async () => {
  const picked = pickSeveral({ limit: 5 });
  await choose(photo('first.jpg'), new File([], 'notes.jpg', { type: 'image/jpeg' }), photo('third.jpg'));
  expect(await picked).toMatchObject([{ name: 'first.jpg' }, { name: 'third.jpg' }]);
  expect(usePopups.getState().alerts).toMatchObject([{ title: 'One photo could not be opened' }]);
});

test('a photo arrives whole, as picked and from the address that it is kept at', async () => {
  await signIn();
  const picking = picker.camera();
  await choose(photo());
  const picked = (await picking)!;
  const form = await formParts([
    ['file', picked],
    ['file', files.kept(await files.keep(picked))],
  ]);
  await apiClient.post('/apis/posting/media/upload', form);
  const whole = { type: 'image/jpeg', bytes: readFileSync('assets/mark.png') };
  expect([...server.world.files.values()]).toEqual([whole, whole]);
});

test('a photo is saved under its own ending, and an error page is not', async () => {
  await files.savePhoto(`${server.url}/uploads/people/1.jpg?size=2`, 'mine', 'library');
  await expect(files.savePhoto(`${server.url}/uploads/gone.png`, 'gone', 'library')).rejects.toThrow('404');
  expect(downloads).toEqual(['mine.jpg']);
});
