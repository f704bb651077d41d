import { HOUR, MINUTE } from '../core/time';
import { newId, roomState, type World } from '../core/world';
import { type Ad, adTitled } from './ads';

export interface AdMessage {
  _id: string;
  senderId: string;
  message: string;
  createdAt: string;
}

/** What one buyer and the owner wrote about an ad, the oldest message first. */
export interface AdChat {
  _id: string;
  ad: Ad;
  buyerId: string;
  messages: AdMessage[];
}

/** The buyer begins, and the two take turns. */
function seeded(world: World, title: string, buyer: number, hoursAgo: number, texts: string[]): AdChat {
  const ad = adTitled(world, title);
  const buyerId = world.people[buyer]._id;
  const messages = texts.map((message, index) => ({
    _id: newId(),
    senderId: index % 2 ? ad.userid : buyerId,
    message,
    createdAt: new Date(Date.now() - hoursAgo * HOUR - (texts.length - index) * 4 * MINUTE).toISOString(),
  }));
  return { _id: newId(), ad, buyerId, messages };
}

const haggling = Array.from({ length: 40 }, (_, turn) =>
  turn % 2 ? `The owner would take ${145_000 - turn * 100}.` : `I could offer ${137_000 + turn * 100}.`,
);

export const adChats = roomState((world) => [
  seeded(world, 'over the marina', 0, 1, [
    'Hello! Is the flat still available?',
    'Hello Layla, yes, from the first of next month.',
    ...haggling,
    'Then we have a deal. When can I see it again?',
    'Saturday at 11? I will wait in the lobby.',
    'Perfect, see you there.',
  ]),
  seeded(world, 'Bright corner flat', 3, 3, [
    'Hi, does it come with a parking space?',
    'Yes, two, both covered.',
    'Great. Could we view it tomorrow after work?',
  ]),
  seeded(world, 'Guest room for a quiet', 25, 28, ['السلام عليكم، هل الغرفة ما زالت متاحة؟']),
  seeded(world, 'Villa with courtyard', 0, 120, ['Is the price negotiable?', 'A little, for a serious buyer.']),
]);
