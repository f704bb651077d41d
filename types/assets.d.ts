declare module '*.wav' {
  /** What Metro makes of the file: a number on the phone, an address in a browser. */
  const sound: number | string;
  export default sound;
}

declare module '*.jpg' {
  const asset: number;
  export default asset;
}
