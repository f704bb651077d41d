import { render, screen } from '@testing-library/react';
import React, { type ReactElement } from 'react';
import { Text, TextInput } from 'react-native';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { localiseProps } from './rewrite';
import { setActiveLanguage } from './t';

beforeEach(() => setActiveLanguage('hi', { Delete: 'मिटाएँ', Search: 'खोजें', Hello: 'नमस्ते' }));
afterEach(() => setActiveLanguage('en'));

const drawn = (element: ReactElement) => render(element).container.textContent;

test("texts are drawn in the user's language, names as they are", () => {
  expect(drawn(<Text>Delete</Text>)).toBe('मिटाएँ');
  expect(drawn(React.createElement(Text, null, 'Hello', ' ', 'X'))).toBe('नमस्ते X');
  expect(
    drawn(
      <Text>
        Hello <Text notranslate>Delete</Text>!
      </Text>,
    ),
  ).toBe('नमस्ते Delete!');
  expect(drawn(<Text notranslate={false}>Delete</Text>)).toBe('मिटाएँ');
});

test('an input has its placeholder translated and what was typed left alone', () => {
  render(<TextInput placeholder="Search" value="Delete" />);
  expect((screen.getByPlaceholderText('खोजें') as HTMLInputElement).value).toBe('Delete');
});

test('a screen has its fixed title translated', () => {
  const Screen = () => null;
  const options = { title: 'Search', headerShown: true };
  expect(localiseProps(Screen, { name: 'Search', options })).toEqual({
    name: 'Search',
    options: { title: 'खोजें', headerShown: true },
  });
  expect(options.title).toBe('Search');
});

test('in English an element keeps the record that it was given', () => {
  setActiveLanguage('en');
  const props = { children: ['Delete', '!'] };
  expect(localiseProps(Text, props)).toBe(props);
});
