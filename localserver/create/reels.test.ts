import { readFileSync } from 'node:fs';
import { afterAll, expect, test } from 'vitest';
import { deviceOf, signedInDevice } from '../core/testClient';
import { startServer } from '../server';

const server = await startServer();
afterAll(() => server.close());

const layla = deviceOf(server, 'layla');
const { token, usersdata: me } = await layla.login('layla@plendi.example');
const other = await signedInDevice(server, 'sunita');
const picture = new Uint8Array(readFileSync('assets/mark.png'));

async function upload(path: string, fields: Record<string, string | File>) {
  const body = new FormData();
  for (const [name, value] of Object.entries(fields)) body.append(name, value);
  const answer = await fetch(server.url + path, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}` },
    body,
  });
  return { status: answer.status, data: (await answer.json()) as any };
}

const jpeg = (name: string, bytes: Uint8Array<ArrayBuffer> | string = picture) =>
  new File([bytes], name, { type: 'image/jpeg' });
const JOB = '/api/videoprocessing/image-audio-text-process';

test.each([
  ['no picture', {}, 400],
  ['another field', { file: jpeg('image.jpg') }, 400],
  ['another name', { image: jpeg('photo.jpg') }, 400],
  ['a file that is no picture', { image: jpeg('image.jpg', 'Hello') }, 415],
])('a render job with %s is refused', async (_, fields, status) => {
  expect((await upload(JOB, fields)).status).toBe(status);
});

test('a template with a file that is no picture is not rendered', async () => {
  const fields = { images: jpeg('image0.jpg', 'Hello'), durations: '[5]', userId: me._id, videoUrl: 'sample' };
  expect((await upload('/apis/video/convert-image-to-video', fields)).data.url).toBeUndefined();
});

test('a render is its owner’s alone, and a draft shows only among her own reels', async () => {
  await layla.post('/test/render-job', { seconds: 0 });
  const { jobId } = (await upload(JOB, { image: jpeg('image.jpg') })).data;
  const status = `/api/videoprocessing/job-status/${jobId}`;
  expect((await other.get(status)).data).toEqual({ status: 'not_found' });

  const reel = {
    videoUrl: (await layla.get(status)).data.output,
    videoTitle: 'Not yet',
    posttype: 'Reel',
    posttypechild: 'Image and text',
    ispost: 'Public',
    tagpeople: [],
    status_draft_publish: 'Draft',
  };
  const PUBLISH = '/apis/reel/update-post-reels';
  expect((await other.post(PUBLISH, { ...reel, username: other._id })).status).toBe(404);
  expect((await layla.post(PUBLISH, { ...reel, username: other._id })).status).toBe(403);
  expect((await layla.post(PUBLISH, { ...reel, username: me._id })).status).toBe(200);

  const own = `/apis/postreel/your-content?posttype=Reel&userid=${me._id}`;
  expect((await layla.get(own)).data.reels[0].videoTitle).toBe('Not yet');
  expect((await layla.get('/apis/reel/getReelFeed')).data.reels[0].videoTitle).not.toBe('Not yet');
  expect((await other.get(own)).status).toBe(403);
  expect((await other.get(`/apis/video/getusertemplate/${me._id}`)).status).toBe(403);
});
