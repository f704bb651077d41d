import { waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { turnAtStart } from '#/i18n/turnLayout';
import { direction } from '#/platform/direction';
import { keyValue } from '#/platform/keyValue';
import { currentScreen, openScreen, press, startApp, type } from '#tests/app';
import { answerAlert } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { PASSWORD } from '../../localserver/core/people';
import { navigationRef } from './navigation/navigationRef';
import { queueNotificationOpen } from './notifications/queue';

const arrive = (route: string) => waitFor(() => expect(currentScreen()).toBe(route));

/** A full phone: even to take something out needs room. */
beforeEach(async () => {
  await signIn();
  const full = new Error('database or disk is full');
  for (const write of ['setItem', 'multiSet', 'multiRemove'] as const)
    vi.spyOn(keyValue, write).mockRejectedValue(full);
});
afterEach(() => void vi.restoreAllMocks());

test('a full phone shows no intro, opens what was pressed, and says why nobody can log out', async () => {
  startApp();
  await arrive('HomeDodovu');
  await queueNotificationOpen({ type: 'follow', actorId: server.world.people[1]._id });
  await arrive('UserProfile');
  navigationRef.reset({ index: 0, routes: [{ name: 'MyProfile' }] });
  await press('Logout');
  await answerAlert('Could not log out');
  expect(currentScreen()).toBe('MyProfile');
});

test('on a full phone an e-mail address is confirmed, and an account that is left isn’t called a failure', async () => {
  await openScreen('StepOne');
  await type('Email', 'maryam@plendi.example');
  await press('Next');
  await arrive('ConfirmEmail');
  navigationRef.reset({ index: 0, routes: [{ name: 'DeleteAccount' }] });
  await type('Enter your password', PASSWORD);
  server.world.answerNext('/apis/profile/account/deactivate', { status: 200, body: {} });
  await press('Deactivate my account');
  await answerAlert('Deactivate your account?', 'Deactivate');
  await answerAlert('Could not log out');
  expect(await answerAlert('Your account is deactivated')).not.toContain('signed out');
});

test('a full phone doesn’t restart for ever to turn its layout', async () => {
  const restart = vi.spyOn(direction, 'restart').mockResolvedValue();
  await expect(turnAtStart('ar')).rejects.toThrow('full');
  expect(restart).not.toHaveBeenCalled();
});
