import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, openApp } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const postId = '000200000000000000000001';
const caption = /Left the city at four/;

beforeEach(async () => {
  await signIn();
});

const answerNext = (answer: { status: number; body?: object }) =>
  world.answerNext(`/apis/postreel/post/${postId}`, {
    ...answer,
  });

test.each([
  ['a post that is gone', { status: 410 }],
  ['an answer without a post', { status: 200, body: {} }],
])('%s leads back', async (_case, answer) => {
  answerNext(answer);
  await openApp('PostDetail', { postId });
  expect(await screen.findByText("This content isn't available")).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Go back' }));
  await expect.poll(currentScreen).not.toBe('PostDetail');
});

test('a notification about another comment opens the comments of a post that is open already', async () => {
  await openApp('PostDetail', { postId, commentId: 'one' });
  fireEvent.click((await screen.findAllByRole('button', { name: 'Close' })).at(-1)!);
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull();
  act(() => navigationRef.navigate('PostDetail', { postId, commentId: 'another' }));
  expect(await screen.findByRole('dialog')).toBeTruthy();
});

test('a slow answer closes the sheet that it belongs to, and none opened since', async () => {
  const release = world.hold('/apis/reel/addSavepost');
  await openApp('PostDetail', { postId });
  fireEvent.click(await screen.findByRole('button', { name: 'Post options' }));
  fireEvent.click(await screen.findByRole('menuitem', { name: 'Save post' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Save Reel' }));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  fireEvent.click(screen.getByRole('button', { name: 'Comment' }));
  release();
  expect(await screen.findByText('Save in Timeline')).toBeTruthy();
  expect(screen.getByRole('dialog')).toBeTruthy();
});

test('a post that could not be loaded can be asked for again, and hidden', async () => {
  answerNext({ status: 500 });
  await openApp('PostDetail', { postId });
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }));
  expect(await screen.findByText(caption)).toBeTruthy();

  fireEvent.click(screen.getByRole('button', { name: 'Post options' }));
  fireEvent.click(await screen.findByRole('menuitem', { name: 'Hide post' }));
  expect(await screen.findByText("This content isn't available")).toBeTruthy();
});
