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

/** Longer than one page of a chat. */
const haggling = [
  'Lovely. Is it really chiller free?',
  'Yes, cooling is in the rent. You pay for power and water.',
  'How much is that in a month?',
  'About 350 in winter, 600 in August.',
  'Which floor is it on?',
  'The 23rd. You see the boats from the sofa.',
  'Do you hear the road at night?',
  'With the windows closed, nothing. They are double glazed.',
  'Is there a parking space?',
  'One, on level P2, next to the lifts.',
  'I have a cat. Would that be a problem?',
  'Not for me, and not for the building.',
  'And the nearest tram stop?',
  'Four minutes on foot, most of it in the shade.',
  'Good. How many cheques do you accept?',
  'Two. Four if it has to be.',
  'Would you take 135,000 in one?',
  'That is a little low. Last year it was let for 142,000.',
  '138,000, and I stay for two years?',
  'Two years sounds good. 141,000?',
  'Would you have the walls painted before I move in?',
  'Of course, and the air conditioning gets its yearly service.',
  'Does the sofa stay?',
  'If you like it. Otherwise I take it with me.',
  'It can stay! And the washing machine?',
  'That too. It is a year old.',
  'Is there a gym?',
  'On the third floor, open day and night. The pool is next to it.',
  'Who looks after repairs?',
  'I do. Write to me here, and somebody comes the next day.',
  '140,000 in one cheque, for two years?',
  'Agreed, 140,000.',
];

export const adChats = roomState((world) => [
  seeded(world, 'over the marina', 0, 1, [
    'Hello! Is the flat still available?',
    'Hello Layla, yes, from the first of next month.',
    ...haggling,
    'Then we have a deal. When can I see it?',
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
