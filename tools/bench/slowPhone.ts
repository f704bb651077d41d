import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import type { LocalServer } from '../../localserver/server';
import { storedSession } from '../signIn';

/** An ordinary phone is about so many times slower than a developer's computer. */
const SLOWER = 4;

export type Start = typeof globalThis.plendiStart;

/** A phone-sized page that is signed in, and shows `start` once it goes to the server's address. */
export async function newPhone(browser: Browser, server: LocalServer, start?: Start, options?: BrowserContextOptions) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, ...options });
  // The tool that runs these files wraps named functions in a call of `__name`.
  await page.addInitScript('__name = (named) => named');
  await page.addInitScript(
    ([values, route]) => {
      Object.assign(localStorage, values);
      globalThis.plendiStart = route;
    },
    [await storedSession(server.url), start] as const,
  );
  const devtools = await page.context().newCDPSession(page);
  return {
    page,
    slowDown: () => devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER }),
    speedUp: () => devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 }),
    /** The bytes in use. */
    async heap() {
      await devtools.send('HeapProfiler.collectGarbage');
      return (await devtools.send('Runtime.getHeapUsage')).usedSize;
    },
  };
}

/** The id of the row that a component with these properties draws, if it draws one. Runs in the page. */
type RowId = (props: any) => string | undefined;

/** Runs in the page, before React. */
function watchCommits(idOf: RowId) {
  const drawn = new Map<string, unknown>();
  const counter = Object.assign(globalThis, { drawnRows: drawn, redraws: 0 });
  const onCommitFiberRoot = (_: number, root: any) => {
    for (const left = [root.current]; left.length;) {
      const fiber = left.pop();
      left.push(...[fiber.sibling, fiber.child].filter(Boolean));
      const id = fiber.memoizedProps && idOf(fiber.memoizedProps);
      if (!id) continue;
      if (drawn.has(id) && drawn.get(id) !== fiber.child?.memoizedProps) counter.redraws += 1;
      drawn.set(id, fiber.child?.memoizedProps);
    }
  };
  Object.assign(globalThis, {
    __REACT_DEVTOOLS_GLOBAL_HOOK__: { supportsFiber: true, inject: () => 1, onCommitFiberRoot },
  });
}

/** From the page's next load on, counts the rows that are drawn anew. Gives the function that reads the count. */
export async function countRedraws(page: Page, idOf: RowId) {
  await page.addInitScript(`(${watchCommits})(${idOf})`);
  return async () => {
    if (!(await page.evaluate('drawnRows.size'))) throw new Error('No row was counted');
    return page.evaluate<number>('redraws');
  };
}

/** A seeded picture blown up to 12 megapixels, as a file to choose. */
export async function largePhoto(page: Page, name: string) {
  const base64 = await page.evaluate(async (address) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 3000, height: 4000 });
    const picture = await createImageBitmap(await (await fetch(address)).blob());
    canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
    return canvas.toDataURL('image/jpeg').split(',')[1];
  }, `/uploads/posts/${name}.jpg`);
  return { name: 'large.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(base64, 'base64') };
}
