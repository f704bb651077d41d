// @vitest-environment node
import { expect, test } from 'vitest';
import { loadRooms, type RoutesFile } from './rooms';
import { createRouter } from './router';

const handler = () => {};

test.each<[string, RoutesFile]>([
  ['the same path', { routes: { 'GET /apis/feed/timeline': handler } }],
  ['a path with a slash at its end', { routes: { 'GET /apis/feed/timeline/': handler } }],
  ['a parameter under another name', { routes: { 'GET /apis/feed/posts/:postId': handler } }],
  ['a signed path that is also open', { openRoutes: { 'GET /apis/feed/timeline': handler } }],
  ['an event', { events: { getOnlineUsers: handler } }],
])('a second handler stops the start and names both files: %s', async (_, tables) => {
  const files = [...(await loadRooms()), { file: 'shop/routes.ts', ...tables }];
  expect(() => createRouter(files)).toThrow(/Handled twice: .* in \w+.\w+\.ts and .* in shop\/routes\.ts/);
});

test('a word in a path goes before a parameter, whichever came first', () => {
  const routes = { 'GET /apis/shops/:id': handler, 'PUT /apis/shops/:id': handler, 'GET /apis/shops/near': handler };
  const { find } = createRouter([{ file: 'shop/routes.ts', routes }]);
  expect(find('GET', '/apis/shops/near').params).toEqual({});
  expect(find('GET', '/apis/shops/a%20b').params).toEqual({ id: 'a b' });
});
