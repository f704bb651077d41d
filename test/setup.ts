import { afterAll, afterEach } from 'vitest';

// Files that test the server itself run without a browser.
if (typeof document !== 'undefined') {
  const { server } = await import('./server');
  await import('#/main/rewrites');
  const { cleanup, configure } = await import('@testing-library/react');
  // A screen's file is read when it opens first, which takes a while on a busy machine.
  configure({ asyncUtilTimeout: 15_000, getElementError: (message) => new Error(message ?? 'Not found') });
  // Fonts count as loaded: who waits for one would still ask for the page when the tests have ended.
  Object.assign(document, { fonts: { load: async () => ['loaded'] } });
  afterEach(cleanup);
  afterAll(server.close);
}
