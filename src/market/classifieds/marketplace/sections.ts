import { comingSoonAlert, isModuleEnabled, MARKETPLACE_MODULE_KEYS, openPlendiFood } from '#/core/modules';
import type { RouteName } from '#/core/navigation/route';
import { goTab, type TabNavigation } from '#/shell/goTab';

export const chips = ['All', 'Property', 'Motors', 'Classified', 'Job', 'Shopping', 'Food'];

type Homes = Record<string, RouteName | undefined>;

const chipHomes: Homes = {
  Property: 'PropertyDashboard',
  Motors: 'Motors',
  Classified: 'FilterClassified',
  Job: 'JobDashboard',
  Shopping: 'ShoppingDashboard',
};

const groupHomes: Homes = {
  Property: 'PropertyDashboard',
  Motors: 'Motors',
  classified: 'FilterClassified',
  'Furniture and Garden': 'FilterFurniture',
};

export const isOpen = (section: string) => isModuleEnabled(MARKETPLACE_MODULE_KEYS[section] ?? '');

export const sayComingSoon = (section: string) => comingSoonAlert(section || 'That section');

function enter(navigation: TabNavigation, section: string, home?: RouteName) {
  if (home && isOpen(section)) goTab(navigation, home);
  else sayComingSoon(section);
}

export function openChip(navigation: TabNavigation, chip: string) {
  if (chip === 'Food' && isOpen(chip)) void openPlendiFood();
  else if (chip !== 'All') enter(navigation, chip, chipHomes[chip]);
}

export const openGroup = (navigation: TabNavigation, name: string) => enter(navigation, name, groupHomes[name]);
