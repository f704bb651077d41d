import { act, renderHook, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { freshPhone, openScreen, type } from '#tests/app';
import { video } from '#tests/media';
import { tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { posts, recordOf } from '../../../../localserver/feed/posts';
import { tracks } from '../../../../localserver/reels/music';
import { publishStory, uploadStoryMedia } from '../storyApi';
import { useStoryClock } from './usePlayback';

const { world } = server;

beforeEach(async () => {
  await freshPhone();
  await signIn();
});
afterEach(() => {
  vi.useRealTimers();
});

test('a pause keeps the time that is left; leaving begins it again', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const onEnd = vi.fn();
  const { rerender } = renderHook((state) => useStoryClock({ time: 5000, onEnd, ...state }), {
    initialProps: { running: false, active: true },
  });
  const spend = (time: number, running: boolean, active = true) => {
    rerender({ running, active });
    act(() => vi.advanceTimersByTime(time));
  };
  spend(4000, true);
  spend(1000, false, false);
  spend(3000, true);
  spend(9000, false);
  spend(1999, true);
  expect(onEnd).not.toHaveBeenCalled();
  spend(1, true);
  expect(onEnd).toHaveBeenCalledOnce();
});

test('a story waits for its reply, and one that is refused comes back into the field', async () => {
  const [me, omar] = world.people;
  const story = posts(world).all.find((post) => post.author === omar._id && post.music)!;
  await openScreen('StoryViewer', { itemdata: [recordOf(world, me, story)] });
  await tap('Quick reactions');
  await tap('🔥');
  expect(document.querySelector<HTMLVideoElement>('video[src*=campfire][style*=contain]')!.paused).toBe(true);

  const field = await type('Reply', ' Where is this? ');
  world.answerNext('/apis/send-message', { status: 403 });
  await tap('Send reply');
  await screen.findByText("You can't message this account");
  expect(field).toHaveProperty('value', ' Where is this? ');
  await tap('Send reply');
  await screen.findByText('Reply sent');
  expect(world.callsTo('/apis/send-message').at(-1)).toMatchObject({
    status: 200,
    body: { receiver: omar._id, text: 'Where is this?', storyReply: { story: story._id } },
  });
});

test('a published story plays with its music and look', async () => {
  const media = await uploadStoryMedia({ uri: URL.createObjectURL(video()), type: 'video', duration: 12.5 });
  const options = { music: { id: tracks[0]._id }, filterName: 'noir' };
  const { item } = (await publishStory(media, 'Hello', options)) as { item: { _id: string } };
  expect(item).toMatchObject({ media: [{ type: 'video', duration: 12.5 }], effects: { filterName: 'noir' } });

  await openScreen('StoryViewer', { itemdata: [item] });
  await screen.findByText('Desert Evening · Khalid Al Nuaimi');
  await tap('No views yet');
  await screen.findByText('No one has watched this yet.');
});
