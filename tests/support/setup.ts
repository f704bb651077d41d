import { afterAll, afterEach } from 'vitest';

// Files that test the server itself run without a browser.
if (typeof document !== 'undefined') {
  // Without it the icons' font is waited for, beyond the end of the test.
  Object.assign(document, { fonts: { load: async () => ['loaded'] } });
  const { server } = await import('./server');
  await import('#/main/rewrites');
  const { cleanup, configure } = await import('@testing-library/react');
  // A screen's file is read when it opens first, which takes a while on a busy machine.
  configure({
    asyncUtilTimeout: 15_000,
    getElementError: (message) => new Error(`${message?.split('\n')[0]}\nOn the screen: ${document.body.textContent}`),
  });
  afterEach(cleanup);
  afterAll(async () => {
    // What the last screen still asks for would find no server.
    await (window as unknown as { happyDOM: { waitUntilComplete: () => Promise<void> } }).happyDOM.waitUntilComplete();
    await server.close();
  });
}
