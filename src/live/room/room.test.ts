import { expect, onTestFinished, test, vi } from 'vitest';
import { createChat } from './chat';
import { fitTiles, TILE_GAP } from './tiles';

test('a join line takes the place of the last one, cuts the chat to 60 lines and goes after 4 seconds', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const chat = createChat();
  const texts = () => chat.lines.getState().map(({ text }) => text);
  for (let count = 1; count <= 70; count += 1) chat.add({ text: `${count}` });
  chat.showJoin({ user: { name: 'Omar' }, role: 'audience' });
  vi.advanceTimersByTime(1000);
  expect([texts().length, texts()[0], texts().at(-1)]).toEqual([61, '11', 'Omar joined']);
  chat.showJoin({ user: { name: '' }, role: 'co-host' });
  vi.advanceTimersByTime(3999);
  expect(texts().slice(-2)).toEqual(['70', 'Someone joined as co-host']);
  vi.advanceTimersByTime(1);
  expect(texts().at(-1)).toBe('70');
});

test('a line shows at once, and those of a crowd four times a second', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const chat = createChat();
  const drawn: number[] = [];
  chat.lines.subscribe((lines) => drawn.push(lines.length));
  for (let count = 1; count <= 20; count += 1) {
    chat.add({ text: `${count}` });
    vi.advanceTimersByTime(50);
  }
  expect(drawn).toEqual([1, 5, 10, 15, 20]);
});

test.each([
  [1, 366, 480],
  [6, 366, 480],
  [6, 296, 200],
  [5, 240, 70],
])('%i tiles all show in %i by %i points', (count, across, down) => {
  const { rows, width, height } = fitTiles(count, { width: 80, height: 100 }, { width: across, height: down });
  expect(rows * (height + TILE_GAP)).toBeLessThanOrEqual(down + 0.01);
  expect(Math.ceil(count / rows) * (width + TILE_GAP)).toBeLessThanOrEqual(across + 0.01);
  expect(width).toBeGreaterThanOrEqual(40);
});
