/** A mark to put before a text that begins with a sign or a name, so that it runs as the letters of `text` do. */
export function directionOf(text: string) {
  const letter = /\p{L}/u.exec(text)?.[0];
  if (!letter) return '';
  return /[\u0590-\u08ff]/.test(letter) ? '\u200f' : '\u200e';
}
