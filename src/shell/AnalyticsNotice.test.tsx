import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { storage } from '#/core/storage';
import { ToastHost } from '#/ui/ToastHost';
import { analytics } from '../../localserver/shell/analytics';
import { press } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import AnalyticsNotice from './AnalyticsNotice';

test('a refusal that the server did not take leaves the notice open', async () => {
  const { _id } = await signIn();
  const { consents } = analytics(server.world);
  consents.set(_id, { optOut: false, noticeSeen: false });
  server.world.answerNext('/apis/profile/analytics/consent', {
    method: 'PATCH',
    status: 500,
  });
  render(
    <>
      <AnalyticsNotice />
      <ToastHost />
    </>,
  );

  await press('Turn off analytics');
  expect(await screen.findByText("Couldn't save that")).toBeTruthy();
  expect(screen.getByText('Your privacy on Plendi')).toBeTruthy();
  expect(await storage.get(`privacy-notice-seen:${_id}`)).toBeNull();

  await press('Turn off analytics');
  await expect.poll(() => storage.get(`privacy-notice-seen:${_id}`)).toBe('1');
  expect(consents.get(_id)).toEqual({ optOut: true, noticeSeen: true });
});
