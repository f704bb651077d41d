import { screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { storage } from '#/core/storage';
import { appStore } from '#/core/store';
import { PASSWORD } from '../../../localserver/core/people';
import { currentScreen, freshPhone, press, startApp } from '#tests/app';
import { loginUser } from '../session';

const arrive = (route: string) => waitFor(() => expect(currentScreen()).toBe(route));

afterEach(freshPhone);

test('the intro is shown until it has been read to its end', async () => {
  startApp();
  await press('Next');
  await press('Next');
  expect(await screen.findByRole('heading', { name: 'Be part of the community' })).toBeTruthy();
  await press('Get Started');
  await arrive('AuthScreen');
  expect(await storage.get('INTRO_SEEN')).toBe('true');
});

test('somebody signed in goes home', async () => {
  await appStore.dispatch(loginUser({ email: 'layla@plendi.example', password: PASSWORD }));
  startApp();
  await arrive('HomeDodovu');
});

test('a stored user who can’t be read is nobody', async () => {
  await storage.setMany({ userdata: '{"_id":', INTRO_SEEN: 'yes' });
  startApp();
  await arrive('AuthScreen');
});
