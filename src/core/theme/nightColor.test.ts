import { processColor } from 'react-native';
import { expect, test } from 'vitest';
import { fixedColor, nightColor } from './nightColor';

test.each([
  // by day, as a surface, as text, as a border
  ['#FFFFFF', 'hsl(0.0, 0.0%, 11.5%)', '', 'hsl(0.0, 0.0%, 20.0%)'],
  ['#F0F2F5', 'hsl(216.0, 20.0%, 7.5%)', '', 'hsl(216.0, 20.0%, 20.0%)'],
  ['#E4E6EB', 'hsl(222.9, 14.9%, 16.5%)', '', 'hsl(222.9, 14.9%, 20.0%)'],
  ['#E7F3FF', 'hsl(210.0, 32.0%, 20.0%)', '', 'hsl(210.0, 22.0%, 20.0%)'],
  ['#CED0D4', 'hsl(220.0, 0.0%, 22.5%)', '', 'hsl(220.0, 0.0%, 20.0%)'],
  ['#050505', '', 'hsl(0.0, 0.0%, 92.0%)', ''],
  ['#65676B', '', 'hsl(220.0, 0.0%, 74.0%)', ''],
  ['#8A8D91', 'hsl(214.3, 0.0%, 26.5%)', 'hsl(214.3, 0.0%, 58.0%)', ''],
  ['#1877F2', '', '', ''],
  ['#31A24C', '', 'hsl(134.3, 53.6%, 64.0%)', ''],
  ['#000000', '', 'hsl(0.0, 0.0%, 92.0%)', ''],
  // Either side of a limit.
  ['#F7F7F7', 'hsl(0.0, 0.0%, 7.5%)', '', 'hsl(0.0, 0.0%, 20.0%)'],
  ['#F8F8F8', 'hsl(0.0, 0.0%, 11.5%)', '', 'hsl(0.0, 0.0%, 20.0%)'],
  // What shines through stays.
  ['rgba(255,255,255,0.95)', 'hsl(0.0, 0.0%, 11.5%)', '', 'hsl(0.0, 0.0%, 20.0%)'],
  ['rgba(255,255,255,0.949)', '', '', ''],
  ['rgba(0,0,0,0.45)', '', '', ''],
  ['#000c', '', '', ''],
  ['rgba(13, 71, 161, 0.96)', '', 'hsla(216.5, 85.1%, 64.0%, 0.960)', ''],
  // Other ways to write them, and what isn't a colour.
  [' WHITE ', 'hsl(0.0, 0.0%, 11.5%)', '', 'hsl(0.0, 0.0%, 20.0%)'],
  ['#fff', 'hsl(0.0, 0.0%, 11.5%)', '', 'hsl(0.0, 0.0%, 20.0%)'],
  ['transparent', '', '', ''],
  ['hsl(0.0, 0.0%, 92.0%)', '', '', ''],
  ['rgb(100%, 100%, 100%)', '', '', ''],
  ['#fffff', '', '', ''],
])('%s by night', (color, surface, text, border) => {
  expect([nightColor('surface', color), nightColor('text', color), nightColor('border', color)]).toEqual([
    surface || color,
    text || color,
    border || color,
  ]);
});

test.each(['#000000', '#FFFFFF', '#1877F2', '#7a4b11', '#fe2c55', 'rgba(12, 200, 99, 0.5)'])(
  'a fixed %s is the same colour by day and by night',
  (color) => {
    const fixed = fixedColor(color);
    expect(processColor(fixed)).toBe(processColor(color));
    expect(nightColor('surface', fixed) + nightColor('text', fixed)).toBe(fixed + fixed);
  },
);
