import jsxRuntime from 'react/jsx-runtime';
import { Image, Text, View } from 'react-native';

type Create = (type: unknown, props: object) => unknown;
const runtime = jsxRuntime as unknown as { jsx: Create };
const plain = runtime.jsx;

const style = { padding: 8, backgroundColor: '#FFFFFF' };
const button = { borderRadius: 8 };
const texts = [{ fontSize: 15, color: '#050505' }, false, { lineHeight: 20 }];
const source = { uri: 'https://media.plendi.example/uploads/1.jpg' };
const size = { width: 40, height: 40 };
const Own = () => null;
const press = () => undefined;

// What an ordinary screen is made of: boxes, texts, pictures, the app's own components.
const shapes: [unknown, object][] = [
  [View, { style, children: [] }],
  [Text, { style: texts, children: 'Comment' }],
  [Text, { notranslate: true, style: texts, children: 'Layla Haddad' }],
  [Image, { source, style: size }],
  [Own, { title: 'Like', onPress: press }],
  [View, { accessibilityRole: 'button', style: [style, button], children: null }],
];

function time(create: Create, count: number) {
  const started = performance.now();
  for (let index = 0; index < count; index += 1) {
    const [type, props] = shapes[index % shapes.length];
    create(type, props);
  }
  return performance.now() - started;
}

const best = (create: Create, count: number) => Math.min(...Array.from({ length: 15 }, () => time(create, count)));

/** Milliseconds for so many elements: plainly, with the app's rewrites by day in English, and by night. */
export async function measure(count: number) {
  await import('#/main/rewrites');
  const { setNight } = await import('#/core/theme/nightRewrite');
  // In turns: whatever else the computer does meanwhile hits them alike.
  const rounds = Array.from({ length: 3 }, () => {
    setNight(false);
    const day = [best(plain, count), best(runtime.jsx, count)];
    setNight(true);
    return { plain: day[0], day: day[1], night: best(runtime.jsx, count) };
  });
  const least = (name: 'plain' | 'day' | 'night') => Math.min(...rounds.map((round) => round[name]));
  return { plain: least('plain'), day: least('day'), night: least('night') };
}

/** Milliseconds to look up texts that were seen before, against a `Map`; for a long caption first and second; and to load a dictionary. */
export async function measureTexts(dictionary: Record<string, string>, count: number) {
  const { setActiveLanguage, tr } = await import('#/i18n/t');
  const started = performance.now();
  setActiveLanguage('ar', dictionary);
  const start = performance.now() - started;
  const phrases = Object.keys(dictionary)
    .filter((text) => !text.includes('{{'))
    .slice(0, 200);
  const map = new Map(Object.entries(dictionary));
  const run = (look: (text: string) => unknown) => {
    const begun = performance.now();
    for (let index = 0; index < count; index += 1) look(phrases[index % phrases.length]);
    return performance.now() - begun;
  };
  const least = (look: (text: string) => unknown) => Math.min(...Array.from({ length: 15 }, () => run(look)));
  const caption = 'We walked along the Creek until the lights came on, and nobody wanted to go home. '.repeat(20);
  const once = (text: string) => {
    const begun = performance.now();
    tr(text);
    return performance.now() - begun;
  };
  const first = once(caption);
  return { map: least((text) => map.get(text)), repeated: least(tr), first, start };
}
