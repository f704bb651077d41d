import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { publishInteraction, readInteraction } from '#/core/session/interactions';
import { storedUser } from '#/core/session/storedUser';
import { closeAlert, usePopups } from '#/core/tell';
import { setAddressBook } from '#tests/addressBook';
import { currentScreen, openApp, press, pressWhenReady, scrollToEnd, type } from '#tests/app';
import { choose, photo } from '#tests/media';
import { answerAlert, rest } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { suggestions } from '../../../localserver/profile/relations';
import { BLOCKED } from '../../../localserver/profile/seed';

const { world } = server;
const [layla, omar, noura, aarav] = world.people;
const UPLOAD = '/apis/auth/updateProfileImageaws';

beforeEach(async () => {
  for (const { id } of usePopups.getState().alerts) closeAlert(id);
  await signIn();
});

const isOn = (name: string) => screen.getByRole('switch', { name }).getAttribute('aria-checked') === 'true';

async function changePhoto() {
  fireEvent.click(await screen.findByLabelText('Change photo'));
  await choose(photo());
}

test('a photo is saved for the signed-in user, whoever is typed in the form or named in the reply', async () => {
  const before = layla.image;
  await openApp('EditProfile');
  await type('Email Address', noura.email);
  world.answerNext(UPLOAD, { status: 200, body: { userdata: { _id: noura._id, image: noura.image } } });
  await changePhoto();
  await screen.findByText('Image Update Failed');
  expect(await storedUser()).toMatchObject({ _id: layla._id, image: before });
  await expect.poll(() => screen.getByLabelText('Change photo').querySelector('img')?.src).toContain(before);

  // The access token has run out meanwhile.
  world.sessions.forEach((session) => (session.renewals += 1));
  await changePhoto();
  await screen.findByText('Image Updated');
  expect(layla.image).not.toBe(before);
  expect(await storedUser()).toMatchObject({ _id: layla._id, image: layla.image });
});

test('the profile needs a name, is saved once, and its number gets the calling code', async () => {
  await openApp('EditProfile');
  await type('Name', '  ');
  await press('Update');
  await screen.findByText('Name required');
  await press('OK');
  await type('Name', ' Layla H ');
  await type('Mobile No', '0509990001');
  await pressWhenReady('Update');
  fireEvent.click(screen.getByLabelText('Update'));
  await screen.findByText('Profile updated');
  expect(world.callsTo('/apis/auth/editProfile')).toHaveLength(1);
  expect(layla).toMatchObject({ name: 'Layla H', mobileno: '+971509990001' });
});

test('what was changed on another phone since the wall was opened is not sent back', async () => {
  await signIn(aarav.email);
  await openApp('MyWall');
  await screen.findByText(aarav.bio);
  const elsewhere = { email: 'aarav@elsewhere.example', bio: 'Back in Dubai' };
  // Older accounts have it as a number.
  Object.assign(aarav, elsewhere, { mobileno: 971504445566 });
  world.answerNext('/apis/auth/getProfile', { status: 500 });
  await press('Edit profile');
  await press('Try again');
  await type('Name', 'Aarav M');
  const { image } = aarav;
  await changePhoto();
  await expect.poll(() => aarav.image).not.toBe(image);
  await pressWhenReady('Update');
  await expect.poll(() => aarav).toMatchObject({ ...elsewhere, name: 'Aarav M', mobileno: '971504445566' });
});

test('privacy that failed to load is not shown as public, and a refused change goes back', async () => {
  layla.privacy = 'private';
  world.answerNext('/apis/privacy/settings', { status: 500 });
  await openApp('AccountPrivacy');
  await press('Try again');
  await screen.findByText('Private account');
  const refusal = { success: false, message: 'Not while you are reported' };
  world.answerNext('/apis/privacy/settings', { method: 'POST', status: 200, body: refusal });
  await press('Private account');
  await screen.findByText(refusal.message);
  await expect.poll(() => isOn('Private account')).toBe(true);

  await press('Your posts');
  await press('No one');
  await expect.poll(() => [isOn('Private account'), layla.privacy]).toEqual([false, 'custom']);
  expect(screen.queryByText(/^Anyone can see your posts/)).toBeNull();
});

test('an account that was private only by a slip has its own audiences again, not everyone', async () => {
  const path = '/apis/privacy/settings';
  await openApp('AccountPrivacy');
  await press('Your stories');
  await press('Close friends');
  await expect.poll(() => layla.privacy).toBe('custom');
  const release = world.hold(path, { method: 'POST' });
  await press('Private account');
  await press('Private account');
  expect(isOn('Private account')).toBe(false);
  release();
  await expect
    .poll(() => world.callsTo(path, 'POST').at(-1)!.body)
    .toMatchObject({
      privacy: 'custom',
      settings: { stories: 'closeFriends' },
    });
  await expect.poll(() => layla.privacy).toBe('custom');
});

test('a switch that was pressed twice shows what the server holds once both were refused', async () => {
  const path = '/apis/notification/preferences';
  await openApp('SettingDodovu');
  const release = world.hold(path, { method: 'PUT', status: 500, times: 2 });
  await press('Comments');
  await press('Comments');
  await press('Live videos');
  expect([isOn('Comments'), isOn('Live videos')]).toEqual([true, false]);
  release();
  await answerAlert('Could not update', 'OK');
  await answerAlert('Could not update', 'OK');
  await expect.poll(() => world.callsTo(path, 'PUT').at(-1)!.body).toEqual({ live: false });
  expect([isOn('Comments'), isOn('Live videos')]).toEqual([true, false]);
});

test('a request whose answer is refused comes back to its place', async () => {
  await openApp('PeopleList');
  const names = () => screen.getAllByText(/^(James|Selam|Zainab) /).map((name) => name.textContent!.split(' ')[0]);
  world.answerNext('/apis/privacy/follow-requests/respond', { status: 500, body: {} });
  await press('Confirm');
  await screen.findByText("That didn't work");
  await expect.poll(names).toEqual(['James', 'Selam', 'Zainab']);
  await pressWhenReady('Delete');
  await screen.findByText('Request declined');
  expect(names()).toEqual(['Selam', 'Zainab']);
});

test('who was followed before the block is not followed after it', async () => {
  publishInteraction(layla._id, 'follow', BLOCKED, 'following');
  await openApp('PeopleList', { mode: 'blocked' });
  await rest();
  await press('Unblock');
  await screen.findByText('Unblocked Ziad Karam');
  expect(readInteraction(layla._id, 'follow', BLOCKED)).toBe('none');
});

test('a follower on a later page is found, however the name is spaced', async () => {
  const followers = `/apis/profile/${layla._id}/followers`;
  const names = [[...'ABCDEFGHI'], ['Omar'], ['عبد الله']];
  for (const [index, page] of names.entries()) {
    const users = page.map((name) => ({ _id: name, name }));
    world.answerNext(followers, { status: 200, body: { users, hasMore: index < 2 } });
  }
  await openApp('CurrentUserFollowers');
  await screen.findByText('A');
  await type('Search', 'عبدالله');
  await screen.findByText('عبد الله');
  expect(screen.queryByText('Omar')).toBeNull();
});

test('a search rests while another screen is in front, and ends where the server only repeats itself', async () => {
  const followers = `/apis/profile/${layla._id}/followers`;
  const before = world.callsTo(followers).length;
  const asked = () => world.callsTo(followers).length - before;
  const page = (names: string) => ({
    status: 200,
    body: { users: [...names].map((name) => ({ _id: name, name })), hasMore: true },
  });
  world.answerNext(followers, page('ABCDEFGHI'));
  const release = world.hold(followers, page('J'));
  world.answerNext(followers, { ...page('ABCDEFGHIJ'), times: 50 });
  await openApp('CurrentUserFollowers');
  await screen.findByText('A');
  await type('Search', 'a');
  await expect.poll(asked).toBe(2);
  fireEvent.click(screen.getByText('A'));
  await expect.poll(currentScreen).toBe('UserProfile');
  release();
  await rest();
  expect(asked()).toBe(2);

  act(() => navigationRef.goBack());
  await type('Search', 'z');
  await screen.findByText('No results');
  expect(asked()).toBeLessThan(12);
});

test('whoever scrolls on while a follow is on its way is skipped nobody', async () => {
  await openApp('FindFriends');
  const [follow] = await screen.findAllByText('Follow');
  const release = world.hold('/apis/profile/follow', { afterwards: true });
  const before = suggestions(world, layla);
  fireEvent.click(follow);
  await expect.poll(() => suggestions(world, layla).length).toBe(before.length - 1);
  scrollToEnd(follow);
  // It has moved up to the page that was loaded already.
  expect(await screen.findByText(suggestions(world, layla)[9].name)).toBeTruthy();
  release();
});

test('contacts leave the phone as hashes, 2000 at a time, and a failure can be tried again', async () => {
  const MATCH = '/apis/profile/contacts/match';
  const strangers = Array.from({ length: 2000 }, (_, index) => ({ name: '', numbers: [`04${1_000_000 + index}`] }));
  await setAddressBook({ contacts: [...strangers, { name: 'Omar', numbers: ['050 123 4567', omar.mobileno] }] });
  world.answerNext(MATCH, { status: 500 });
  await openApp('FindFriendsContacts');
  fireEvent.click(await screen.findByLabelText('Find friends from your contacts'));
  await press('Try again');
  await screen.findByText('1 person from your contacts is on Plendi');
  expect(screen.getByText(omar.name)).toBeTruthy();
  const sent = world
    .callsTo(MATCH)
    .flatMap(({ status, body }) => (status === 200 ? [(body as { hashes: string[] }).hashes] : []));
  expect(sent.map((hashes) => hashes.length)).toEqual([2000, 1]);
  expect(sent.flat().every((hash) => /^[\da-f]{64}$/.test(hash))).toBe(true);
});

test('a page of the gallery that fails is asked for again, not skipped', async () => {
  const GALLERY = '/apis/gallery/get-gallery';
  await openApp('GalleryScreen', { userId: layla._id });
  const first = await screen.findByLabelText('Photo 1');
  world.answerNext(GALLERY, { status: 200, body: { totalPages: 3 } });
  await waitFor(() => {
    scrollToEnd(first);
    screen.getByText('Try again');
  });
  await press('Try again');
  await expect
    .poll(() =>
      world
        .callsTo(GALLERY)
        .map(({ query }) => query.page)
        .slice(0, 3),
    )
    .toEqual(['1', '2', '2']);
});
