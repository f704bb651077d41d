import { CommonActions, StackActions, StackRouter } from '@react-navigation/routers';
import { expect, test } from 'vitest';
import { stackRules } from './stackRules';

const routeNames = ['Home', 'Groups', 'New', 'Post', 'Goods', 'Pay', 'Wizard', 'Manager', 'Chat', 'Call'];
const options = {
  routeNames,
  routeParamList: {},
  routeGetIdList: { Post: ({ params }: { params?: Record<string, any> }) => params?.id },
};
const router = StackRouter({});
const rules = stackRules(router);

/** A stack from "Home > Post 1 > Call": the names of its screens, with their ids. */
const stackOf = (text: string) =>
  router.getRehydratedState(
    {
      routes: text.split(' > ').map((screen) => {
        const [name, id] = screen.split(' ');
        return { name, key: screen, params: id ? { id } : undefined };
      }),
    },
    options,
  );

const textOf = ({ routes }: { routes: { name: string; params?: any }[] }) =>
  routes.map(({ name, params }) => [name, params?.id].filter(Boolean).join(' ')).join(' > ');

const { navigate, goBack } = CommonActions;
const { popTo, push, replace } = StackActions;

test.each<[string, string, Parameters<typeof router.getStateForAction>[1], string, string]>([
  ['a post that was deleted, under a call', 'Post 1', goBack(), 'Home > Post 1 > Call', 'Home > Call'],
  ['a post that was left before', 'Post 1', goBack(), 'Home > Chat', 'Home > Chat'],
  ['a new group', 'New', popTo('Groups'), 'Home > Groups > New > Call', 'Home > Groups > Call'],
  ['a new group that takes its form’s place', 'New', replace('Groups'), 'Home > New > Call', 'Home > Groups > Call'],
  ['an ad that was saved', 'Goods', navigate('Pay'), 'Home > Goods > Call', 'Home > Goods > Pay > Call'],
  ['a campaign', 'Wizard', popTo('Manager'), 'Home > Wizard > Chat', 'Home > Manager > Chat'],
  ['Back, pressed twice', 'Post 1', goBack(), 'Home > Groups', 'Home > Groups'],
  ['a row, pressed twice', 'Home', navigate('Chat'), 'Home > Chat', 'Home > Chat'],
  ['a tab, pressed twice', 'Home', push('Chat'), 'Home > Chat', 'Home > Chat'],
  ['a post, pressed twice', 'Home', navigate('Post', { id: '1' }), 'Home > Post 1', 'Home > Post 1'],
  ['a post after another', 'Home', navigate('Post', { id: '2' }), 'Home > Post 1', 'Home > Post 2 > Post 1'],
  ['the screen in front', 'Chat', goBack(), 'Home > Chat', 'Home'],
])('%s', (_, source, action, before, after) => {
  const state = stackOf(before);
  expect(textOf(rules.getStateForAction!(state, { ...action, source }, options) as typeof state)).toBe(after);
});
