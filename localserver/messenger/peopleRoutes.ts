import { id, list, requiredText, text, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { relations } from '../profile/relations';
import { conversationList, createGroup, groupsOf, groupView } from './conversations';
import { chatPreview, permits, settingsOf } from './settings';

/** As people write numbers here: "050…", "00971 50…", "+971-50…". */
const international = (number: string) => `+${number.replace(/\D/g, '').replace(/^00/, '').replace(/^0/, '971')}`;

export const routes: Routes = asMyself({
  'POST /apis/auth/check-mobile': withInput({ mobileno: text() }, ({ world, me, input: { mobileno } }) => {
    if (!mobileno) return { message: 'mobileno is required' };
    const person = world.people.find((one) => one.mobileno === international(mobileno) && !one.hidden);
    return person && !relations(world).blocks.has(person._id, me._id)
      ? { message: 'mobileno already in use', userinfo: chatPreview(world, person, me._id) }
      : { message: 'mobileno is available' };
  }),

  /** `followers` are the people whom the user follows. */
  'GET /apis/reel/myFollowering': ({ world, me, query }) => {
    const followed = world.people.filter((one) => !one.hidden && relations(world).follows.has(me._id, one._id));
    const { rows, totalPages } = pageOf(followed, query, 10);
    return { followers: rows.map((person) => chatPreview(world, person, me._id)), totalPages };
  },

  /** The newest first. */
  'GET /apis/voice/getmessengergroup': ({ world, me, query }) => {
    const { rows, totalPages, total } = pageOf(groupsOf(world, me._id).toReversed(), query, 10);
    const groups = rows.map(groupView).map(({ memberCount, ...group }) => ({
      ...group,
      membersCount: memberCount,
      userinfo: { userimage: group.groupimage },
    }));
    return { groups, totalPages, totalGroups: total };
  },

  'POST /apis/messaging/groups': withInput(
    { groupName: requiredText('Give the group a name.', 100), members: list(id, 255) },
    ({ world, me, input: { groupName, members } }) => {
      if (!members.some((member) => member !== me._id)) refuse(400, 'Choose at least one member.');
      for (const member of members) {
        const person = world.person(member);
        if (!person || person.hidden) return refuse(404, 'This account does not exist');
        if (!permits(world, member, me._id, 'groupsAdd')) refuse(403, `You can't add ${person.name} to groups.`);
      }
      const timer = settingsOf(world, me._id).privacy.defaultDisappearingSeconds;
      const chat = createGroup(world, { groupName, groupimage: '', createdBy: me._id }, members, timer);
      for (const member of chat.members)
        world.tell(member, 'conversations', conversationList(world, world.person(member)!));
      return { group: groupView(chat), conversationId: chat._id };
    },
  ),
});
