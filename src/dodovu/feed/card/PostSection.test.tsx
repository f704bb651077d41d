/*
 * Renders post cards into a DOM and presses their buttons, while a local server answers the
 * requests and can be told to hold, spoil or lose an answer. Most tests write a post straight into
 * the server's data, read it back through the API, show it on one or two cards and then compare
 * the screen with the server's state or its log of calls. The server's world and the app's store
 * are shared by the whole file, so tests set the follows they depend on and use a new post each
 * time.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';
import { apiClient } from '#/core/net/apiClient';
import { notifySessionChanged } from '#/core/session/interactions';
import { appStore } from '#/core/store';
import { AlertHost } from '#/ui/AlertHost';
import { ToastHost } from '#/ui/ToastHost';
import { canSee, posts } from '../../../../localserver/feed/posts';
import { relations } from '../../../../localserver/profile/relations';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import PostSection from '../PostSection';
import type { DodovuPost } from '../records';

/**
 * The people are taken by position, so the order in the server's data matters here. Layla is the
 * viewer throughout.
 */
const { world } = server;
const [layla, omar, noura, aarav] = world.people;
const { follows } = relations(world);
const navigate = vi.fn();

beforeEach(async () => {
  // Answers change the card whenever they arrive, not only where a test waits.
  (globalThis as any).IS_REACT_ACT_ENVIRONMENT = false;
  await signIn();
  // Cuts the log back to its first entry. Some paths, such as the one for hiding, carry no post
  // id, so calls from earlier tests would be counted too.
  world.calls.length = 1;
  navigate.mockClear();
});

const callsTo = (path: string) => world.calls.filter((call) => call.path === path).length;

/**
 * Runs on across the tests and is never reset. What the app remembers by post id, such as a hidden
 * post, thus can't touch a later test's card.
 */
let written = 0;

/** A new post, as the server sends it to Layla. */
async function postBy(author: { _id: string }, more: object = {}): Promise<DodovuPost> {
  // The new post is a copy of the newest one, which may itself come from here. A field that is
  // neither reset below nor given in `more` is therefore inherited.
  const { all } = posts(world);
  const _id = `new${++written}`;
  all.unshift({
    ...all[0],
    _id,
    author: author._id,
    caption: 'Hello',
    media: [],
    group: undefined,
    reactions: new Map(),
    otherReactions: { like: 4 },
    ...more,
  });
  // Read back through the API, because a card takes the server's answer and not the stored record,
  // whose author is a bare id.
  return ((await apiClient.get(`/apis/postreel/post/${_id}`)).data as { post: DodovuPost }).post;
}

const Card = (props: Omit<ComponentProps<typeof PostSection>, 'navigation'>) => (
  <PostSection navigation={{ navigate, isFocused: () => true }} userid={layla._id} {...props} />
);

/**
 * The metrics are given because there is no device to measure. The two hosts are needed for the
 * questions and messages that several tests look for.
 */
const show = (...cards: React.ReactNode[]) =>
  render(
    <SafeAreaProvider
      initialMetrics={{
        frame: { x: 0, y: 0, width: 390, height: 844 },
        insets: { top: 0, right: 0, bottom: 0, left: 0 },
      }}
    >
      <Provider store={appStore}>
        {cards}
        <AlertHost />
        <ToastHost />
      </Provider>
    </SafeAreaProvider>,
  );

/**
 * The index counts only the buttons that bear this name at that moment. If fewer are there, the
 * press throws, so `press('Follow', 1)` also proves that two cards offer it.
 */
const press = async (name: string, index = 0) =>
  fireEvent.click((await screen.findAllByRole('button', { name }))[index]);

/**
 * Opens the menu of the first card on the screen.
 */
async function choose(entry: string) {
  await press('Post options');
  fireEvent.click(await screen.findByRole('menuitem', { name: entry }));
}

/** Holds the reaction button until the reactions are there, and picks one. */
async function pick(kind: string) {
  // Looked up before the picker opens. `kind` must differ from what the cards show already, or two
  // buttons would bear its name and the search below would throw.
  const [button] = screen.getAllByText(/^(Like|Love)$/);
  fireEvent.mouseDown(button, { button: 0, buttons: 1 });
  // The button stays down while this waits; letting go earlier would make it an ordinary press.
  const reaction = await screen.findByRole('button', { name: kind });
  fireEvent.mouseUp(button, { button: 0 });
  fireEvent.click(reaction);
}

test('a reaction shows at once, and on every card of the post once the server has answered', async () => {
  const post = await postBy(omar);
  const path = `/apis/engagement/posts/${post._id}/react`;
  const told = vi.fn();
  show(<Card key={1} post={post} onReactionChange={told} />, <Card key={2} post={post} onReactionChange={told} />);
  // From here the answer is held back, so what shows before `release` is the card's own guess.
  const release = world.hold(path);

  // The first press changes only its own card. The second falls while the answer is still out and
  // sends nothing, hence one call in all. With the four reactions of others the total becomes 5.
  await press('Like');
  expect(await screen.findAllByText('You and 4 others')).toHaveLength(1);
  await press('Like');
  release();
  await expect.poll(() => screen.getAllByText('You and 4 others').length).toBe(2);
  expect(callsTo(path)).toBe(1);
  expect(told).toHaveBeenLastCalledWith(post._id, { total: 5, counts: { like: 5 }, myReaction: 'like' });

  await pick('Love');
  // One like turns into a love: 5 - 1 = 4 likes and 1 love, with the total still 5. The last two
  // calls are one from each card.
  const loved = { total: 5, counts: { like: 4, love: 1 }, myReaction: 'love' };
  await expect
    .poll(() => told.mock.calls.slice(-2))
    .toEqual([
      [post._id, loved],
      [post._id, loved],
    ]);
  expect(screen.getAllByRole('button', { name: 'Love' })).toHaveLength(2);
  expect(callsTo(path)).toBe(2);

  // The second card takes its love back at once, and only there. After the refusal both cards show
  // it again, and the last tally told is the one from before the press.
  const refuse = world.hold(path, { status: 500 });
  await press('Love', 1);
  expect(await screen.findByRole('button', { name: 'Like' })).toBeTruthy();
  refuse();
  await expect.poll(() => screen.getAllByRole('button', { name: 'Love' }).length).toBe(2);
  expect(told).toHaveBeenLastCalledWith(post._id, loved);
});

// `afterwards` lets the server do its work although the answer is lost, so card and server
// disagree until the next press.
test('after a lost answer the next press still does what it says', async () => {
  const post = await postBy(omar);
  const { reactions } = posts(world).all[0];
  const path = `/apis/engagement/posts/${post._id}/react`;
  show(<Card key={1} post={post} />);
  // Three calls a round: the lost one, and two for the next press. That fits a server that
  // toggles: the second call undoes what the lost one did, and the third brings about what the
  // button said.
  for (const [calls, kind] of [
    [3, 'like'],
    [6, undefined],
  ] as const) {
    world.answerNext(path, { status: 0, afterwards: true });
    await press('Like');
    // The server has changed already, while the card goes back to how it was before the press.
    await expect.poll(() => reactions.get(layla._id)).toBe(kind);
    await expect.poll(() => !!screen.queryByText('You and 4 others')).toBe(!kind);
    await press('Like');
    await expect.poll(() => callsTo(path)).toBe(calls);
    await expect.poll(() => !!screen.queryByText('You and 4 others')).toBe(!!kind);
    expect(reactions.get(layla._id)).toBe(kind);
  }

  // An answer that leaves out what holds.
  world.answerNext(path, { afterwards: true, spoil: () => ({ total: 5 }) });
  // The server stores the like, but the card can't use the answer and goes back. No further call
  // follows, so the count stays at 7.
  await press('Like');
  await expect.poll(() => callsTo(path)).toBe(7);
  await expect.poll(() => screen.queryByText('You and 4 others')).toBeNull();
  expect([callsTo(path), reactions.get(layla._id)]).toEqual([7, 'like']);
});

// Success would spread the reaction to the second card, and failure would take it from the first.
// Exactly one match rules out both.
test.each([undefined, 500])('what the server answers (%s) after a sign-in change has no effect', async (status) => {
  const post = await postBy(omar);
  show(<Card key={1} post={post} />, <Card key={2} post={post} />);
  world.answerNext(`/apis/engagement/posts/${post._id}/react`, { status, delay: 100 });
  await press('Like');
  notifySessionChanged();
  // Longer than the delay of 100 ms, so the answer has arrived by the time the cards are checked.
  await new Promise((wake) => setTimeout(wake, 200));
  expect(screen.getAllByText('You and 4 others')).toHaveLength(1);
});

const group = {
  visibility: 'private',
  actions: [{ label: 'Feature post', icon: 'pin-outline' as const, onPress: vi.fn() }],
};

// The lists are compared in order. Group actions come before "Unfollow", and the viewer's own post
// loses both "Promote post" and "Delete post" inside a group.
test.each([
  ['own', layla, undefined, ['Save post', 'Promote post', 'Delete post']],
  ['own, in a group', layla, group, ['Save post', 'Feature post']],
  ['of somebody the viewer follows', noura, undefined, ['Save post', 'Report', 'Hide post', 'Unfollow']],
  ['the same in a group', noura, group, ['Save post', 'Report', 'Hide post', 'Feature post', 'Unfollow']],
  ['of a stranger', omar, undefined, ['Save post', 'Report', 'Hide post']],
])('the menu of a post: %s', async (_case, author, inGroup, entries) => {
  // Other tests change these follows too, so both are set here whatever ran before.
  follows.add(layla._id, noura._id);
  follows.remove(layla._id, omar._id);
  show(<Card key={1} post={await postBy(author)} group={inGroup} />);
  await press('Post options');
  expect((await screen.findAllByRole('menuitem')).map((entry) => entry.getAttribute('aria-label'))).toEqual(entries);
});

test('a post of a group can’t be promoted when it is opened by itself either', async () => {
  // The world must hold a group post that is not pending and that Layla may see. Its group goes on
  // the post alone; the card gets no `group` prop.
  const inGroup = posts(world).all.find((post) => post.group && !post.group.pending && canSee(world, layla, post))!;
  show(<Card key={1} post={await postBy(layla, { group: inGroup.group })} />);
  await press('Post options');
  // Waits until the menu is open; otherwise the missing entry below would prove nothing.
  await screen.findByText('Delete post');
  expect(screen.queryByText('Promote post')).toBeNull();
});

test('following shows on every card of the author, and can be taken back from the menu', async () => {
  follows.remove(layla._id, omar._id);
  show(<Card key={1} post={await postBy(omar)} />, <Card key={2} post={await postBy(omar)} />);

  // Only the next answer fails. Both cards must offer "Follow" again after it, since the following
  // press goes to the second one.
  world.answerNext('/apis/profile/follow', { status: 500 });
  await press('Follow');
  expect(await screen.findByText('Could not follow that account')).toBeTruthy();
  await press('Follow', 1);
  await expect.poll(() => screen.getAllByText('Following').length).toBe(2);

  await choose('Unfollow');
  expect(await screen.findByText(`Unfollowed ${omar.name}`)).toBeTruthy();
  // Works only if "Unfollow", chosen on the first card, has reached the second card as well.
  await press('Follow', 1);
  await expect.poll(() => screen.getAllByText('Following').length).toBe(2);
});

test('somebody who wants to be asked is asked', async () => {
  follows.remove(layla._id, omar._id);
  show(<Card key={1} post={await postBy(omar)} />);
  // A successful status with "requested" in the body must not show as "Following".
  world.answerNext('/apis/profile/follow', { status: 200, body: { status: 'requested' } });
  await press('Follow');
  expect(await screen.findByText('Follow request sent')).toBeTruthy();
  expect(screen.getByText('Requested')).toBeTruthy();
});

test('a hidden post stays hidden when its row is built anew, unless the server refuses', async () => {
  const post = await postBy(omar);
  // The post vanishes while the answer is held, and comes back once the refusal arrives.
  const release = world.hold('/apis/safety/hide-post', { status: 500 });
  const { unmount } = show(<Card key={1} post={post} />);
  await choose('Hide post');
  await expect.poll(() => screen.queryByText('Hello')).toBeNull();
  release();
  expect(await screen.findByText('Could not hide that post')).toBeTruthy();
  expect(screen.getByText('Hello')).toBeTruthy();

  // A 409 counts as hidden already, so this time the post stays away.
  world.answerNext('/apis/safety/hide-post', { status: 409 });
  await choose('Hide post');
  await expect.poll(() => callsTo('/apis/safety/hide-post')).toBe(2);
  unmount();
  // A new tree, and no waiting before the check: the hidden state has to live outside the card and
  // apply from its first render.
  show(<Card key={1} post={post} />);
  expect(screen.queryByText('Hello')).toBeNull();
});

test('a deleted post is gone once the server agrees', async () => {
  const post = await postBy(layla);
  const path = `/apis/posting/posts/${post._id}`;
  const told = vi.fn();
  show(<Card key={1} post={post} onPostDeleted={told} />);
  // A refusal can come with status 200; `success: false` in the body is enough, and its message is
  // shown.
  world.answerNext(path, { status: 200, body: { success: false, message: 'Not today' } });
  await choose('Delete post');
  await press('Delete');
  expect(await screen.findByText('Not today')).toBeTruthy();
  expect(screen.getByText('Hello')).toBeTruthy();

  // A gateway's answer; then the post is deleted, and only the answer lost.
  for (const answer of [
    { status: 404, page: '<h1>Not found</h1>' },
    { status: 0, afterwards: true },
  ]) {
    // Earlier attempts went to the same path, so each round counts from where it starts.
    const calls = callsTo(path);
    world.answerNext(path, answer);
    await choose('Delete post');
    await press('Delete');
    await expect.poll(() => callsTo(path)).toBe(calls + 1);
    await screen.findByText('Hello');
  }
  // The lost answer above left the post deleted on the server. Deleting it once more must count as
  // success, and `told` has been called just this once after all the failures.
  await choose('Delete post');
  await press('Delete');
  await expect.poll(() => told.mock.calls).toEqual([[post._id]]);
  expect(screen.queryByText('Hello')).toBeNull();
});

test('a text is cut only where "See more" shows the rest', async () => {
  // Six short lines, 33 characters in all, against a story of 149 characters on a single line.
  // Only the story may be cut.
  const list = 'Milk\nEggs\nBread\nDates\nRice\nCoffee';
  const story = 'word '.repeat(30).trim();
  show(<Card key={1} post={await postBy(omar, { caption: list })} />);
  show(<Card key={2} post={await postBy(omar, { caption: story })} />);
  // Text queries fold line breaks into spaces, so the search text has to do the same. The cut is
  // read from the style, as a test DOM has no layout to measure.
  const isCut = (text: string) =>
    getComputedStyle(screen.getByText(text.replaceAll('\n', ' '))).textOverflow === 'ellipsis';
  expect([list, story].map(isCut)).toEqual([false, true]);
  await press('See more');
  expect(isCut(story)).toBe(false);
});

const people = [omar, noura, aarav];
// Each row holds the fields of a post and the words expected after the name. A blank place counts
// as none; with three people tagged, one is named and 3 - 1 = 2 are counted.
test.each([
  [{}, ''],
  [{ feeling: 'proud', place: { name: 'Deira' } }, ' is feeling 😌 proud at Deira'],
  [{ location: ' Home ' }, ' is at Home'],
  [{ location: '  ' }, ''],
  [{ tagged: people.slice(0, 2).map(({ _id }) => _id) }, ` with ${omar.name} and ${noura.name}`],
  [{ tagged: people.map(({ _id }) => _id) }, ` with ${omar.name} and 2 others`],
])('beside the name: %j', async (more, line) => {
  // Feeling, place and tags are cleared because a new post copies the one before it. The location
  // isn't: the blank one of an earlier row may be inherited, which changes nothing on the screen.
  show(<Card key={1} post={await postBy(layla, { feeling: undefined, place: undefined, tagged: [], ...more })} />);
  const name = (await screen.findAllByText(layla.name))[0];
  // The text of the parent has one character ahead of the name, which the slice drops.
  expect(name.parentElement!.textContent!.slice(1)).toBe(layla.name + line);
});
