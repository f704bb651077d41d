import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { storage } from '#/core/storage';
import { appStore } from '#/core/store';
import { PASSWORD } from '../../../localserver/people';
import { currentRoute, openApp, press } from '../../../test/app';
import { loginUser } from '../session';

const arrive = (route: string) => waitFor(() => expect(currentRoute()).toBe(route));

test('the intro is shown until it has been read to its end', async () => {
  await openApp('FirstScreen');
  await press('Next');
  await press('Next');
  expect(await screen.findByRole('heading', { name: 'Be part of the community' })).toBeTruthy();
  await press('Get Started');
  await arrive('AuthScreen');
  expect(await storage.get('INTRO_SEEN')).toBe('true');
});

test('somebody signed in goes home', async () => {
  await appStore.dispatch(loginUser({ email: 'layla@plendi.example', password: PASSWORD }));
  await openApp('FirstScreen');
  await arrive('HomeDodovu');
});

test('a stored user who can’t be read is nobody', async () => {
  await storage.setMany({ userdata: '{"_id":', INTRO_SEEN: 'yes' });
  await openApp('FirstScreen');
  await arrive('AuthScreen');
});
