import { expect, onTestFinished, test, vi } from 'vitest';
import * as realtime from '#/core/realtime/socketAuth';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { connectRoom } from './connection';

const { world } = server;

test('a room is created before it is joined, also when its first connection breaks at once', async () => {
  const host = await signIn();
  const { openSocket } = realtime;
  vi.spyOn(realtime, 'openSocket').mockImplementationOnce(async (userId) => {
    const socket = await openSocket(userId);
    socket.io.once('open', () => queueMicrotask(() => socket.io.engine.close()));
    return socket;
  });
  const room = connectRoom(host._id, {});
  onTestFinished(room.close);
  room.create({ channelName: 'evening', hoster: host });
  room.join({ channelName: 'evening', user: host, role: 'host' });
  await expect.poll(() => world.events.map(({ name }) => name)).toEqual(['create-live-room', 'join-live-room']);
});
