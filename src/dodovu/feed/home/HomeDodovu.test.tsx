import { cleanup, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { notifySessionChanged } from '#/core/session/interactions';
import { posts } from '../../../../localserver/feed/posts';
import { openApp, startApp } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

test('a reaction is still there when the rows are built anew after a saved profile', async () => {
  await signIn();
  const [newest] = posts(server.world).all;
  Object.assign(newest, { reactions: new Map(), otherReactions: { like: 4321 } });
  await openApp('HomeDodovu');
  fireEvent.click((await screen.findAllByRole('button', { name: 'Like' }))[0]);
  await screen.findByText('You and 4321 others');
  notifySessionChanged();
  cleanup();
  startApp();
  expect(await screen.findByText('You and 4321 others')).toBeTruthy();
});
