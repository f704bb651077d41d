import { expect, test } from 'vitest';
import { privateChat } from '../../localserver/messenger/conversations';
import { deliver } from '../../localserver/messenger/messages';
import { openApp, server } from './openApp';

test('a chat is read and answered, and the outbox sends what was lost with the connection', async () => {
  const { world } = server;
  const [layla, omar] = world.people;
  const { messages } = privateChat(world, layla._id, omar._id)!;
  const phone = await openApp();
  await expect.poll(() => world.connections.size).toBe(1);
  await phone.open('ChatScreen');
  await phone.press(omar.name);
  await phone.see('Perfect, I’ll bring the coffee.');
  const question = deliver(world, omar, layla, { text: 'Sugar?' });
  await expect.poll(() => question.seenBy).toEqual([layla._id]);

  await phone.type('Type a message', 'k');
  // The back control puts a panel away; the chat and its text stay.
  await phone.press('Add attachment');
  await phone.see('Camera');
  phone.ask('back');
  await expect.poll(() => phone.ask('texts')).not.toContain('Camera');
  await phone.press('Send message');
  await expect.poll(() => messages.at(-1)!.text).toBe('k');

  world.answerNext('sendMessage', { status: 0 });
  await phone.type('Type a message', 'Two spoons');
  await phone.press('Send message');
  await expect.poll(() => world.heard('sendMessage')).toHaveLength(2);
  for (const connection of world.connections) connection.close();
  await expect
    .poll(() => {
      phone.ask('task', 'BackgroundFetch', { taskId: 'outbox' });
      return messages.slice(-2).map(({ text }) => text);
    })
    .toEqual(['k', 'Two spoons']);
  expect(world.callsTo('/apis/send-message')).toHaveLength(1);
});
