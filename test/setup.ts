import { afterAll, afterEach } from 'vitest';

// Files that test the server itself run without a browser.
if (typeof document !== 'undefined') {
  const { server } = await import('./server');
  await import('#/main/rewrites');
  const { cleanup } = await import('@testing-library/react');
  afterEach(cleanup);
  afterAll(server.close);
}
