import { screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { storedUser } from '#/core/session/storedUser';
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

test('a sign-up that was broken off after the number was confirmed goes on', async () => {
  await appStore.dispatch(loginUser({ email: 'layla@plendi.example', password: PASSWORD }));
  const user = await storedUser();
  await storage.setMany({
    userdata: JSON.stringify({ ...user, name: '' }),
    tempemail: '+971501234567',
    regtype: 'mobile',
  });
  startApp();
  await arrive('StepTwo');
  expect(await screen.findByRole('heading', { name: 'Create a password' })).toBeTruthy();
});

test('a stored user who can’t be read is nobody', async () => {
  await storage.setMany({ userdata: '{"_id":', INTRO_SEEN: 'yes' });
  startApp();
  await arrive('AuthScreen');
});
