import { cleanup, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { openNotification } from '#/core/notifications/open';
import { eventOf } from '#/core/notifications/records';
import { queryClient } from '#/core/query';
import type { Comment } from '../../../../localserver/feed/model';
import { posts } from '../../../../localserver/feed/posts';
import { newId } from '../../../../localserver/core/world';
import { currentScreen, openApp, openScreen, type } from '#tests/app';
import { see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla, omar, noura] = world.people;
const post = posts(world).all.find((one) => one.kind === 'Post' && one.author === omar._id)!;
const path = `/apis/engagement/posts/${post._id}/comments`;

const comment = (author: { _id: string }, message: string, more: Partial<Comment> = {}): Comment => ({
  _id: newId(),
  author: author._id,
  message,
  at: Date.now() - 60_000,
  likes: new Set(),
  otherLikes: 0,
  ...more,
});

const question = comment(noura, 'Where is this?');
const answer = comment(omar, 'Near Liwa', { parentId: question._id, replyTo: noura._id });
const old = comment(noura, 'From another time', { legacy: true, otherLikes: 3 });

beforeEach(async () => {
  await signIn();
  queryClient.clear();
  question.likes.clear();
  post.comments = [question, answer, old];
});

async function openComments() {
  await openScreen('PostDetail', { postId: post._id, commentId: question._id });
  return within(await screen.findByRole('dialog'));
}

/** The row of controls under a comment. */
const under = async (message: string) =>
  within((await screen.findByText(message)).parentElement!.parentElement!.parentElement!);

test('a comment is posted once, however often it is sent, and shows in the list and on the card', async () => {
  const sheet = await openComments();
  await sheet.findByText('3 comments');
  world.calls.length = 1;
  const release = world.hold(path, { method: 'POST' });
  const field = await type('Write a comment...', '  Take me with you!  ');
  fireEvent.keyDown(field, { key: 'Enter' });
  await sheet.findByRole('progressbar');
  fireEvent.keyDown(field, { key: 'Enter' });
  release();

  await sheet.findByText('4 comments');
  expect(world.callsTo(path, 'POST').map((call) => call.body)).toEqual([
    { userId: layla._id, message: 'Take me with you!' },
  ]);
  expect((field as HTMLTextAreaElement).value).toBe('');
  fireEvent.click(sheet.getAllByRole('button', { name: 'Close' })[0]);
  // The timeline beneath may have the same card.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  await see('4 comments');
});

test('a notification about another comment shows it, and leaves what is being written', async () => {
  const sheet = await openComments();
  await sheet.findByText('3 comments');
  const field = (await type('Write a comment...', 'Take me w')) as HTMLTextAreaElement;
  const next = comment(omar, 'Tomorrow again');
  post.comments.push(next);
  await openNotification(eventOf({ type: 'comment', postId: post._id, commentId: next._id }), layla._id);
  await sheet.findByText(next.message);
  expect([field.isConnected, field.value]).toEqual([true, 'Take me w']);
});

test('a reply to a reply joins its thread; what was refused stays in the field', async () => {
  const sheet = await openComments();
  fireEvent.click(await sheet.findByText('View 1 reply'));
  fireEvent.click((await under('Near Liwa')).getByText('Reply'));
  await sheet.findByText(`Replying to ${omar.name}`);
  const refusal = { success: false, message: 'Only friends can comment here' };
  world.answerNext(path, { method: 'POST', status: 200, body: refusal });
  const field = await type('Write a reply...', 'Thanks!');
  fireEvent.click(sheet.getByRole('button', { name: 'Send comment' }));
  expect(await screen.findByText(refusal.message)).toBeTruthy();
  expect((field as HTMLTextAreaElement).value).toBe('Thanks!');

  fireEvent.click(sheet.getByText('Hide replies'));
  fireEvent.click(sheet.getByRole('button', { name: 'Send comment' }));
  expect(await sheet.findByText('Thanks!', { selector: 'span' })).toBeTruthy();
  expect(world.callsTo(path, 'POST').at(-1)!.body).toMatchObject({ parentId: answer._id });
  expect(sheet.queryByText(/Replying to/)).toBeNull();
});

test('a like shows at once, and is taken back when the server refuses', async () => {
  await openComments();
  const row = await under('Where is this?');
  const like = `${path}/${question._id}/like`;
  const release = world.hold(like, { method: 'POST', status: 500, body: {} });
  fireEvent.click(row.getByText('Like'));
  expect(await row.findByText('1')).toBeTruthy();
  release();
  expect(await screen.findByText('Could not like that comment')).toBeTruthy();
  expect(row.queryByText('1')).toBeNull();

  // The server has it all the same: only the answer was lost.
  question.likes.add(layla._id);
  question.otherLikes = 6;
  fireEvent.click(row.getByText('Like'));
  expect(await row.findByText('7')).toBeTruthy();
  expect(question.likes.has(layla._id)).toBe(true);
  question.otherLikes = 0;
  expect((await under('From another time')).queryByText('Like')).toBeNull();
});

test('one can delete what one wrote, after a question, and the card counts one less', async () => {
  post.comments.push(comment(layla, 'Never mind'));
  const sheet = await openComments();
  await sheet.findByText('Never mind');
  fireEvent.click(sheet.getByText('Delete'));
  fireEvent.click(within(await screen.findByRole('alertdialog')).getByText('Delete'));
  await waitFor(() => expect(sheet.queryByText('Never mind')).toBeNull());
  expect(sheet.queryByText('Delete')).toBeNull();
  fireEvent.click(sheet.getByRole('button', { name: 'Close' }));
  expect(await screen.findByRole('button', { name: '3 comments' })).toBeTruthy();

  // Others go on commenting: the next visit shows the server's count again.
  post.comments.push(comment(noura, 'One more'), comment(omar, 'And another'));
  cleanup();
  queryClient.clear();
  await openApp('PostDetail', { postId: post._id });
  expect(await screen.findByRole('button', { name: '5 comments' })).toBeTruthy();
});

test('comments that are still loading, or could not be loaded, are not taken for none', async () => {
  const release = world.hold(path, { method: 'GET', status: 500 });
  const sheet = await openComments();
  await sheet.findByRole('progressbar');
  release();
  fireEvent.click(await sheet.findByRole('button', { name: 'Try again' }));
  expect(sheet.queryByText('No comments yet')).toBeNull();
  expect(await sheet.findByText('Where is this?')).toBeTruthy();
});

test.each([
  ['comment', 'Write a comment...'],
  ['reply', 'Write a reply...'],
])('a %s that was posted shows, also where the list can’t be loaded anew', async (kind, field) => {
  const sheet = await openComments();
  const row = await under('Where is this?');
  if (kind === 'reply') fireEvent.click(row.getByText('Reply'));
  const typed = await type(field, 'How lovely!');
  world.answerNext(path, { method: 'GET', status: 500 });
  fireEvent.keyDown(typed, { key: 'Enter' });
  await sheet.findByText('How lovely!');
  await waitFor(() => expect(sheet.queryByRole('progressbar')).toBeNull());
  expect(sheet.queryByText('How lovely!')).not.toBeNull();
});

test('somebody mentioned is suggested, and leads to their page', async () => {
  const sheet = await openComments();
  const field = await type('Write a comment...', 'Ask @oma');
  fireEvent.click(await sheet.findByRole('button', { name: `Mention ${omar.name}` }));
  expect((field as HTMLTextAreaElement).value).toBe(`Ask @${omar.handle} `);
  fireEvent.click(sheet.getByRole('button', { name: 'Send comment' }));
  fireEvent.click(await sheet.findByRole('link', { name: new RegExp(omar.handle!) }));
  await expect.poll(currentScreen).toBe('UserProfile');
  expect(screen.queryByRole('dialog')).toBeNull();
});
