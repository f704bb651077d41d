import { expect, test } from 'vitest';
import { openApp, server } from './openApp';

test.each<[string, boolean, string, string]>([
  ['TalkBack', false, 'activate', 'Close'],
  ['VoiceOver', true, 'activate', 'Close'],
  ['VoiceOver’s escape gesture', true, 'escape', 'Reply'],
])('%s leaves a menu that lies in the middle of the screen', async (_, ios, gesture, name) => {
  const phone = await openApp({ ios });
  await phone.open('ChatDetails', { partner: server.world.people[2]._id });
  await phone.hold('Two of them. You owe me a karak.', 'Reply');
  phone.ask(gesture, name);
  await expect.poll(() => phone.texts()).not.toContain('Reply');
});
