import { chatParamsForPerson } from '#/messenger/chatParams';
import type { Visits } from './visit';

export const visits: Visits = {
  ChatDetails: {
    params: (world) => chatParamsForPerson(world.people[0]._id, world.findByLogin('hessa@plendi.example')!),
    presses: [
      ['Add attachment', 'Contact'],
      ['Emoji'],
      ['hold:Saturday is perfect 🎉', 'Forward', 'Choose who to forward to'],
    ],
  },
  ChatDetailsTest: { params: ({ people }) => ({ partner: people[1]._id }) },
};
