import { afterAll, expect, onTestFinished, test } from 'vitest';
import { signedInDevice } from '../core/testClient';
import { startServer } from '../server';
import { adTitled } from './ads';

const server = await startServer({ port: 0 });
afterAll(() => server.close());

const [layla, elena, aarav] = await Promise.all(
  ['layla', 'elena', 'aarav'].map((name) => signedInDevice(server, name)),
);
const flat = adTitled(server.world, 'over the marina');
const draft = adTitled(server.world, 'Loft with a wall');

const chat = (one: { _id: string }, other: { _id: string }) =>
  `/apis/productchat/product-chat/${flat._id}/${one._id}/${other._id}`;
const SEND = '/apis/productchat/product-chat-send';

test('both parties read the same conversation: in pages from the newest, or whole from the oldest', async () => {
  const whole = (await layla.get(chat(layla, elena))).data.messages;
  const { data } = await elena.get(`${chat(elena, layla)}?page=2&limit=20`);
  expect([whole.length, data.totalPages, data.messages.length]).toEqual([37, 2, 17]);
  expect(data.messages.at(-1)).toMatchObject({ _id: whole[0]._id, sender: { _id: layla._id } });
});

test('a first message begins a conversation of its own, at the top of the owner’s inbox', async () => {
  expect((await aarav.get(chat(aarav, elena))).data.messages).toEqual([]);
  await aarav.post(SEND, { productId: flat._id, senderId: aarav._id, receiverId: elena._id, message: 'Hello' });
  const { data } = await elena.get(`/apis/productchat/product-chat-list/user/${elena._id}`);
  expect(data.slice(0, 2).map(({ lastMessage }: { lastMessage: string }) => lastMessage)).toEqual([
    'Hello',
    'Perfect, see you there.',
  ]);
});

test.each<[string, () => Promise<{ status: number }>, number]>([
  ['read a chat in another’s name', () => aarav.get(chat(layla, elena)), 403],
  ['read a chat in the owner’s place', () => aarav.get(chat(aarav, layla)), 403],
  ['read another’s inbox', () => aarav.get(`/apis/productchat/product-chat-list/user/${layla._id}`), 403],
  [
    'write in another’s name',
    () => aarav.post(SEND, { productId: flat._id, senderId: layla._id, receiverId: elena._id, message: 'x' }),
    403,
  ],
  ['list another’s drafts', () => aarav.get(`/apis/property/draft/${layla._id}/draft`), 403],
  ['list another’s favourites', () => aarav.get(`/apis/property/propertyfaviouriteslist?userId=${layla._id}`), 403],
  ['save another’s draft', () => aarav.post('/apis/property/addpropertyfaviourites', { property_id: draft._id }), 404],
])('nobody can %s', async (_, call, status) => expect((await call()).status).toBe(status));

test('a seller’s page shows neither drafts nor the address that they log in with', async () => {
  const { users } = (await aarav.get(`/apis/property/myads?userid=${layla._id}&limit=100`)).data;
  expect(new Set(users.map(({ status }: { status: string }) => status))).toEqual(new Set(['live']));
  expect((await aarav.get(`/apis/auth/get-userinfo-id?userid=${layla._id}`)).data.user.email).toBe('');
});

test('the ads and conversations of a closed account are gone with it', async () => {
  const seller = server.world.person(elena._id)!;
  seller.hidden = true;
  onTestFinished(() => void delete seller.hidden);
  const found = await layla.get('/apis/property/propertyfilter/live?add_post=Property&search=over+the+marina');
  const inbox = await layla.get(`/apis/productchat/product-chat-list/user/${layla._id}`);
  expect(JSON.stringify([found.data.users, inbox.data])).not.toContain(flat._id);
  expect((await layla.post(SEND, { productId: flat._id, receiverId: elena._id, message: 'Hello?' })).status).toBe(404);
});
