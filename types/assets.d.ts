declare module '*.wav' {
  /** What Metro makes of the file: a number on the phone, an address in a browser. */
  const sound: number | string;
  export default sound;
}
declare module '*.ttf' {
  /** What Metro makes of the file: a number on the phone, an address in a browser. */
  const font: number | string;
  export default font;
}

declare module '*.jpg' {
  const picture: number;
  export default picture;
}

declare module '*.png' {
  const picture: number;
  export default picture;
}
