import { Text, TextInput, View } from 'react-native';
import { rewriteElements } from '#/core/element/elements';
import { nightColor, type Role } from './nightColor';

// This runs whenever an element is created by night: it reads no property twice, copies nothing before its first
// change, and gives back what it was given when nothing changes.

type Properties = Record<string, any>;

// React Native looks a component up each time its name is read from the package.
const [view, text, input]: unknown[] = [View, Text, TextInput];

/** What the colours of a style are used for; all others stay. */
const styleRoles: Record<string, Role | undefined> = {
  backgroundColor: 'surface',
  overlayColor: 'surface',
  color: 'text',
  textDecorationColor: 'text',
  textShadowColor: 'text',
  placeholderTextColor: 'text',
  tintColor: 'text',
  borderColor: 'border',
  borderTopColor: 'border',
  borderBottomColor: 'border',
  borderLeftColor: 'border',
  borderRightColor: 'border',
  borderStartColor: 'border',
  borderEndColor: 'border',
  borderBlockColor: 'border',
  borderInlineColor: 'border',
};

/** What the properties of elements hold; other names join when they are first met. */
const kinds: Record<string, Role | 'style' | 'gradient' | 'other' | undefined> = {
  colors: 'gradient',
  backgroundColor: 'surface',
  color: 'text',
  iconColor: 'text',
  activeColor: 'text',
  inactiveColor: 'text',
  placeholderTextColor: 'text',
  selectionColor: 'text',
  cursorColor: 'text',
  underlineColorAndroid: 'text',
  // The header bar.
  titleColor: 'text',
  tintColor: 'text',
};

const kindOf = (name: string) => (kinds[name] ??= /^style$|.Style$/.test(name) ? 'style' : 'other');

const plainText = { color: nightColor('text', '#000000') };

function nightRecord(record: Properties) {
  let night = record;
  for (const name in record) {
    const role = styleRoles[name];
    if (role === undefined || typeof record[name] !== 'string') continue;
    const color = nightColor(role, record[name]);
    if (color === record[name]) continue;
    if (night === record) night = { ...record };
    night[name] = color;
  }
  return night;
}

const hasColor = (style: Properties) => style.color !== undefined && style.color !== null;

interface Known {
  night: Properties;
  colored: boolean;
  /** For a text, which would be black without a colour of its own. */
  text: Properties;
}

// Most styles are made once and drawn often. Lists are new at every drawing: to remember them costs more than it saves.
const known = new WeakMap<object, Known>();

function know(style: Properties): Known {
  const found = known.get(style);
  if (found !== undefined) return found;
  const night = nightRecord(style);
  const colored = hasColor(night);
  const made = { night, colored, text: colored ? night : { ...night, ...plainText } };
  known.set(style, made);
  return made;
}

const isColored = (style: any): boolean =>
  Array.isArray(style) ? style.some(isColored) : typeof style === 'object' && style !== null && know(style).colored;

function nightList(list: any[], isText: boolean): any[] {
  let night = list;
  let colored = !isText;
  for (let index = 0; index < list.length; index += 1) {
    const entry = list[index];
    if (typeof entry !== 'object' || entry === null) continue;
    let next: unknown;
    if (Array.isArray(entry)) {
      next = nightList(entry, false);
      colored ||= isColored(entry);
    } else {
      const style = know(entry);
      next = style.night;
      colored ||= style.colored;
    }
    if (next === entry) continue;
    if (night === list) night = list.slice();
    night[index] = next;
  }
  return colored ? night : [night, plainText];
}

function nightStyle(style: any) {
  if (typeof style !== 'object' || style === null) return style;
  return Array.isArray(style) ? nightList(style, false) : know(style).night;
}

function nightText(style: any) {
  if (typeof style !== 'object' || style === null) return plainText;
  return Array.isArray(style) ? nightList(style, true) : know(style).text;
}

function nightGradient(colors: unknown) {
  if (!Array.isArray(colors) || !colors.every((color) => typeof color === 'string')) return colors;
  const night = colors.map((color) => nightColor('surface', color));
  return night.some((color, index) => color !== colors[index]) ? night : colors;
}

function nightValue(name: string, value: any) {
  const kind = kindOf(name);
  if (kind === 'other') return value;
  if (kind === 'style') return nightStyle(value);
  if (kind === 'gradient') return nightGradient(value);
  return typeof value === 'string' ? nightColor(kind!, value) : value;
}

/** The copy is changed afterwards: that takes half the time of a copy that is made with the change. */
function withStyle(props: Properties, style: unknown) {
  if (style === props.style) return props;
  const night = { ...props };
  night.style = style;
  return night;
}

function nightProperties(type: unknown, props: Properties): Properties {
  // Most elements are one of these two, and only their style has colours.
  if (type === view) return withStyle(props, nightStyle(props.style));
  if (type === text) return withStyle(props, nightText(props.style));
  let night = props;
  for (const name in props) {
    const value = nightValue(name, props[name]);
    if (value === props[name]) continue;
    if (night === props) night = { ...props };
    night[name] = value;
  }
  return type === input ? withStyle(night, nightText(night.style)) : night;
}

/**
 * Screens are written in day colours only: elements created from now on are drawn for the night, or for the day again.
 */
export const setNight = rewriteElements(nightProperties, false);
