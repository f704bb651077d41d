import { afterAll, afterEach } from 'vitest';

// Files that test the server itself run without a browser.
if (typeof document !== 'undefined') {
  const { server } = await import('./server');
  await import('#/main/rewrites');
  const { cleanup } = await import('@testing-library/react');
  // Fonts count as loaded: who waits for one would still ask for the page when the tests have ended.
  Object.assign(document, { fonts: { load: async () => ['loaded'] } });
  afterEach(cleanup);
  afterAll(server.close);
}
