import { expect, test } from 'vitest';
import { notifySessionChanged } from '#/core/session/interactions';
import { storage } from '#/core/storage';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { errorMessage, feedApi, getCurrentUserId, verificationApi } from '../dodovuApi';

const { world } = server;

test('an application for the badge arrives with its documents', async () => {
  const { _id } = await signIn();
  await verificationApi.apply({
    fullName: 'Layla Haddad',
    category: 'creator',
    knownAs: '',
    referenceLinks: ['https://plendi.example/layla'],
    documents: [
      { uri: `${server.url}/uploads/people/1.jpg` },
      { uri: `${server.url}/uploads/people/2.jpg`, name: 'passport.jpg' },
    ],
  });
  const { body } = world.calls.at(-1)!;
  expect(body).toEqual({
    userid: _id,
    fullName: 'Layla Haddad',
    category: 'creator',
    referenceLinks: '["https://plendi.example/layla"]',
  });
  expect(await verificationApi.status()).toMatchObject({
    success: true,
    status: 'pending',
    request: { fullName: 'Layla Haddad' },
  });
});

test('calls name the user who is signed in now, and nobody after that', async () => {
  const { _id } = await signIn();
  await feedApi.taggableUsers();
  expect(world.calls.at(-1)!.query).toEqual({ limit: '20', userId: _id });
  await feedApi.hashtagFeed('##desert');
  expect(world.calls.at(-1)!.path).toBe('/apis/feed/hashtag/%23desert');

  await storage.remove('userdata');
  notifySessionChanged();
  expect(await getCurrentUserId()).toBeNull();
  const count = world.calls.length;
  expect(errorMessage(await feedApi.taggedFeed().catch((error) => error))).toBe('No user to look up tags for');
  expect(world.calls.length).toBe(count);
});
