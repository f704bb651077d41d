/*
 * Starts the market with a fresh, empty list of ads.
 */
import type { World } from '../core/world';
import type { Ad } from './ads';

export const seedAds = (_world: World): Ad[] => [];
