import { refuse } from '../core/request';
import type { Person } from '../core/world';

/** Everybody has one balance, `coins` on the person: the profile shows it, gifts are paid from it. */
export const coinsOf = (person: Person): number => person.coins ?? 0;

/** Takes all of it or nothing, and gives back what is left. */
export function spendCoins(person: Person, amount: number) {
  if (coinsOf(person) < amount) refuse(402, "You don't have enough coins", { error: "You don't have enough coins" });
  person.coins = coinsOf(person) - amount;
  return coinsOf(person);
}
