import { createElement } from 'react';
import jsxRuntime from 'react/jsx-runtime';
import { Image, Text, View } from 'react-native';

const { jsx: plain } = jsxRuntime as any;

const style = { padding: 8, backgroundColor: '#FFFFFF' };
const textStyle = [{ fontSize: 15, color: '#050505' }, false, { lineHeight: 20 }];
const source = { uri: 'https://media.plendi.example/uploads/1.jpg' };

// The mixture of an ordinary screen: boxes, texts, pictures, the app's own components.
const Own = () => null;
const shapes: [unknown, object][] = [
  [View, { style, children: [] }],
  [Text, { style: textStyle, children: 'Comment' }],
  [Text, { notranslate: true, style: textStyle, children: 'Layla Haddad' }],
  [Image, { source, style: { width: 40, height: 40 } }],
  [Own, { title: 'Like', onPress: () => undefined }],
  [View, { accessibilityRole: 'button', style: [style, { borderRadius: 8 }], children: null }],
];

function time(create: (type: any, props: any) => unknown, count: number) {
  const started = performance.now();
  for (let index = 0; index < count; index += 1) {
    const [type, props] = shapes[index % shapes.length];
    create(type, props);
  }
  return performance.now() - started;
}

const best = (create: (type: any, props: any) => unknown, count: number) =>
  Math.min(...Array.from({ length: 9 }, () => time(create, count)));

/** Milliseconds for as many elements, created plainly and through the app's rewrites. */
export async function measure(count: number, prepare: (rewrites: any) => void | Promise<void>) {
  const before = best(plain, count);
  const rewrites = await import('#/main/rewrites');
  await prepare(rewrites);
  return { plain: Math.min(before, best(plain, count)), hooked: best((jsxRuntime as any).jsx, count) };
}
void createElement;
