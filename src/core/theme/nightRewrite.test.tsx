import React from 'react';
import { Text, TextInput, View } from 'react-native';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { setNight } from './nightRewrite';

const Own = (_props: object) => null;
const white = 'hsl(0.0, 0.0%, 11.5%)';
const light = 'hsl(0.0, 0.0%, 92.0%)';

beforeAll(() => setNight(true));
afterAll(() => setNight(false));

test.each([
  [
    'a box',
    View,
    { style: [{ backgroundColor: '#FFF', shadowColor: '#FFF' }, { flex: 1 }] },
    { style: [{ backgroundColor: white, shadowColor: '#FFF' }, { flex: 1 }] },
  ],
  ['a text', Text, { style: { color: '#000', fontSize: 12 } }, { style: { color: light, fontSize: 12 } }],
  ['a text in no colour', Text, {}, { style: { color: light } }],
  [
    'a text whose colour was left open',
    Text,
    { style: [{ color: undefined }] },
    { style: [[{ color: undefined }], { color: light }] },
  ],
  [
    'a field',
    TextInput,
    { placeholderTextColor: '#65676B' },
    { placeholderTextColor: 'hsl(220.0, 0.0%, 74.0%)', style: { color: light } },
  ],
  ['an icon', Own, { name: 'home', color: 'black' }, { name: 'home', color: light }],
  ['a gradient', Own, { colors: ['#FFFFFF', '#1877F2'] }, { colors: [white, '#1877F2'] }],
  [
    'a list',
    Own,
    { contentContainerStyle: { backgroundColor: 'white' }, barStyle: 'white' },
    { contentContainerStyle: { backgroundColor: white }, barStyle: 'white' },
  ],
])('%s by night', (_what, type: any, props: object, night) => {
  expect(React.createElement<object>(type, props).props).toEqual(night);
});

test('what is drawn in night colours already, or in none, reaches the screen as it was', () => {
  const style = [{ color: light }, { backgroundColor: 'rgba(0,0,0,0.45)' }];
  const colors = ['#1877F2', 'transparent'];
  expect(React.createElement(Text, { style }).props).toHaveProperty('style', style);
  const { props } = React.createElement<any>(Own, { style, colors });
  expect(props.style).toBe(style);
  expect(props.colors).toBe(colors);
});
