import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { posts } from '../../../../localserver/feed/posts';
import { openScreen, press } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

test('all 30 checks pass against the local server, and what they made can be put away', async () => {
  const { _id } = await signIn();
  await openScreen('DodovuLab');
  await screen.findByDisplayValue(_id);
  await press('Run all 30 checks');
  await screen.findByText('Clean up (5)');
  expect(screen.queryAllByLabelText('fail').map((dot) => dot.parentElement?.textContent)).toEqual([]);
  expect(screen.getByText('30/30')).toBeTruthy();

  fireEvent.click(screen.getByText('Clean up (5)'));
  await screen.findByText('5 test post(s) moved to Draft');
  expect(posts(server.world).all.filter((post) => post.draft && post.author === _id).length).toBeGreaterThanOrEqual(5);
});
