import { settings } from '../android/bridge';
import { each, nativeModule } from '../android/modules';

const isRefused = (name) => settings.refused.some((refused) => name.endsWith(refused));
const statusOf = (name) => (isRefused(name) ? 'denied' : 'granted');
const statusesOf = (names) => Object.fromEntries(names.map((name) => [name, statusOf(name)]));

nativeModule('RNPermissions', {
  ...each('check request', () => async (name) => statusOf(name)),
  ...each('checkMultiple requestMultiple', () => async (names) => statusesOf(names)),
  shouldShowRequestRationale: async (name) => isRefused(name),
});
