import { mkdirSync, readFileSync } from 'node:fs';
import { startServer } from '../localserver/server';
import { launchBrowser } from './browser';
import { storedSession } from './signIn';
import { buildWeb } from './web';

const help = `
npm run look -- ROUTE [name=value …] [options]
  Opens a screen as Layla, at phone size, and saves pictures of it to looks/: by day, by night, in Arabic.
  A value may be JSON: user='{"_id":"…"}'
Options
  --guest            with nobody signed in
  --as LOGIN         as somebody else (e-mail address or mobile number)
  --press "TEXT"     presses a control first, by its text or label; may be given several times
  --type "LABEL=TEXT" types into a field first, in its turn among the presses
  --scroll PIXELS    scrolls down first, in its turn
  --only day|night|arabic|hindi|bengali
  --size 390x844     another window
  --wait MS          before each picture; 600 unless told
`;

const args = process.argv.slice(2);
const params: Record<string, unknown> = {};
const steps: [string, string][] = [];
const options: Record<string, string> = {};
let route = '';

for (let index = 0; index < args.length; index += 1) {
  const arg = args[index];
  if (arg === '--guest') options.guest = 'yes';
  else if (['--press', '--type', '--scroll'].includes(arg)) steps.push([arg, args[++index]]);
  else if (arg.startsWith('--')) options[arg.slice(2)] = args[++index];
  else if (arg.includes('=')) {
    const [name, ...value] = arg.split('=');
    params[name] = parsed(value.join('='));
  } else route = arg;
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

if (!route) {
  console.log(help);
  process.exit(1);
}

const faces: Record<string, Record<string, string>> = {
  day: { 'appearance:mode': 'light' },
  night: { 'appearance:mode': 'dark' },
  arabic: { 'appearance:mode': 'light', 'user-language': 'ar' },
  hindi: { 'appearance:mode': 'light', 'user-language': 'hi' },
  bengali: { 'appearance:mode': 'light', 'user-language': 'bn' },
};
const wanted = options.only ? options.only.split(',') : ['day', 'night', 'arabic'];
const [width, height] = (options.size ?? '390x844').split('x').map(Number);

const server = await startServer({ web: buildWeb() });
const browser = await launchBrowser();
mkdirSync('looks', { recursive: true });

/** What an English text reads like on this face of the app. */
function dictionaryOf(face: string): Record<string, string> {
  const language = faces[face]['user-language'];
  return language ? JSON.parse(readFileSync(`src/i18n/dictionaries/${language}.json`, 'utf8')) : {};
}

for (const face of wanted) {
  const dictionary = dictionaryOf(face);
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  const page = await context.newPage();
  page.on('pageerror', (error) => console.log(`${face}: page error: ${error.message}`));
  // A browser moves everything by script, and says so once.
  page.on(
    'console',
    (message) =>
      ['error', 'warning'].includes(message.type()) &&
      !message.text().includes('`useNativeDriver`') &&
      console.log(`${face}: ${message.text().slice(0, 300)}`),
  );
  const stored = {
    INTRO_SEEN: 'true',
    ...faces[face],
    ...(options.guest ? {} : await storedSession(server.url, options.as)),
  };
  await page.addInitScript((values) => {
    if (localStorage.getItem('looked')) return;
    for (const [name, value] of Object.entries({ ...values, looked: 'yes' })) localStorage.setItem(name, value);
  }, stored);
  await page.goto(server.url);
  await page.waitForFunction(() => globalThis.plendiOpen !== undefined);
  // The first screen decides where a start leads; the asked one opens on top of that.
  await page
    .waitForFunction(() => !location.pathname.startsWith('/FirstScreen') && location.pathname !== '/', undefined, {
      timeout: 5000,
    })
    .catch(() => undefined);
  await page.evaluate(([name, values]) => globalThis.plendiOpen?.(name as string, values as object), [
    route,
    params,
  ] as const);
  for (const [kind, value] of steps) {
    await page.waitForTimeout(400);
    if (kind === '--scroll') {
      await page.mouse.move(width / 2, height / 2);
      await page.mouse.wheel(0, Number(value));
    } else if (kind === '--type') {
      const [label, ...text] = value.split('=');
      await page
        .getByLabel(dictionary[label] ?? label, { exact: true })
        .last()
        .fill(text.join('='));
    } else {
      const name = dictionary[value] ?? value;
      const control = page
        .getByRole('button', { name, exact: true })
        .or(page.getByLabel(name, { exact: true }))
        .or(page.getByText(name, { exact: true }));
      await control
        .last()
        .click({ timeout: 4000 })
        .catch((error: Error) => console.log(`${face}: can't press "${value}": ${error.message.split('\n')[0]}`));
    }
  }
  await page.waitForTimeout(Number(options.wait ?? 600));
  const file = `looks/${route}-${face}.png`;
  await page.screenshot({ path: file });
  console.log(file);
  const missing = await page.evaluate(() => [...(globalThis.plendiUntranslated ?? [])]);
  if (missing.length) console.log(`${face}: no translation for ${missing.map((text) => `"${text}"`).join(', ')}`);
  await context.close();
}

await browser.close();
await server.close();
process.exit();
