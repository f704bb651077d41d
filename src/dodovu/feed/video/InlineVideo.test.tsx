import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#/core/clock';
import type { DeliveredAd } from '../adDelivery';
import { frameRatio } from './frame';
import { InlineVideo } from './InlineVideo';

const Stack = createNativeStackNavigator();

/** A post whose video can be scrolled away and back. */
function show(inStreamAd?: DeliveredAd) {
  function Post() {
    const [visible, setVisible] = useState(true);
    return (
      <>
        <Text onPress={() => setVisible(!visible)}>Scroll</Text>
        <InlineVideo media={{ url: 'uploads/content.mp4', duration: 59.6 }} visible={visible} inStreamAd={inStreamAd} />
      </>
    );
  }
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Post" component={Post} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const press = (label: string) => fireEvent.click(screen.getByLabelText(label));
const scroll = () => fireEvent.click(screen.getByText('Scroll'));
const player = (name: string) => document.querySelector<HTMLVideoElement>(`video[src$="${name}.mp4"]`);

/** The player has loaded a clip of so many seconds. */
function load(name: string, duration: number) {
  Object.defineProperty(player(name), 'duration', { value: duration, configurable: true });
  fireEvent.loadedData(player(name)!);
}

function playTo(name: string, seconds: number) {
  player(name)!.currentTime = seconds;
  fireEvent.timeUpdate(player(name)!);
}

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(() => {
  vi.useRealTimers();
});

test('a video that leaves the screen is a picture again, and a press on play brings its ad back', () => {
  show({ deliveryId: 'returns', creativeType: 'VIDEO', media: ['uploads/ad.mp4'], headline: 'Karak for all' });
  expect(screen.getByText('1:00')).toBeTruthy();
  press('Play');
  load('content', 20);
  playTo('content', 2.9);
  expect(player('ad')).toBeNull();
  playTo('content', 3);
  expect(screen.getByText('Karak for all')).toBeTruthy();
  expect(player('content')!.paused).toBe(true);

  scroll();
  expect([player('content'), player('ad')]).toEqual([null, null]);
  scroll();
  expect(player('content')).toBeNull();
  press('Play');
  expect(player('content')!.paused).toBe(true);

  load('ad', 8);
  fireEvent.ended(player('ad')!);
  expect(player('ad')).toBeNull();
  expect(player('content')!.paused).toBe(false);
  playTo('content', 10);
  expect(player('ad')).toBeNull();
});

test('full screen, which phones count as leaving the app, goes on until an ad needs the place', () => {
  const exit = vi.fn(async () => undefined);
  Object.assign(document, { exitFullscreen: exit });
  const fullScreen = (element: Element | null) => {
    Object.defineProperty(document, 'fullscreenElement', { value: element, configurable: true });
    fireEvent(player('content')!, new Event('fullscreenchange'));
  };
  show({ deliveryId: 'full', creativeType: 'VIDEO', media: ['uploads/ad.mp4'] });
  press('Play');
  load('content', 20);
  fullScreen(player('content'));
  scroll();
  expect(player('content')!.paused).toBe(false);
  playTo('content', 3);
  expect(exit).toHaveBeenCalledTimes(1);
  scroll();
  fullScreen(null);
  fireEvent.error(player('ad')!);
  expect(player('content')!.paused).toBe(false);
});

test('an ad may be skipped after five watched seconds, wherever it was moved to', () => {
  show({ deliveryId: 'skips', creativeType: 'VIDEO', skipMode: 'SKIPPABLE', media: ['uploads/ad.mp4'] });
  press('Play');
  load('content', 20);
  playTo('content', 3);
  expect(screen.getByText('Ad · Loading')).toBeTruthy();
  load('ad', 30);
  playTo('ad', 0.2);
  playTo('ad', 20);
  expect(screen.getByText('Ad · 0:10')).toBeTruthy();
  expect(screen.getByText('Skip in 4s')).toBeTruthy();
  for (const second of [21, 22, 23, 24]) playTo('ad', second);
  press('Skip ad');
  expect(player('ad')).toBeNull();
});

test('an ad that never loads is given up after 15 seconds', () => {
  show({ deliveryId: 'stalls', creativeType: 'VIDEO', media: ['uploads/ad.mp4'] });
  press('Play');
  load('content', 20);
  playTo('content', 3);
  pass(14_999);
  expect(player('ad')).not.toBeNull();
  pass(1);
  expect(player('ad')).toBeNull();
});

test('the buttons go away while it plays, and lead to every place of the video', () => {
  show();
  press('Play');
  load('content', 20);
  pass(3000);
  expect(screen.queryByLabelText('Pause')).toBeNull();
  press('Show video controls');

  playTo('content', 4);
  press('Back 10 seconds');
  expect(player('content')!.currentTime).toBe(0);
  Array.from({ length: 3 }, () => press('Forward 10 seconds'));
  expect(player('content')!.currentTime).toBe(20);

  press('Pause');
  pass(10_000);
  press('Play');
  fireEvent.ended(player('content')!);
  pass(10_000);
  press('Play');
  expect(player('content')).toMatchObject({ currentTime: 0, paused: false });

  for (const rate of ['1x', '1.25x', '1.5x', '2x', '0.75x', '1x']) {
    expect(screen.getByText(rate)).toBeTruthy();
    press('Playback speed');
  }
  expect(player('content')!.playbackRate).toBe(1.25);
});

test.each([
  [1080, 1920, 0.8],
  [3000, 1000, 1.91],
  [1920, 1080, 16 / 9],
  [0, 1080, 16 / 9],
  [null, undefined, 16 / 9],
])('a video of %s by %s stands in a frame of %d', (width, height, ratio) => {
  expect(frameRatio({ width, height })).toBe(ratio);
});

test.each([
  [59.6, '1:00'],
  [3725, '62:05'],
  [-1, '0:00'],
  [NaN, '0:00'],
])('%d seconds are written %s', (seconds, text) => {
  expect(clock(seconds)).toBe(text);
});
