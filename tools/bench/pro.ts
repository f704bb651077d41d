import { gzipSync } from 'node:zlib';
import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { newPhone } from './slowPhone';

/** Scripts are told by what only they contain. */
const ROOM = /ads\/v2\/billing|creator-partners|Switch back to personal|Get the blue tick|Accounts reached/;
const PAYMENTS = /Security code|initPaymentSheet/;

/** What advertising and payments weigh for somebody who doesn't use them, and for somebody who only looks at the balance. */
export async function measurePro(): Promise<Row[]> {
  const server = await startServer({ web: buildWeb() });
  const browser = await launchBrowser();

  async function weigh(name: string, label: string, telltale: RegExp) {
    const { page } = await newPhone(browser, server, { name });
    const scripts: Promise<string>[] = [];
    page.on('response', (response) => response.request().resourceType() === 'script' && scripts.push(response.text()));
    await page.goto(server.url);
    await page.getByLabel(label).first().waitFor();
    const found = (await Promise.all(scripts)).filter((script) => telltale.test(script));
    return `${Math.ceil(found.reduce((sum, script) => sum + gzipSync(script).length, 0) / 1000)} kB`;
  }

  const rows = [
    {
      what: 'creator and advertiser scripts up to the timeline',
      value: await weigh('HomeDodovu', 'Post options', ROOM),
      aim: '0 kB',
    },
    {
      what: 'card sheet scripts in billing, before paying',
      value: await weigh('AdsBilling', 'Replace card', PAYMENTS),
      aim: '0 kB',
    },
  ];
  await browser.close();
  await server.close();
  return rows;
}
