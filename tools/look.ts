import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { routes } from '#/main/rooms';
import { allRoutes } from '../tests/routes/all';
import { launchBrowser } from './browser';
import { openRoute, type Variant, variants } from './openRoute';
import { buildWeb } from './web';

const help = `
npm run look -- ROUTE [name=value …] [ROUTE …] [options]
  Opens screens at phone size and saves pictures to looks/: ROUTE.png has day, night and Arabic side by side,
  ROUTE-day.png and the like each alone. Prints errors, missing translations and what runs out of its box.
  User and parameters come from tests/routes/ unless given. A value may be JSON: user='{"_id":"…"}'
Options, for all the routes
  --guest             with nobody signed in
  --as LOGIN          as somebody else (e-mail address or mobile number)
  --press "TEXT"      presses the first control with that English text or label; "hold:TEXT" presses it long
  --type "LABEL=TEXT" types into a field
  --scroll POINTS     scrolls down; these three may be given several times, and are done in their order
  --sheets            also a picture after each list of presses in tests/routes/: ROUTE-1.png, ROUTE-2.png …
  --only day,night,arabic,hindi,bengali
  --size 320x568      another window than 390x844
  --wait MS           before each picture, for what comes late
`;

const text = { type: 'string' } as const;
const flag = { type: 'boolean' } as const;
const { values, positionals, tokens } = parseArgs({
  options: {
    guest: flag,
    sheets: flag,
    as: text,
    only: text,
    size: text,
    wait: text,
    press: text,
    type: text,
    scroll: text,
  },
  allowPositionals: true,
  tokens: true,
});

function stop(message: string): never {
  console.log(message);
  process.exit(1);
}

function parsed(value: string): unknown {
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

const asked: { name: string; given?: object }[] = [];
for (const word of positionals) {
  const [name, value] = word.split(/=(.*)/s);
  const last = asked.at(-1);
  if (value !== undefined && last) last.given = { ...last.given, [name]: parsed(value) };
  else if (routes.some((route) => route.name === name)) asked.push({ name });
  else stop(`There is no route "${name}".`);
}

const wanted = (values.only ?? 'day,night,arabic').split(',') as Variant[];
if (!asked.length || !wanted.every((variant) => variant in variants)) stop(help);
const [width, height] = (values.size ?? '390x844').split('x').map(Number);

type Step = { name: string; value: string };
const steps = tokens.filter((token) => token.kind === 'option' && /press|type|scroll/.test(token.name)) as Step[];

const web = buildWeb();
const browser = await launchBrowser();
mkdirSync('looks', { recursive: true });

async function picture(file: string, route: (typeof asked)[number], variant: Variant, first: Step[]) {
  const row = allRoutes.find(({ name }) => name === route.name);
  const app = await openRoute(browser, web, {
    name: route.name,
    params: route.given ? () => route.given! : row?.params,
    as: values.guest ? null : (values.as ?? row?.as),
    variant,
    viewport: { width, height },
    scale: 2,
    timeout: 8000,
  });
  const report = (problem: string) => console.log(`${file}, ${variant}: ${problem}`);
  for (const { name, value } of first) {
    const [label, typed] = value.split(/=(.*)/s);
    const step = name === 'press' ? app.press(value) : name === 'type' ? app.type(label, typed) : app.scroll(+value);
    await step.catch((error: Error) => report(`can't ${name} "${value}": ${error.message.split('\n')[0]}`));
  }
  await app.page.waitForTimeout(Number(values.wait ?? 0));
  const png = await app.page.screenshot({ path: `looks/${file}-${variant}.png`, timeout: 60_000 });
  (await app.problems()).forEach(report);
  await app.close();
  return png;
}

async function sideBySide(file: string, route: (typeof asked)[number], first: Step[]) {
  const pictures = await Promise.all(wanted.map((variant) => picture(file, route, variant, first)));
  const page = await browser.newPage({ deviceScaleFactor: 1.5 });
  const images = pictures.map((png) => `<img width="${width}" src="data:image/png;base64,${png.toString('base64')}">`);
  await page.setContent(
    `<div style="display:flex;gap:12px;width:max-content;background:gray">${images.join('')}</div>`,
  );
  await page.locator('div').screenshot({ path: `looks/${file}.png` });
  await page.close();
  console.log(`looks/${file}.png`);
}

for (const route of asked) {
  await sideBySide(route.name, route, steps);
  const lists = values.sheets ? allRoutes.find(({ name }) => name === route.name)?.presses : undefined;
  for (const [index, list] of (lists ?? []).entries())
    await sideBySide(
      `${route.name}-${index + 1}`,
      route,
      list.map((value) => ({ name: 'press', value })),
    );
}

await browser.close();
process.exit();
