import { afterAll, expect, test, vi } from 'vitest';
import { signedInDevice } from '../core/testClient';
import { block } from '../profile/relations';
import { startServer } from '../server';
import { communityChat, groupsOf, privateChat, syncCommunityChat } from './conversations';
import { settingsOf } from './settings';

const server = await startServer();
const { world } = server;
afterAll(() => server.close());

async function user(name: string) {
  const device = await signedInDevice(server, name);
  const { _id } = device;
  const { socket, heard } = await device.connect(_id);
  return {
    ...device,
    socket,
    heard: (event: string) => heard.filter(([name]) => name === event).map(([, payload]) => payload),
    write: (receiver: string, more: object = {}) =>
      socket.emitWithAck('sendMessage', { receiver, text: 'Hi', ...more }),
    row: async (id: string) =>
      (await device.get(`/apis/conversations/${_id}`)).data.messages.find(
        (row: any) => (row.group ?? row.partner)._id === id,
      ),
  };
}

const [layla, priya, tarek] = await Promise.all(['layla', 'priya', 'tarek'].map(user));

test('a message is kept once for its client id, whichever way it comes', async () => {
  const { mongoId } = await priya.write(tarek._id, { clientMessageId: 'c1' });
  const posted = await priya.post('/apis/send-message', {
    payload: { clientMessageId: 'c1', receiver: tarek._id, text: 'Hi' },
  });
  expect(posted.data.mongoId).toBe(mongoId);
  const storyReply = { story: 's1', mediaUrl: '' };
  await priya.post('/apis/send-message', { clientMessageId: 'c2', receiver: tarek._id, text: 'Nice', storyReply });
  const { conversationId } = (await tarek.get(`/apis/messaging/conversations/with/${priya._id}`)).data;
  expect((await tarek.get(`/apis/messaging/conversations/${conversationId}/messages`)).data.messages).toMatchObject([
    { _id: mongoId, clientMessageId: 'c1' },
    { clientMessageId: 'c2', storyReply },
  ]);
  expect(await tarek.row(priya._id)).toMatchObject({ unseenMsg: 2, lastMsg: { text: 'Nice' } });
});

test('nobody writes as somebody else, past a block, or reads and writes where they are no member', async () => {
  const [desert] = groupsOf(world, layla._id);
  block(world, tarek._id, layla._id);
  expect(await layla.write(tarek._id)).toMatchObject({ success: false, blocked: true });
  expect(await layla.write(priya._id, { sender: tarek._id })).toMatchObject({ success: false });
  expect(await priya.write(desert.group._id, { type: 'group' })).toMatchObject({ success: false });
  const answers = await Promise.all([
    priya.get(`/apis/messaging/conversations/${desert._id}/messages`),
    priya.get(`/apis/messaging/groups/${desert.group._id}/conversation`),
    priya.post(`/apis/messaging/conversations/${desert._id}/disappearing`, { seconds: 86_400 }),
    priya.post('/apis/mobile-not-get-message', { partner: desert.group._id, type: 'group' }),
    priya.get(`/apis/conversations/${layla._id}`),
  ]);
  expect(answers.map(({ status }) => status)).toEqual([404, 404, 404, 404, 403]);
});

test('who has turned read receipts off is never seen to read, and still gets rid of the unread count', async () => {
  settingsOf(world, priya._id).privacy.readReceipts = false;
  settingsOf(world, layla._id).privacy.defaultDisappearingSeconds = 86_400;
  const { mongoId, expiresAt } = await layla.write(priya._id);
  expect(Date.parse(expiresAt)).toBeGreaterThan(Date.now() + 86_000_000);
  await priya.socket.emitWithAck('messageDelivered', { messageId: mongoId });
  expect(await priya.row(layla._id)).toMatchObject({ unseenMsg: 0 });
  await priya.socket.emitWithAck('seenMessages', { partner: layla._id });
  expect((await layla.get(`/apis/messaging/receipts?partner=${priya._id}`)).data).toMatchObject({
    delivered: [mongoId],
    seen: [],
  });

  const conversation = privateChat(world, layla._id, priya._id)!;
  conversation.messages[0].expiresAt = new Date().toISOString();
  const { messages } = (await priya.get(`/apis/messaging/conversations/${conversation._id}/messages`)).data;
  expect(messages).toMatchObject([{ _id: mongoId, deleted: true, text: '' }]);
});

test('a community’s chat follows its members, and a message there is seen when all have read it', async () => {
  const community = { _id: 'club', name: 'Club', members: [layla._id, priya._id, tarek._id] };
  const { chat, conversationId } = communityChat(world, community);
  expect(communityChat(world, community).conversationId).toBe(conversationId);
  const { mongoId } = await layla.write(chat._id, { type: 'group' });
  await priya.post(`/apis/messaging/conversations/${conversationId}/read`);
  expect((await layla.row(chat._id)).lastMsg.seen).toBe(false);
  await tarek.post(`/apis/messaging/conversations/${conversationId}/read`);
  await vi.waitFor(() => expect(layla.heard('messagesSeen')).toEqual([{ messageIds: [mongoId] }]));

  syncCommunityChat(world, { ...community, members: [layla._id, priya._id] });
  expect(await tarek.row(chat._id)).toBeUndefined();
  expect(await tarek.write(chat._id, { type: 'group' })).toMatchObject({ success: false });
});

test('a switch refuses, drops or delays the events of one device', async () => {
  const toTarek = (text: string) => priya.write(tarek._id, { text });
  await priya.post('/test/switch', { path: 'sendMessage', status: 500 });
  expect(await toTarek('refused')).toMatchObject({ success: false });
  await priya.post('/test/switch', { path: 'sendMessage', status: 0 });
  toTarek('dropped').catch(() => undefined);
  await tarek.post('/test/switch', { path: 'receiveMessage', status: 0 });
  await toTarek('unheard');
  await priya.post('/test/switch', { path: 'sendMessage', delay: 50 });
  await toTarek('late');
  const texts = () => tarek.heard('receiveMessage').map(({ messages }) => messages.text);
  await vi.waitFor(() => expect(texts().at(-1)).toBe('late'));
  expect(texts().filter((text) => ['refused', 'dropped', 'unheard'].includes(text))).toEqual([]);
});
