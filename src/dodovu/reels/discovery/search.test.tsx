import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { queryClient } from '#/core/query';
import { blankPost } from '../../../../localserver/feed/model';
import { publish } from '../../../../localserver/feed/posts';
import { currentScreen, openApp, press, scrollToEnd, type } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const SEARCH = '/apis/discovery/search';
const UNAVAILABLE = 'Search is unavailable right now. Tap to try again.';

beforeEach(async () => {
  await signIn();
  queryClient.clear();
});

test('a search is remembered, can be removed, and leads to the own wall', async () => {
  await openApp('SearchReels');
  await type('Search', ' Layla Haddad ');
  await press('Search for "Layla Haddad"');
  await screen.findByRole('heading', { name: 'People' });

  fireEvent.click(screen.getByLabelText('Clear search'));
  await screen.findByText('Layla Haddad');
  fireEvent.click(screen.getAllByLabelText('Remove')[0]);
  await expect.poll(() => screen.queryByText('Layla Haddad')).toBeNull();

  await type('Search', 'layla h');
  await press('Layla Haddad');
  await expect.poll(currentScreen).toBe('MyWall');
});

test('a late answer for a tab that was left is not shown', async () => {
  await openApp('SearchReels', { initialQuery: 'hatta' });
  await screen.findByRole('heading', { name: 'Places' });
  const late = { items: [{ _id: 'x', name: 'Too Late' }] };
  world.answerNext(SEARCH, { delay: 400, status: 200, body: late });
  const before = world.callsTo(SEARCH).length;
  fireEvent.click(screen.getByRole('button', { name: 'People' }));
  await expect.poll(() => world.callsTo(SEARCH).length).toBe(before + 1);
  fireEvent.click(screen.getByRole('button', { name: 'Places' }));
  await expect.poll(() => world.callsTo(SEARCH)[before].status).toBe(200);
  await screen.findByText('Hatta Dam');
  expect(screen.queryByText('Too Late')).toBeNull();
});

test('a second page that fails gives the retry line, which begins again', async () => {
  await openApp('SearchReels', { initialQuery: 'a' });
  await screen.findByRole('heading', { name: 'Places' });
  for (const how of [{}, { status: 500 }]) world.answerNext(SEARCH, how);
  fireEvent.click(screen.getByRole('button', { name: 'Hashtags' }));
  await waitFor(() => {
    screen.queryAllByText(/#art$/).forEach((row) => scrollToEnd(row));
    screen.getByText(UNAVAILABLE);
  });
  await press(UNAVAILABLE);
  await screen.findByText(/#art$/);
  const pages = () => world.callsTo(SEARCH).flatMap(({ query }) => (query.scope === 'hashtags' ? query.page : []));
  await expect.poll(() => pages().slice(0, 3)).toEqual(['1', '2', '1']);
});

test('topics that failed to load are not said to be none; pinned ones give way to what is popular', async () => {
  world.answerNext('/apis/discovery/topics', { status: 500 });
  await openApp('SearchReels');
  await screen.findByText('Try again');
  expect(screen.queryByText('Nothing is trending right now.')).toBeNull();

  world.answerNext('/apis/discovery/topics', { status: 200, body: { topics: [{ tag: 'Paid', pinned: true }] } });
  await press('Try again');
  await screen.findByText('Popular now');
  await screen.findByText(/#desert$/);
  await press('Promoted');
  await expect
    .poll(() => navigationRef.getCurrentRoute())
    .toMatchObject({ name: 'HashtagScreen', params: { tag: 'paid' } });
  await screen.findByText('No posts with this hashtag yet.');
});

test('an Arabic hashtag is followed, and leads on to another one', async () => {
  publish(world, { ...blankPost(world.people[0]._id), caption: '#هريرة #Cats' });
  world.answerNext('/apis/discovery/hashtags/*', { status: 503, body: { message: 'Back in a minute' } });
  await openApp('HashtagScreen', { tag: '#هريرة' });
  await screen.findByText('Back in a minute');
  await press('Try again');
  await screen.findByText('1 post · 1 person posting recently');
  const path = `/apis/discovery/hashtags/${encodeURIComponent('هريرة')}/follow`;
  // It is followed, and only the answer lost.
  world.answerNext(path, { status: 0, afterwards: true });
  const follow = screen.getAllByRole('button', { name: 'Follow' })[0];
  fireEvent.click(follow);
  await expect.poll(() => world.callsTo(path).length).toBe(1);
  await expect.poll(() => follow.getAttribute('aria-disabled')).not.toBe('true');
  fireEvent.click(follow);
  await screen.findAllByRole('button', { name: 'Following' });
  fireEvent.click(screen.getAllByRole('link', { name: /#Cats$/ })[0]);
  await expect
    .poll(() => navigationRef.getRootState()?.routes.map(({ params }) => params))
    .toEqual([{ tag: '#هريرة' }, { tag: 'Cats' }]);
});
