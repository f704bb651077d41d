import { minutes } from '../core/time';
import { newId, type World } from '../core/world';
import type { Message } from './model';

export function seedMessages({ people }: World): Message[] {
  const [owner, ...others] = people;
  const talks = [
    [
      'Are we still on for Friday at the canal?',
      'Yes! Seven sharp, before it gets hot.',
      'Perfect, I’ll bring the coffee.',
    ],
    ['Did you get the tickets for the book fair?', 'Two of them. You owe me a karak.'],
    ['Happy birthday!! Many happy returns', 'Thank you so much, see you tonight?'],
  ];
  return talks.flatMap((talk, talkIndex) =>
    others[talkIndex]
      ? talk.map((text, index) => {
          const [from, to] = index % 2 ? [owner, others[talkIndex]] : [others[talkIndex], owner];
          const createdAt = new Date(Date.now() - minutes(60 * 26 * (talkIndex + 1) - index * 4)).toISOString();
          return {
            _id: newId(),
            msgByUserId: from._id,
            receiver: to._id,
            text,
            createdAt,
            delivered: true,
            seen: true,
          };
        })
      : [],
  );
}
