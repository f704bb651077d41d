import * as v from 'valibot';
import { expect, test } from 'vitest';
import { BASE_URL, MEDIA_URL } from '#/core/config';
import { mediaUrl } from '#/core/media/mediaUrl';
import { rowsOf } from '#/core/net/schemas';
import { mergeMessages } from '../conversation/messageList';
import { type ChatMessage, formatImages, messageExtras, reactionSummary } from './message';
import { ServerChatMessage, toMessage } from './serverMessage';

const chat = { me: 'me', partner: 'you', type: 'private' } as const;
const read = (...sent: object[]) => v.parse(rowsOf(ServerChatMessage), sent).map((one) => toMessage(one, chat));

test.each([
  ['a.jpg, b.jpg', ['a.jpg', 'b.jpg']],
  ['["a.jpg","","b.jpg"]', ['a.jpg', 'b.jpg']],
  [
    ['a.jpg,b.jpg', 7, null],
    ['a.jpg', 'b.jpg'],
  ],
  [['data:image/png;base64,AAAA'], ['data:image/png;base64,AAAA']],
  ['{"broken":1}', []],
  [undefined, []],
])('the photos of %j', (imageUrl, photos) => expect(formatImages(imageUrl)).toEqual(photos));

test('extras and reactions', () => {
  expect(
    messageExtras({ metadata: '{"editedAt":"old","encrypted":true}', editedAt: 'new', groupid: null }),
  ).toStrictEqual({
    editedAt: 'new',
    groupid: null,
    encrypted: true,
  });
  expect(messageExtras({ metadata: '{broken', editedAt: 'new' })).toStrictEqual({ editedAt: 'new' });
  expect(reactionSummary([{ emoji: 'x' }, { emoji: 'y', count: 2 }, { emoji: 'x', count: 3 }, { count: 5 }])).toEqual([
    { emoji: 'x', count: 4 },
    { emoji: 'y', count: 2 },
  ]);
});

test('a message without id is left out, and none names a file on this phone', () => {
  const messages = read(
    { msgByUserId: 'you' },
    {
      _id: 'm1',
      msgByUserId: { _id: 'you' },
      imageUrl: 'uploads/a.jpg, FILE:///sdcard/a.jpg,/data/user/0/chatApp.db',
      audioUrl: 'content://media/1',
      videoUrl: ' file:///a.mp4',
      attachments: [{ url: '/storage/a.pdf' }, { url: '/uploads/a.pdf' }],
      sticker: { url: 'file:///a.png' },
      storyReply: { story: 's', mediaUrl: 'file:///a.png' },
    },
  );
  expect(messages).toMatchObject([{ imageUrl: ['uploads/a.jpg'], attachments: [{ url: '/uploads/a.pdf' }] }]);
  expect(JSON.stringify(messages)).not.toMatch(/file:|content:|\/data\/|\/storage\//i);
});

test.each([
  `${BASE_URL}/uploads/a.jpg`,
  `${MEDIA_URL}/uploads/a.jpg`,
  '/uploads/a.jpg',
  'http://10.0.2.2:4100/uploads/a.jpg',
  `${BASE_URL}@stranger.example/uploads/a.jpg`,
  'HTTPS:stranger.example/uploads/a.jpg',
  'https:\\\\stranger.example\\uploads/a.jpg',
])('the picture %s is asked of nobody but the app’s own server', (address) => {
  const [message] = read({ _id: 'm1', imageUrl: address, storyReply: { story: 's', mediaUrl: address } });
  expect(mediaUrl(message.imageUrl)).toBe(`${BASE_URL}/uploads/a.jpg`);
  expect(mediaUrl(message.storyReply?.mediaUrl)).toBe(`${BASE_URL}/uploads/a.jpg`);
});

test('the copies of a message are one record, in whichever order they come', () => {
  const sent = { _id: 'm1', clientMessageId: 'c1', msgByUserId: 'me', text: 'Edited', editedAt: 'now' };
  const [server] = read({ ...sent, imageUrl: 'uploads/a.jpg' });
  const written: ChatMessage = {
    ...server,
    mongoId: null,
    status: 'pending',
    text: 'Old',
    imageUrl: ['file:///a.jpg'],
  };
  const one = { id: 'c1', mongoId: 'm1', status: 'sent', text: 'Edited' };

  const historyBeforeAck = mergeMessages([written], [server], 'server');
  expect(historyBeforeAck).toMatchObject([{ ...one, imageUrl: ['file:///a.jpg'] }]);
  expect(mergeMessages([server], [written], 'phone')).toEqual(historyBeforeAck);
  expect(mergeMessages(historyBeforeAck, read({ ...sent, clientMessageId: undefined }), 'server')[0]).toBe(
    historyBeforeAck[0],
  );
  expect(mergeMessages([{ ...server, status: 'seen' }], [server], 'server')).toMatchObject([{ status: 'seen' }]);
  // Nobody rewrites my message by choosing its client id for theirs.
  const theirs = read({ _id: 'm2', clientMessageId: 'c1', msgByUserId: 'you', text: 'Theirs' });
  expect(mergeMessages(mergeMessages([server], theirs, 'server'), theirs, 'server')).toMatchObject([one, { id: 'm2' }]);
  // Its author's account may be deleted while a group lies open.
  const known = read({ ...sent, msgByUserId: 'somebody' });
  expect(mergeMessages(known, read({ ...sent, msgByUserId: null }), 'server')).toEqual(known);
});
