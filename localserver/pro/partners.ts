/*
 * Keeps a partner record for each person in a world, and works out what they can be paid. The
 * records live in a map by user id, filled with a few seeded partners when the world's state is
 * made; anybody else gets an empty record when first asked for. Callers receive the stored object
 * and change it directly. Payouts are the only trace of money going out, so their status decides
 * the amounts.
 */
import { DAY } from '../core/time';
import { newId, roomState, type World } from '../core/world';

export const RULES = { termsVersion: '2026-09', settlementDays: 30, minimumPayoutMinor: 10_000 };

export interface Payout {
  _id: string;
  amountMinor: number;
  status: 'REQUESTED' | 'PAID' | 'REJECTED' | 'CANCELLED';
  createdAt: string;
  note?: string;
  requestKey: string;
}

export interface Partner {
  status: 'NOT_APPLIED' | 'PENDING' | 'APPROVED' | 'REJECTED' | 'SUSPENDED';
  reviewNote?: string;
  /**
   * Everything earned so far, with pendingMinor still in it; payouts never lower it.
   */
  earnedMinor: number;
  pendingMinor: number;
  uncollectedMinor: number;
  adsEnabled: boolean;
  destination?: { accountName: string; iban: string };
  /** The newest first. */
  payouts: Payout[];
}

/**
 * Builds a new payouts array on each call, so that two partners never share one.
 */
const newcomer = (more?: Partial<Partner>): Partner => ({
  status: 'NOT_APPLIED',
  earnedMinor: 0,
  pendingMinor: 0,
  uncollectedMinor: 0,
  adsEnabled: false,
  payouts: [],
  ...more,
});

/**
 * For seeding: days is how long ago it was requested, and the key is a fresh one that no request
 * will repeat.
 */
const payout = (amountMinor: number, status: Payout['status'], days: number, note?: string): Payout => ({
  _id: newId(),
  amountMinor,
  status,
  note,
  createdAt: new Date(Date.now() - days * DAY).toISOString(),
  requestKey: newId(),
});

const partners = roomState((world) => {
  const seeds: Record<string, Partial<Partner>> = {
    luca: {
      status: 'APPROVED',
      earnedMinor: 284_650,
      pendingMinor: 61_275,
      uncollectedMinor: 8400,
      adsEnabled: true,
      destination: { accountName: 'Luca Moretti', iban: 'AE070331234567890123456' },
      payouts: [
        payout(25_000, 'REQUESTED', 2),
        payout(70_000, 'PAID', 27, 'Transfer 48213'),
        payout(45_000, 'PAID', 55, 'Transfer 41907'),
        payout(45_000, 'REJECTED', 61, 'The holder’s name did not match'),
      ],
    },
    hessa: { status: 'PENDING' },
    amina: { status: 'REJECTED', reviewNote: 'Two of your videos use music that isn’t yours.' },
    kwame: {
      status: 'SUSPENDED',
      reviewNote: 'We are looking into unusual views on your latest reel.',
      earnedMinor: 31_900,
      pendingMinor: 4200,
      payouts: [payout(20_000, 'PAID', 40)],
    },
  };
  // The seeds are named by login, but the map needs the person's id. A name here without a
  // matching login would fail as soon as the state is made.
  return new Map(
    Object.entries(seeds).map(([name, seed]) => [world.findByLogin(`${name}@plendi.example`)!._id, newcomer(seed)]),
  );
});

export function partnerOf(world: World, userId: string) {
  // Even a mere look creates the record, so that a later change through the returned object is
  // kept.
  if (!partners(world).has(userId)) partners(world).set(userId, newcomer());
  return partners(world).get(userId)!;
}

/** Worked out from the payouts, so that the four amounts always add up to what was earned. */
export function amountsOf({ earnedMinor, pendingMinor, payouts }: Partner) {
  const sum = (status: Payout['status']) =>
    payouts.reduce((all, one) => all + (one.status === status ? one.amountMinor : 0), 0);
  const [heldMinor, paidMinor] = [sum('REQUESTED'), sum('PAID')];
  // For Luca: 284,650 earned, less 61,275 pending, 25,000 held and 115,000 paid, leaves 83,375.
  // Rejected and cancelled payouts are not subtracted, which gives their money back without a
  // booking.
  return { availableMinor: earnedMinor - pendingMinor - heldMinor - paidMinor, heldMinor, paidMinor };
}
