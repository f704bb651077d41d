import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, expect, test } from 'vitest';
import { launchBrowser } from '../../tools/browser';
import { logIn, newDevice } from './walk';

const folder = mkdtempSync(join(tmpdir(), 'camera-'));
const film = join(folder, 'code.y4m');

afterAll(() => rmSync(folder, { recursive: true }));

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function showCode(page: Page) {
  await press(page, 'Link a device');
  return (await page.getByText(/^\w{4}-\w{4}$/).textContent())!;
}

/** Films the code on that page: what a camera held before it sees. */
async function filmCode(page: Page) {
  const [width, height] = [640, 480];
  const grey = await page.getByRole('img', { name: 'QR code' }).evaluate(
    async (code, [wide, high]) => {
      const image = new Image();
      image.src = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(code))}`;
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), { width: wide, height: high });
      const context = canvas.getContext('2d')!;
      context.fillStyle = '#777777';
      context.fillRect(0, 0, wide, high);
      context.drawImage(image, 170, 90, 300, 300);
      return Array.from(context.getImageData(0, 0, wide, high).data).filter((_, index) => index % 4 === 0);
    },
    [width, height],
  );
  const colours = Buffer.alloc((width * height) / 2, 128);
  writeFileSync(
    film,
    Buffer.concat([
      Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 Ip A1:1 C420\nFRAME\n`),
      Buffer.from(grey),
      colours,
    ]),
  );
}

test(
  'another phone is linked by a typed code and one by a scanned code, and both are signed out from the first',
  { timeout: 120_000 },
  async () => {
    const first = await newDevice();
    await logIn(first, 'aarav@plendi.example');
    await first.evaluate(() => globalThis.plendiOpen?.('LinkedDevices'));
    const signOuts = first.getByRole('button', { name: /^Sign out Chrome/ });

    const typed = await showCode(first);
    const second = await newDevice();
    await second.getByText('Link to an account on another phone').click();
    await second.getByLabel('Code (e.g. ABCD-2345)').fill(typed.toLowerCase());
    await press(second, 'Link this phone');
    await second.getByLabel('Home feed').waitFor();

    // The sheet closes by itself.
    await first.getByText('Your other phone is now signed in to this account.').waitFor();
    await press(first, 'OK');
    await first.getByText(typed).waitFor({ state: 'detached' });
    await first.getByText('This device').waitFor();
    expect(await signOuts.count()).toBe(1);

    await showCode(first);
    await filmCode(first);
    const withCamera = await launchBrowser([
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${film}`,
    ]);
    try {
      const third = await newDevice({ from: withCamera });
      await third.getByText('Link to an account on another phone').click();
      await press(third, 'Scan QR code');
      await third.getByLabel('Home feed').waitFor();
      await press(first, 'OK');
      await expect.poll(() => signOuts.count()).toBe(2);

      await signOuts.first().click();
      await press(first, 'Sign out');
      await expect.poll(() => signOuts.count()).toBe(1);
      await press(first, 'Sign out all other devices');
      await press(first, 'Sign out others');
      await expect.poll(() => signOuts.count()).toBe(0);
      for (const page of [second, third]) {
        await page.getByText('This device was signed out from another device.').waitFor();
        expect(new URL(page.url()).pathname).toBe('/AuthScreen');
      }
    } finally {
      await withCamera.close();
    }
  },
);
