import { render, screen } from '@testing-library/react';
import React from 'react';
import { Text, View } from 'react-native';
import { expect, test } from 'vitest';
import { rewriteElements } from './elements';

test('every way to create an element passes the rewrites, children given as further arguments included', () => {
  const seen: unknown[] = [];
  rewriteElements((type, props) => {
    if (type !== Text || typeof props.children !== 'string') return props;
    seen.push(props.children);
    return { ...props, children: props.children.toUpperCase() };
  });

  render(
    <View>
      <Text>one</Text>
      {React.createElement(Text, null, 'two')}
    </View>,
  );

  expect(screen.getByText('ONE')).toBeTruthy();
  expect(screen.getByText('TWO')).toBeTruthy();
  expect(seen).toEqual(['one', 'two']);
});

test('a rewrite that changes nothing leaves the same record', () => {
  const style = { color: 'red' };
  expect((React.createElement(Text, { style }).props as { style: unknown }).style).toBe(style);
});
