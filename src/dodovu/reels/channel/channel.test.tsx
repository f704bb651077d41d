import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { queryClient } from '#/core/query';
import { openApp, press, type } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const LIST = '/apis/yuvideo/getvideo';
const ADS = '/apis/ads/v2/delivery/feed';
const FIRST = 'Crossing the Empty Quarter in three days';

beforeEach(async () => {
  await signIn();
  queryClient.clear();
});

test('a first page that fails can be tried again; a title is searched, and cleared', async () => {
  world.answerNext(LIST, { status: 500 });
  await openApp('VideoDashboard');
  await press('Try again');
  await screen.findByText(FIRST);

  await type('Search by title', 'fujairah');
  await screen.findByText('Diving in Fujairah');
  expect(screen.queryByText(FIRST)).toBeNull();
  await type('Search by title', 'no such film');
  await screen.findByText('No videos match that search');
  fireEvent.click(screen.getByLabelText('Clear'));
  await screen.findByText(FIRST);
  expect(
    world
      .callsTo(LIST)
      .map(({ userId, device }) => userId + device)
      .join(''),
  ).toBe('');
});

test('an ad passes over a video that has no address', async () => {
  const videos = ['', 'http://localhost/b.mp4'].map((url, index) => ({
    _id: `v${index}`,
    url,
    title: `Film ${index}`,
  }));
  world.answerNext(LIST, { status: 200, body: { videos, totalPages: 1 } });
  await openApp('VideoDashboard');
  const asked = () => world.callsTo(ADS).find(({ body }) => JSON.stringify(body).includes('"v1"'));
  await expect.poll(asked).toMatchObject({ status: 200, body: { content: [null, { id: 'v1', type: 'VIDEO' }] } });
  // The answer takes a moment to reach the list.
  await expect
    .poll(async () => {
      if (navigationRef.canGoBack()) navigationRef.goBack();
      await press('Film 1');
      return navigationRef.getCurrentRoute()?.params;
    })
    .toMatchObject({ video: { inStreamAd: { hostContentId: 'v1' } } });
});
