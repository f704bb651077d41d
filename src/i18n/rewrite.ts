import { Text, TextInput, View } from 'react-native';
import { rewriteElements, setPlatformStyles } from '#/core/element/elements';
import { direction } from '#/platform/direction';
import { onLanguage, tr } from './t';

// React Native looks a component up each time its name is read from the package.
const text: unknown = Text;
const input: unknown = TextInput;
const view: unknown = View;

const { isRTL } = direction;
const mirror = { transform: [{ scaleX: -1 }] };

/** Icons that point along the line, by all the names that the icon sets have for them. */
const pointing = new RegExp(
  `^(ios-|md-)?(${[
    'arrow-(back|forward|left|right|undo|redo)',
    'arrow-(left|right)-(bold|thin|circle)',
    'arrow(left|right)',
    'long-arrow-(left|right)',
    'left',
    'right',
    'chevron-(back|forward|left|right)',
    'chevrons-(left|right)',
    'caret-(back|forward|left|right)',
    'angle-(left|right)',
    'keyboard-arrow-(left|right)',
    'keyboard-backspace',
    'return-(up|down)-(back|forward)',
    'corner-up-(left|right)',
    'send',
    'share-outline',
    'share-social-outline',
    'reply',
    'log-out',
    'exit-outline',
    'open-outline',
  ].join('|')})(-outline|-sharp|-circle|-circle-outline)?$`,
);

function translateChildren(children: unknown): unknown {
  if (typeof children === 'string') return tr(children);
  if (!Array.isArray(children)) return children;
  const translated = children.map((child) => (typeof child === 'string' ? tr(child) : child));
  return translated.some((child, index) => child !== children[index]) ? translated : children;
}

/** Of a screen: what the phone's own header shows never becomes a text element. */
function translateOptions(options: Record<string, unknown>) {
  let changed = options;
  for (const name of ['title', 'headerTitle', 'tabBarLabel', 'headerBackTitle']) {
    const english = options[name];
    const translation = typeof english === 'string' ? tr(english) : english;
    if (translation !== english) changed = { ...changed, [name]: translation };
  }
  return changed;
}

function localiseText(props: any): any {
  if (props.notranslate) return props;
  const children = translateChildren(props.children);
  return children === props.children ? props : { ...props, children };
}

function localiseOther(type: unknown, props: any) {
  if (type === input) {
    const placeholder = typeof props.placeholder === 'string' ? tr(props.placeholder) : props.placeholder;
    return placeholder === props.placeholder ? props : { ...props, placeholder };
  }
  if (typeof props.name !== 'string') return props;
  if (isRTL && props.size !== undefined && pointing.test(props.name))
    return { ...props, style: props.style ? [mirror, props.style] : mirror };
  if (props.options === null || typeof props.options !== 'object') return props;
  const options = translateOptions(props.options);
  return options === props.options ? props : { ...props, options };
}

/** Puts an element's texts into the user's language, and turns arrows round where lines begin on the right. */
export function localiseProps(type: unknown, props: any) {
  if (!props || type === view) return props;
  if (type === text) return localiseText(props);
  return localiseOther(type, props);
}

const turn = rewriteElements(localiseProps, isRTL);

// English needs no rewriting, unless it is shown for a while where lines begin on the right.
onLanguage((code) => turn(isRTL || code !== 'en'));

setPlatformStyles(direction.styles);
