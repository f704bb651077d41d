import { notifyManager, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { DroppedError, HttpError } from './net/http';
import { queryClient } from './query';
import { UserProvider } from './session/UserProvider';
import { type Page, type PagedListState, renewTop, usePagedList } from './usePagedList';

// Changes are drawn at once, not after a timer: a test that expects none would otherwise look too early.
notifyManager.setScheduler(queueMicrotask);

type Answer = Page<string> | HttpError | DroppedError;

/** Each call to the server waits here until the test answers it. */
let waiting: ((answer: Answer) => void)[] = [];
let asked: unknown;
const load = (next: unknown) =>
  new Promise<Page<string>>((loaded, failed) => {
    asked = next;
    waiting.push((answer) => (answer instanceof Error ? failed(answer) : loaded(answer)));
  });

const around = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <UserProvider>{children}</UserProvider>
  </QueryClientProvider>
);
const down = new HttpError('Status 500', 500);

async function answer(given: Answer) {
  await waitFor(() => expect(waiting.length).toBeGreaterThan(0));
  await act(async () => waiting.shift()!(given));
}

let switchTab: (name: string[]) => void;

async function openList(options?: Pick<Parameters<typeof usePagedList<string>>[0], 'merge' | 'gone'>) {
  const { result, rerender } = renderHook((name) => usePagedList({ name, load, idOf: (row) => row, ...options }), {
    wrapper: around,
    initialProps: ['letters'],
  });
  switchTab = rerender;
  await answer({ rows: ['a', 'b'], next: 2 });
  await waitFor(() => expect(result.current.rows).toEqual(['a', 'b']));
  return result;
}

beforeEach(() => {
  waiting = [];
  queryClient.clear();
});

test('later pages are added without repeats, one at a time, until there are no more', async () => {
  const list = await openList();
  act(() => {
    list.current.more();
    list.current.more();
  });
  expect(waiting).toHaveLength(1);
  await answer({ rows: ['b', 'c'] });
  await waitFor(() => expect(list.current).toMatchObject({ rows: ['a', 'b', 'c'], ended: true }));
  act(() => list.current.more());
  expect(waiting).toHaveLength(0);
});

test.each([
  ['ab', 2, ['c', 'd', 'e', 'f']],
  ['abc', 1, ['d', 'e']],
])('after %s were removed, page %i is asked for: others have moved up into it', async (removed, page, rows) => {
  const list = await openList();
  act(() => list.current.more());
  await answer({ rows: ['c', 'd'], next: 3 });
  await act(async () => [...removed].forEach(list.current.remove));
  await act(async () => list.current.more());
  expect(asked).toBe(page);
  await answer({ rows: rows.slice(-2), next: page + 1 });
  await waitFor(() => expect(list.current.rows).toEqual(rows));
});

test('rows that still show, but are gone from the server, make later pages begin earlier once', async () => {
  let followed = '';
  const list = await openList({ gone: (row) => followed.includes(row) });
  followed = 'a';
  act(() => list.current.more());
  expect(asked).toBe(1);
  await answer({ rows: ['b', 'c'], next: 2 });
  await waitFor(() => expect(list.current.rows).toEqual(['a', 'b', 'c']));
  act(() => list.current.more());
  expect(asked).toBe(2);
  await answer({ rows: ['d', 'e'] });
  await waitFor(() => expect(list.current.rows).toEqual(['a', 'b', 'c', 'd', 'e']));
});

test('rows that move up past a page on its way, as others are removed, are not skipped', async () => {
  const list = await openList();
  act(() => list.current.more());
  await act(async () => list.current.remove('a'));
  await answer({ rows: ['d', 'e'], next: 3 });
  await answer({ rows: ['b', 'c'], next: 2 });
  expect(list.current.rows).toEqual(['b', 'c']);
});

test('a page that brings nothing new is followed by the next one, but not for ever', async () => {
  const list = await openList();
  act(() => list.current.more());
  await answer({ rows: [], next: 3 });
  await answer({ rows: ['c'], next: 4 });
  await waitFor(() => expect(list.current.rows).toEqual(['a', 'b', 'c']));
  expect(waiting).toHaveLength(0);
  act(() => list.current.more());
  for (let page = 5; page < 9; page += 1) await answer({ rows: ['a'], next: page });
  expect(waiting).toHaveLength(0);
});

test('a page that failed is asked for again only by the user', async () => {
  const list = await openList();
  act(() => list.current.more());
  await answer(down);
  await waitFor(() => expect(list.current.moreFailed).toBe(true));
  expect(list.current.error).toBe(down);
  act(() => list.current.more());
  expect(waiting).toHaveLength(0);
  act(() => list.current.retry());
  await answer({ rows: ['c'] });
  await waitFor(() => expect(list.current.rows).toEqual(['a', 'b', 'c']));
});

test.each<[string, Answer]>([
  ['arrives', { rows: ['c'], next: 3 }],
  ['fails', down],
])('a page of the former list that %s after a refresh changes nothing', async (_, late) => {
  const list = await openList();
  act(() => list.current.more());
  const [answerLate] = waiting.splice(0);
  act(() => void list.current.refresh());
  await answer({ rows: ['z'], next: 2 });
  await waitFor(() => expect(list.current.rows).toEqual(['z']));
  await act(async () => answerLate(late));
  expect(list.current).toMatchObject({ rows: ['z'], ended: false, moreFailed: false, loadingMore: false });
});

test('a refresh that fails keeps the rows, and is what is tried again', async () => {
  const list = await openList();
  act(() => void list.current.refresh());
  await answer(down);
  await waitFor(() => expect(list.current).toMatchObject({ rows: ['a', 'b'], refreshing: false, moreFailed: true }));
  act(() => list.current.more());
  expect(waiting).toHaveLength(0);
  act(() => list.current.retry());
  await answer({ rows: ['z'] });
  await waitFor(() => expect(list.current).toMatchObject({ rows: ['z'], moreFailed: false }));
});

test('a list that was empty is not called so while it is unknown what has come since', async () => {
  const list = await openList();
  act(() => void list.current.reload());
  await answer({ rows: [] });
  await waitFor(() => expect(list.current).toMatchObject({ rows: [], status: 'ready' }));
  act(() => void list.current.reload());
  await answer(down);
  await waitFor(() => expect(list.current.status).toBe('failed'));
  await act(async () => list.current.remove('a'));
  expect(list.current.status).toBe('failed');
  await act(async () => void list.current.refresh());
  expect(list.current).toMatchObject({ status: 'loading', refreshing: true });
  await answer({ rows: ['a'] });
  await waitFor(() => expect(list.current).toMatchObject({ rows: ['a'], status: 'ready' }));
});

test.each<[string, (list: PagedListState<string>) => void, Answer?]>([
  ['a page that failed', (list) => list.more(), down],
  ['a page on its way', (list) => list.more()],
  ['a pull to refresh', (list) => void list.refresh()],
])('%s stays with its own tab', async (_, begin, reply) => {
  const list = await openList();
  await act(async () => begin(list.current));
  if (reply) await answer(reply);
  const [answerLate] = waiting.splice(0);
  switchTab(['digits']);
  const calm = { moreFailed: false, loadingMore: false, refreshing: false, error: null };
  expect(list.current).toMatchObject({ rows: [], status: 'loading', ...calm });
  await answer({ rows: ['1'], next: 2 });
  act(() => list.current.more());
  await answer({ rows: ['2'] });
  await act(async () => answerLate?.({ rows: ['c'] }));
  expect(list.current).toMatchObject({ rows: ['1', '2'], ...calm });
});

test('a reload is quiet, and the last one wins', async () => {
  const list = await openList();
  await act(async () => void list.current.reload());
  const [answerLate] = waiting.splice(0);
  await act(async () => void list.current.reload());
  expect(list.current).toMatchObject({ rows: ['a', 'b'], status: 'ready', refreshing: false });
  await answer({ rows: ['new'] });
  await act(async () => answerLate({ rows: ['old'] }));
  expect(list.current.rows).toEqual(['new']);
});

test('a row that is removed during a reload does not come back with it', async () => {
  const list = await openList();
  await act(async () => void list.current.reload());
  const [answerLate] = waiting.splice(0);
  await act(async () => list.current.remove('a'));
  await act(async () => answerLate({ rows: ['a', 'b'] }));
  await answer({ rows: ['b', 'c'] });
  expect(list.current.rows).toEqual(['b', 'c']);
});

test('a row that is removed while the next page is on its way does not come back with it', async () => {
  const list = await openList();
  await act(async () => list.current.remove('a'));
  act(() => list.current.more());
  await act(async () => list.current.remove('b'));
  await answer({ rows: ['b', 'c'], next: 2 });
  await answer({ rows: ['c', 'd'], next: 2 });
  expect(list.current.rows).toEqual(['c', 'd']);
});

test('the end of the list, reached during a reload, brings the next page after it', async () => {
  const list = await openList();
  await act(async () => void list.current.reload());
  act(() => list.current.more());
  expect(waiting).toHaveLength(1);
  await answer({ rows: ['a', 'b'], next: 2 });
  await answer({ rows: ['c'] });
  expect(list.current.rows).toEqual(['a', 'b', 'c']);
});

test('a page that a reload has called off comes after it', async () => {
  const list = await openList({ merge: renewTop });
  act(() => list.current.more());
  const [callOff] = waiting.splice(0);
  await act(async () => void list.current.reload());
  await act(async () => callOff(new DroppedError('Cancelled')));
  await answer({ rows: ['a', 'b'], next: 2 });
  await answer({ rows: ['c'] });
  expect(list.current.rows).toEqual(['a', 'b', 'c']);
});

test('a pull that failed, tried again at the end of the list, leaves the user there and goes on', async () => {
  const list = await openList({ merge: renewTop });
  act(() => list.current.more());
  await answer({ rows: ['c'], next: 3 });
  act(() => void list.current.refresh());
  await answer(down);
  await waitFor(() => expect(list.current.moreFailed).toBe(true));
  act(() => list.current.retry());
  await answer({ rows: ['a', 'b'], next: 2 });
  await answer({ rows: ['d'] });
  expect(list.current.rows).toEqual([...'abcd']);
});

test.each([
  ['zy', 'zy', 2],
  ['za', 'zabcd', 3],
  ['ac', 'acd', 2],
])('page 1 "%s" over the rows "abcd" leaves "%s", followed by page %i', async (first, rows, next) => {
  const list = await openList({ merge: renewTop });
  act(() => list.current.more());
  await answer({ rows: ['c', 'd'], next: 3 });
  act(() => void list.current.reload());
  await answer({ rows: [...first], next: 2 });
  await waitFor(() => expect(list.current.rows).toEqual([...rows]));
  await act(async () => list.current.more());
  expect(asked).toBe(next);
});

test('what has come above or below the rows held is neither skipped nor missed', async () => {
  const list = await openList({ merge: renewTop });
  const renew = async (first: string) => {
    act(() => void list.current.reload());
    await answer({ rows: [...first], next: 2 });
  };
  act(() => list.current.more());
  await answer({ rows: ['b', 'c'], next: 3 });
  await renew('za');
  await renew('yz');
  await waitFor(() => expect(list.current.rows).toEqual([...'yzabc']));
  act(() => list.current.more());
  expect(asked).toBe(3);
  await answer({ rows: ['c', 'd'] });
  await waitFor(() => expect(list.current.ended).toBe(true));
  await renew('yz');
  act(() => list.current.more());
  expect(asked).toBe(4);
  await answer({ rows: ['e'] });
  await waitFor(() => expect(list.current.rows).toEqual([...'yzabcde']));
});

test('a pull to refresh leaves page 1 alone, also when a reload overtakes it', async () => {
  const list = await openList({ merge: renewTop });
  await act(async () => void list.current.refresh());
  await act(async () => void list.current.reload());
  await act(async () => waiting.shift()!({ rows: ['a', 'b'], next: 2 }));
  await answer({ rows: ['z', 'a'], next: 2 });
  expect(list.current.rows).toEqual(['z', 'a']);
});

test('`change` stays the same function, or every row that was given it would be drawn anew with each page', async () => {
  const list = await openList();
  const { change } = list.current;
  act(() => list.current.more());
  await answer({ rows: ['c'] });
  expect(list.current.change).toBe(change);
});
