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

test('an emoji, a photo and a voice note are sent from the composer, and a message is deleted', async () => {
  const { world } = server;
  const [layla, , noura] = world.people;
  const { messages } = privateChat(world, layla._id, noura._id)!;
  const phone = await openApp();
  await phone.open('ChatDetails', { partner: noura._id });
  await phone.see('Two of them. You owe me a karak.');
  await expect.poll(() => world.connections.size).toBeGreaterThan(0);

  await phone.type('Type a message', 'Or two ');
  await phone.press('Emoji');
  await phone.press('😀');
  await phone.press('Send message');
  await expect.poll(() => messages.at(-1)!.text).toBe('Or two 😀');

  await phone.press('Add attachment');
  await phone.press('Photos');
  await expect.poll(() => messages.at(-1)!.messagetype).toBe('image');

  await phone.rest();
  await phone.press('Record voice message');
  await phone.see('Recording');
  phone.ask('leave');
  phone.ask('enter');
  await phone.see('Recording stopped');
  await phone.press('Send voice message');
  await expect.poll(() => messages.at(-1)!.messagetype).toBe('audio');

  await phone.type('Type a message', 'Or three');
  phone.ask('putKeyboardAway');
  await phone.hold('Or two 😀', 'Reply');
  await phone.press('Reply');
  await expect.poll(() => phone.ask('isTyping')).toBe(true);
  phone.ask('putKeyboardAway');

  await phone.hold('Or two 😀', 'Reply');
  await phone.press('Delete');
  await phone.press('Delete for everyone');
  await expect.poll(() => messages.at(-3)!.deleted).toBe(true);
});

test('on an iPhone the field is low again once several lines were sent', async () => {
  const phone = await openApp({ ios: true });
  await phone.open('ChatDetails', { partner: server.world.people[2]._id });
  const lines = () => phone.ask('linesOf', 'Type a message');
  await phone.type('Type a message', 'Dates\nand coffee');
  expect(lines()).toBe(2);
  await phone.press('Send message');
  await expect.poll(lines).toBe(1);
});
