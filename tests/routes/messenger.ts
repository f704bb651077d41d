import { chatParamsForPerson } from '#/messenger/chatParams';
import { ring } from '../../localserver/messenger/calls';
import type { World } from '../../localserver/core/world';
import type { Visits } from './visit';

const omar = (world: World) => world.people[1];

export const visits: Visits = {
  ChatScreen: { presses: [['New message']] },
  ChatDetails: {
    params: (world) => chatParamsForPerson(world.people[0]._id, world.findByLogin('hessa@plendi.example')!),
    presses: [
      ['Add attachment', 'Contact'],
      ['Emoji'],
      ['hold:Saturday is perfect 🎉', 'Forward', 'Choose who to forward to'],
    ],
  },
  ChatDetailsTest: { params: ({ people }) => ({ partner: people[1]._id }) },
  HomeMessenger: { presses: [['Add Contact']] },
  AddNewgroupscreen: { presses: [['Tap to add', 'Tap to add', 'Next']] },
  Privacy: { presses: [['Last seen and online']] },
  ViewChatProfile: { params: (world) => ({ partnerid: omar(world)._id }) },
  ChatSettings: { params: (world) => ({ partner: omar(world)._id }) },
  CallScreen: {
    params(world) {
      const { _id, name, image } = omar(world);
      const call = ring(world, omar(world), world.people[0], 'video');
      return { callId: call._id, kind: call.kind, peer: { _id, name, image }, incoming: true };
    },
  },
};
