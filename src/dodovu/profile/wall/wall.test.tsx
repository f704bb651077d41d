import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { publishInteraction, readInteraction } from '#/core/session/interactions';
import { openApp, press, pressWhenReady, type } from '#tests/app';
import { answerAlert, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { seedId } from '../../../../localserver/core/people';
import { addTo, posts } from '../../../../localserver/feed/posts';
import { relations } from '../../../../localserver/profile/relations';
import { BLOCKED, SUSPENDED } from '../../../../localserver/profile/seed';
import { settleRequests } from '../follow';
import { firstColor, isVideo, tileUri } from '../tiles/tiles';
// Read here, not while a test waits: with the post cards it takes long on a busy machine.
import './MyWall';
import { webAddress } from './rules';

const { world } = server;
const [layla, omar, noura] = world.people;
const rania = world.findByLogin('rania@plendi.example')!;
const { follows, requests } = relations(world);
const WALL = '/apis/postreel/wall';

beforeEach(() => signIn());

const counter = (label: string) => Number(screen.getAllByText(label)[0].previousSibling?.textContent);

test.each([
  [SUSPENDED, 'This account has been suspended.'],
  [BLOCKED, "You can't view this account."],
  ['nobody/..', 'This account no longer exists.'],
])('the wall of %s says why it is closed', async (userid, reason) => {
  await openApp('UserProfile', { userid });
  expect(await screen.findByText(reason)).toBeTruthy();
  expect(screen.queryByText('Message')).toBeNull();
});

test('a first page that fails is no empty wall', async () => {
  world.answerNext(WALL, { status: 500, times: 100 });
  await openApp('UserProfile', { userid: layla._id });
  await screen.findByText('Try again');
  expect(screen.queryByText('Your wall is empty')).toBeNull();
  world.switches.length = 0;
  await press('Try again');
  expect(await screen.findByText(/One week, seven/)).toBeTruthy();
  expect(screen.getByText('My wall')).toBeTruthy();
});

test('a friend is no stranger while their wall fails to load, nor when it gives way to "About"', async () => {
  follows.add(layla._id, noura._id);
  world.answerNext(WALL, { status: 500, times: 100 });
  await openApp('UserProfile', { userid: noura._id });
  await screen.findByText('Try again');
  expect(screen.queryByText('Follow')).toBeNull();
  world.switches.length = 0;
  await press('About');
  await screen.findByText(noura.nationality);
  expect(await screen.findByRole('button', { name: 'Following' })).toBeTruthy();
});

test('a profile that failed to load is not one with nothing filled in, or without followers', async () => {
  world.answerNext('/apis/auth/getProfile', { status: 500, times: 100 });
  await openApp('UserProfile', { userid: omar._id });
  await press('About');
  await screen.findByText('Try again');
  expect(screen.queryByText('0')).toBeNull();
  world.switches.length = 0;
  await press('Try again');
  expect(await screen.findByText(omar.nationality)).toBeTruthy();
});

test('a business is called by its number, wherever its "+" stands', async () => {
  const business = world.people.find(({ accountType }) => accountType === 'business')!;
  business.creatorProfile!.contactPhone = 'Tel (+971) 4 234 5678';
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  await openApp('UserProfile', { userid: business._id });
  await press('Call');
  expect(open.mock.calls[0][0]).toBe('tel:+97142345678');
  open.mockRestore();
});

test('a follow from a card counts once in the header, and so does taking it back there', async () => {
  follows.remove(layla._id, omar._id);
  const followers = follows.to(omar._id).length;
  await openApp('UserProfile', { userid: omar._id });
  await screen.findByText(omar.bio);
  await screen.findAllByLabelText('Post options');
  fireEvent.click(screen.getAllByText('Follow')[1]);
  await expect.poll(() => counter('Followers')).toBe(followers + 1);
  world.answerNext('/apis/profile/unfollow', { status: 500, body: { message: 'Not today' } });
  await pressWhenReady('Following');
  await screen.findByText('Not today');
  await pressWhenReady('Following');
  await screen.findByLabelText('Follow');
  await expect.poll(() => counter('Followers')).toBe(followers);
});

test('a request is withdrawn and sent again from the lock', async () => {
  await openApp('UserProfile', { userid: rania._id });
  await pressWhenReady('Request sent');
  await pressWhenReady('Send follow request');
  await screen.findByText("They'll be able to approve it from their notifications.");
  expect(requests.has(layla._id, rania._id)).toBe(true);
  await expect.poll(() => counter('Followers')).toBe(follows.to(rania._id).length);
});

test('what others do to a post counts on after the viewer has liked it', async () => {
  const post = { ...posts(world).all[0], _id: 'liked', author: omar._id, caption: 'Quokka', group: undefined };
  posts(world).all.unshift({ ...post, reactions: new Map(), otherReactions: { like: 1 } });
  await openApp('UserProfile', { userid: omar._id });
  fireEvent.click((await screen.findAllByRole('button', { name: 'Like' }))[0]);
  await expect.poll(() => readInteraction(layla._id, 'reactions', 'liked')?.total).toBe(2);
  posts(world).all[0].otherReactions.like = 90;
  act(() => navigationRef.navigate('SettingDodovu'));
  await screen.findByText('Account privacy');
  act(() => navigationRef.goBack());
  await screen.findByText('You and 90 others');
});

test('a post shared from one’s own wall stands there at once, and loses its original when that is deleted', async () => {
  await openApp('MyWall');
  fireEvent.click((await screen.findAllByRole('button', { name: 'Share' }))[0]);
  await type('Say something about this post...', 'Once more');
  await tap('Share to your wall');
  await answerAlert('Shared to your wall');
  await screen.findByText('Once more');
  fireEvent.click(screen.getAllByLabelText('Post options')[1]);
  fireEvent.click(await screen.findByRole('menuitem', { name: 'Delete post' }));
  await press('Delete');
  await screen.findByText('This shared post is no longer available.');
});

test('only an answer that was asked for after a request replaces it', () => {
  const early = settleRequests(layla._id);
  publishInteraction(layla._id, 'follow', rania._id, 'requested');
  early(rania._id, 'none');
  expect(readInteraction(layla._id, 'follow', rania._id)).toBe('requested');
  settleRequests(layla._id)(rania._id, 'following');
  settleRequests(layla._id)(rania._id, 'none');
  expect(readInteraction(layla._id, 'follow', rania._id)).toBe('following');
});

test('a saved post leaves the grid only once the server has removed it', async () => {
  addTo(posts(world).saved, layla._id, seedId(2, 1));
  world.answerNext('/apis/reel/removeSavepost', { status: 500 });
  await openApp('SavedReelsScreen');
  const tile = await screen.findByLabelText(/^Left the city/);
  const remove = async () => {
    fireEvent.mouseDown(tile);
    await screen.findByText('Remove from saved?');
    fireEvent.mouseUp(tile);
    await press('Remove');
  };
  await remove();
  await screen.findByText('Could not remove');
  await press('OK');
  expect(tile.isConnected).toBe(true);
  await remove();
  await expect.poll(() => tile.isConnected).toBe(false);
});

test.each([
  [{ thumbnail: 'a.jpg', videoUrl: 'b.mp4', posttype: 'Reel' }, 'a.jpg', true],
  [{ media: [{ type: 'image', url: '/c.jpg' }] }, 'c.jpg', false],
  [{ videoUrl: ['d.MOV?x=1'] }, 'd.MOV?x=1', true],
  [{ videoUrl: [] }, undefined, false],
])('the tile of %j', (fields, path, video) => {
  const post = { _id: '1', ...fields };
  expect([tileUri(post), isVideo(post)]).toEqual([path && `${server.url}/${path}`, video]);
});

test('a text tile takes the first colour, and a website gets its scheme', () => {
  const colors = ['#f00, #00f', 'rgb(1,2,3),red', ['#0f0'], undefined];
  expect(colors.map((xbackgroundcolor) => firstColor({ _id: '1', xbackgroundcolor }))).toEqual([
    '#f00',
    'rgb(1,2,3)',
    '#0f0',
    undefined,
  ]);
  expect(['a.ae', 'HTTP://a.ae'].map(webAddress)).toEqual(['https://a.ae', 'HTTP://a.ae']);
});
