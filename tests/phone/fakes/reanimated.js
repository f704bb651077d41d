// There is no second thread here. Worklets, which read the one, and Reanimated, which reads the other, then run on the
// one there is; see also metro.config.cjs. So nothing shows that a worklet calls a plain function, which throws on a phone.
globalThis.process = { env: { JEST_WORKER_ID: '1' } };
globalThis.jest = {};
