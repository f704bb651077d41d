import type { Row } from '../bench';
import { BIG_MENU, dishes, restaurants } from '../../localserver/food/restaurants';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { withPlainApp } from './plainApp';
import { countRedraws, newPhone } from './slowPhone';

const restaurant_id = restaurants.find(({ restaurant_name }) => restaurant_name === BIG_MENU)!._id;
const [BURGER, PIZZA] = ['Classic Cheeseburger, Small', 'Pepperoni Pizza, Small'];

/** Like the menu, it opens as a new screen, asks for the dishes, and shows those of one tab. */
const plainMenu = `
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image } from 'react-native';
function Menu() {
  const [dishes, setDishes] = useState([]);
  const [tab, setTab] = useState('Burgers');
  useEffect(() => {
    fetch('/api/food/get-items-by-resturants?restaurant_id=${restaurant_id}', { headers: { authorization: 'Bearer ' + localStorage.token } })
      .then((answer) => answer.json()).then((menu) => setDishes(menu.data));
  }, []);
  const row = ({ item }) => (
    <View style={{ flexDirection: 'row', padding: 14 }}>
      <View style={{ flex: 1 }}><Text>{item.item_name}</Text><Text>{item.description}</Text><Text>{item.final_price}</Text></View>
      <Image source={{ uri: item.item_image }} style={{ width: 104, height: 104 }} />
    </View>
  );
  return (
    <>
      <Text onPress={() => setTab('Pizza')}>Pizza</Text>
      <FlatList initialNumToRender={7} data={dishes.filter((dish) => dish.category_id.category_name === tab)} keyExtractor={(dish) => dish._id} renderItem={row} />
    </>
  );
}
function Screen({ route }) {
  const navigation = useNavigation();
  if (route.params) return <Menu />;
  globalThis.plendiOpen = () => navigation.push('Screen', { open: true });
  return <Text>MyReviews</Text>;
}
`;

/** Runs in the page: opens the menu, or presses a tab, and gives the time until a dish is painted. */
async function timeTo({ dish, tab, params }: { dish: string; tab?: HTMLElement | SVGElement; params?: object }) {
  const started = performance.now();
  if (tab) (tab as HTMLElement).click();
  else globalThis.plendiOpen!('RestaurantScreen', params);
  do {
    if (performance.now() - started > 60_000) throw new Error(`"${dish}" doesn’t show`);
    await new Promise(requestAnimationFrame);
  } while (!document.body.textContent.includes(dish));
  await new Promise((painted) => setTimeout(painted));
  return performance.now() - started;
}

async function browse(web: string, adding = false) {
  const server = await startServer({ web });
  const browser = await launchBrowser();

  async function visit(counting: boolean) {
    const { page, slowDown } = await newPhone(browser, server, { name: 'MyReviews' });
    const counted = counting ? await countRedraws(page, ({ dish }) => dish?._id) : undefined;
    await page.goto(server.url);
    await page.getByText('MyReviews').waitFor();
    // A phone has the screen's code already: another menu is opened first, and left.
    await page.evaluate(timeTo, { dish: 'Cheeseburger', params: { restaurant_id: restaurants[1]._id } });
    await page.getByLabel(/back/i).last().click();
    await page.getByText('Cheeseburger').first().waitFor({ state: 'detached' });
    await slowDown();
    const opening = await page.evaluate(timeTo, { dish: BURGER, params: { restaurant_id } });
    await page.waitForTimeout(1500);
    const tab = await page.getByText('Pizza', { exact: true }).elementHandle();
    return { page, counted, opening, tab: await page.evaluate(timeTo, { dish: PIZZA, tab: tab! }) };
  }

  const visits: Awaited<ReturnType<typeof visit>>[] = [];
  for (let round = 0; round < 5; round += 1) {
    visits.push(await visit(false));
    // A slowed page keeps a core busy for as long as it is open.
    await visits[round].page.close();
  }
  let redraws = 0;
  if (adding) {
    const { page, counted } = await visit(true);
    await page.getByLabel('Add').first().click();
    await page.getByText('item added to cart').waitFor();
    redraws = await counted!();
  }
  const count = dishes(server.world).filter((dish) => dish.restaurant_id._id === restaurant_id).length;
  await browser.close();
  await server.close();
  const best = (step: 'opening' | 'tab') => Math.min(...visits.map((one) => one[step]));
  return { opening: best('opening'), tab: best('tab'), redraws, count };
}

export async function measureFood(): Promise<Row[]> {
  const plain = await withPlainApp(plainMenu, browse);
  const menu = await browse(buildWeb(), true);
  const row = (what: string, step: 'opening' | 'tab') => ({
    what,
    value: `${Math.round(menu[step])} ms`,
    times: menu[step] / plain[step],
    aim: 'at most 1.5',
  });
  return [
    row(`a menu of ${menu.count} dishes, opened on a slow phone`, 'opening'),
    row('another tab of it', 'tab'),
    { what: 'dishes drawn anew by a "+"', value: `${menu.redraws}`, aim: 'none' },
  ];
}
