import { Text, View } from 'react-native';
import { BASE_URL, MEDIA_URL } from '#/core/config';
import { rewriteElements } from '#/core/element/elements';

const from = `${BASE_URL}/uploads/`;
const to = `${MEDIA_URL}/uploads/`;

export const rewriteUri = (uri: unknown) =>
  typeof uri === 'string' && uri.startsWith(from) ? to + uri.slice(from.length) : uri;

export function rewriteSource(source: any): unknown {
  if (Array.isArray(source)) {
    const list = source.map(rewriteSource);
    return list.some((one, index) => one !== source[index]) ? list : source;
  }
  const uri = source && rewriteUri(source.uri);
  return !source || uri === source.uri ? source : { ...source, uri };
}

// Most elements are one of these, and have no picture.
const [view, text]: unknown[] = [View, Text];

export function rewriteProps(type: unknown, props: any) {
  if (type === view || type === text || !props || (!props.source && !props.poster)) return props;
  const source = rewriteSource(props.source);
  const poster = rewriteUri(props.poster);
  return source === props.source && poster === props.poster ? props : { ...props, source, poster };
}

let installed = false;

/** From now on uploads are loaded from the media host, though screens name the API's own. */
export function installCdnRewrite() {
  if (installed || from === to) return;
  installed = true;
  rewriteElements(rewriteProps);
}
