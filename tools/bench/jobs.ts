import type { Row } from '../bench';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { newPhone } from './slowPhone';

/** Runs in the page: the middle time from a key to its field being laid out anew. */
async function timeOfKey(field: HTMLInputElement) {
  const write = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!;
  const times = [];
  for (let key = 1; key <= 120; key += 1) {
    await new Promise(requestAnimationFrame);
    const started = performance.now();
    write.call(field, 'a'.repeat(key % 30));
    field.dispatchEvent(new Event('input', { bubbles: true }));
    await Promise.resolve();
    field.getBoundingClientRect();
    times.push(performance.now() - started);
  }
  return times.sort((a, b) => a - b)[60];
}

export async function measureJobs(): Promise<Row[]> {
  const server = await startServer({ web: buildWeb() });
  const browser = await launchBrowser();

  async function typeIn(name: string, params?: object) {
    const { page, slowDown } = await newPhone(browser, server, { name, params });
    await page.goto(server.url);
    const field = page.locator('input:visible').first();
    await field.focus();
    await slowDown();
    const time = await field.evaluate(timeOfKey);
    await page.close();
    return time;
  }

  // That screen is a lone `Field`.
  const lone = await typeIn('ForgotPasswordScreen');
  const form = await typeIn('CompanyJobpost', { type: 'company' });
  await browser.close();
  await server.close();
  return [
    {
      what: 'a key press in the job post form on a slow phone',
      value: `${form.toFixed(1)} ms`,
      times: form / lone,
      aim: 'at most 2',
    },
  ];
}
