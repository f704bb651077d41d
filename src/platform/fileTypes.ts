const types: Record<string, string> = {
  jpg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  m4a: 'audio/mp4',
  weba: 'audio/webm',
};

/** Of photos and voice notes; what isn't known counts as a JPEG. */
export const endingOfType = (type: string) => Object.keys(types).find((one) => type.startsWith(types[one])) ?? 'jpg';

/** The ending and the type of the photo or voice note at an address. */
export function kindAt(address: string) {
  const ending = address.startsWith('data:')
    ? endingOfType(address.slice('data:'.length))
    : (/\.(png|gif|webp|m4a)($|[?#])/i.exec(address)?.[1].toLowerCase() ?? 'jpg');
  return { ending, type: types[ending] };
}
