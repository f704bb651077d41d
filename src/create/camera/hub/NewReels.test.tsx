import { screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshPhone, openApp, press } from '#tests/app';
import { answerAlert, see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { device } from '#/platform/device';

async function openHub(library: object) {
  const headers = { 'content-type': 'application/json', 'x-device-id': await device.id() };
  await fetch(`${server.url}/test/photos`, { method: 'POST', headers, body: JSON.stringify(library) });
  await openApp('NewReels');
}

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

test('a video behind many photos is found under its chip', async () => {
  await openHub({ access: 'granted', items: [...Array.from({ length: 300 }, () => 'dunes'), 'waves'] });
  await screen.findAllByLabelText('Photo');
  await press('Videos');
  await see('0:06');
  expect(screen.queryByLabelText('Photo')).toBeNull();
});

test('a library without videos says so', async () => {
  await openHub({ access: 'granted', items: ['dunes'] });
  await press('Videos');
  await see('No videos here');
});

test('a blocked permission points to the settings', async () => {
  await openHub({ access: 'blocked' });
  const said = await answerAlert('Please allow access to your photos and videos from settings', 'Cancel');
  expect(said).toContain('Open Settings');
  expect(screen.queryByText('Nothing here yet')).toBeNull();
});
