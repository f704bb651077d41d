// What Node's engine has and Hermes has not.
const lacking = [
  [Array.prototype, 'toSorted'],
  [Array, 'fromAsync'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [Promise, 'withResolvers'],
  [globalThis, 'Iterator FinalizationRegistry SharedArrayBuffer Atomics WebAssembly'],
  [Intl, 'PluralRules RelativeTimeFormat ListFormat Segmenter DisplayNames Locale supportedValuesOf'],
];
for (const [owner, names] of lacking) for (const name of names.split(' ')) delete owner[name];

// Keeps the engine's own promises: a rejection that nobody takes then fails the test run. React Native's stand-in
// and the faked microtasks would call each other for ever.
globalThis.HermesInternal = { hasPromise: () => true };
