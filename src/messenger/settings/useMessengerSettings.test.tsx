import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { settingsOf } from '../../../localserver/messenger/settings';
import { freshPhone, openApp, press } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { loadMessengerSettings, updateMessengerSettings } from './useMessengerSettings';

const { world } = server;
const [layla, , , aarav] = world.people;
const PATH = '/apis/messaging/settings';

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

test('a choice shows at once, keeps a second save out, and goes back when it is refused', async () => {
  await loadMessengerSettings();
  await openApp('Privacy');
  world.answerNext(PATH, { method: 'PATCH', delay: 200, status: 400, body: { message: 'Not today' } });
  await press('Who can call me');
  fireEvent.click(await screen.findByRole('radio', { name: /Contacts/ }));
  const second = updateMessengerSettings({ chats: { enterIsSend: true } });
  screen.getByLabelText('Who can call me, Contacts');
  await expect(second).rejects.toThrow('Wait for settings');
  await screen.findByText('Not today');
  screen.getByLabelText('Who can call me, Everyone');
  await press('OK');
});

test('without the server the kept copy shows, with a way to try again', async () => {
  await loadMessengerSettings();
  await updateMessengerSettings({ chats: { fontSize: 'large' } });
  await signIn();
  settingsOf(world, layla._id).chats.fontSize = 'small';
  world.answerNext(PATH, { status: 400, body: {}, times: 99 });
  await openApp('Chats');
  const retry = await screen.findByText(/Could not load settings.*Tap to retry/);
  screen.getByLabelText('Message font size, Large');
  world.switches.length = 0;
  fireEvent.click(retry);
  await screen.findByLabelText('Message font size, Small');
});

test("a late answer for the former user is not the next one's", async () => {
  world.answerNext(PATH, { delay: 300, status: 200, body: { settings: { storage: { uploadQuality: 'saver' } } } });
  const former = loadMessengerSettings();
  await waitFor(() => expect(world.switches).toEqual([]));
  await signIn(aarav.email);
  await Promise.all([loadMessengerSettings(), former]);
  await openApp('StorageData');
  await screen.findByLabelText('Photo upload quality, Auto');
});
