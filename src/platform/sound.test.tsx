import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { microphone, playing, speaker } from '#tests/media';
import { sound } from './sound';

const heard = () => playing().map((player) => player.src);

test('a second sound ends the first, whose late close leaves it alone', async () => {
  const [firstEnd, secondEnd] = [vi.fn(), vi.fn()];
  const first = sound.play('/one.mp3', { onEnd: firstEnd });
  await expect.poll(heard).toEqual(['/one.mp3']);
  sound.play('/two.mp3', { onEnd: secondEnd });
  first.resume();
  first.close();
  await expect.poll(heard).toEqual(['/two.mp3']);
  fireEvent.ended(playing()[0]);
  sound.ring().close();
  expect([firstEnd.mock.calls, secondEnd.mock.calls]).toEqual([[['replaced']], [['finished']]]);
});

test('a sound that was closed or paused while it loaded stays silent', () => {
  speaker.slow = true;
  const onEnd = vi.fn();
  sound.play('/closed.mp3', { onEnd }).close();
  const music = sound.play('/music.mp3', { startAt: 5, volume: 7 });
  music.pause();
  speaker.finishLoading();
  expect(heard()).toEqual([]);
  music.resume();
  expect(playing()).toMatchObject([{ src: '/music.mp3', currentTime: 5, volume: 1 }]);
  music.close();
  expect(onEnd).not.toHaveBeenCalled();
});

test('a sound that is not there says so', async () => {
  expect(await new Promise((onEnd) => sound.play('/missing.mp3', { onEnd }))).toBe('failed');
});

test('a ring stops a recording, and what was said can still be sent', async () => {
  const onReplaced = vi.fn();
  const recording = sound.record(onReplaced);
  await recording.started;
  expect(microphone.on).toBe(true);
  sound.ring().close();
  await expect.poll(() => microphone.on).toBe(false);
  expect(onReplaced).toHaveBeenCalledOnce();
  expect(await recording.finish()).toMatchObject({ type: 'audio/mp4' });
});

test('a recording closed at once never opens the microphone, and a refused one does not start', async () => {
  const recording = sound.record();
  recording.close();
  await recording.started;
  expect(microphone.on).toBe(false);
  await expect(recording.finish()).rejects.toThrow('Nothing was recorded');
  microphone.refused = true;
  await expect(sound.record().started).rejects.toThrow('Permission denied');
});
