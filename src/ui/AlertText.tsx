import { useEffect } from 'react';
import { Text, type TextProps } from 'react-native';
import { announce } from '#/core/tell';

/** A text that appears by itself. No phone reads it out for its role alone. */
export function AlertText({ children, ...text }: TextProps & { children: string }) {
  useEffect(() => announce(children), [children]);
  return (
    <Text role="alert" {...text}>
      {children}
    </Text>
  );
}
