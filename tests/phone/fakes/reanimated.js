// There is no second thread here. Reanimated and worklets, which alone read this, then run on the one there is; see
// also metro.config.cjs. So nothing shows that a worklet calls a plain function, which throws on a phone.
globalThis.process = { env: { JEST_WORKER_ID: '1' } };
