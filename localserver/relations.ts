import { pageOf, refuse, type Routes, type SignedCall } from './call';
import { notify } from './notifications';
import { partOf, type Person, type World } from './world';

export const areas = [
  'posts',
  'stories',
  'reels',
  'followersList',
  'profilePhoto',
  'bio',
  'onlineStatus',
  'messages',
  'comments',
  'tagging',
  'mentions',
] as const;
export const audiences = ['everyone', 'followers', 'closeFriends', 'nobody'] as const;
export type Area = (typeof areas)[number];
export type Audience = (typeof audiences)[number];
type Choices = Record<Area, Audience>;

const preset = (audience: Audience, open: readonly Area[] = []) =>
  Object.fromEntries(areas.map((area) => [area, open.includes(area) ? 'everyone' : audience])) as Choices;
const presets: Record<string, Choices> = {
  public: preset('everyone'),
  private: preset('followers', ['profilePhoto', 'bio']),
};

/** Pairs of people: who follows, blocks or trusts whom. */
class Pairs {
  private readonly of = new Map<string, Set<string>>();
  from = (id: string) => [...(this.of.get(id) ?? [])];
  to = (id: string) => [...this.of].filter(([, others]) => others.has(id)).map(([from]) => from);
  has = (from: string, to: string) => !!this.of.get(from)?.has(to);
  add(from: string, to: string) {
    this.of.set(from, (this.of.get(from) ?? new Set()).add(to));
  }

  remove(from: string, to: string) {
    return !!this.of.get(from)?.delete(to);
  }
}

/** How people stand to each other. */
export const relations = partOf((world) => {
  const state = {
    follows: new Pairs(),
    requests: new Pairs(),
    blocks: new Pairs(),
    closeFriends: new Pairs(),
    choices: new Map<string, Choices>(),
  };
  // Everybody follows about every third person; the first one knows a few more, and has a few waiting at the door.
  for (const [from, person] of world.people.entries()) {
    for (const [to, other] of world.people.entries()) {
      if (from !== to && other.privacy !== 'private' && (from * 7 + to * 5) % 3 === 0)
        state.follows.add(person._id, other._id);
    }
  }
  const named = (names: string) =>
    names.split(' ').flatMap((name) => world.people.find((person) => person.handle.split('.')[0] === name)?._id ?? []);
  const [first] = world.people.map((person) => person._id);
  for (const id of named('omar noura hessa kwame karak dana maria rashid luca amina saeed fatima nimal'))
    state.follows.add(first, id);
  for (const id of named('james selam zainab')) state.requests.add(id, first);
  for (const id of named('rania')) state.requests.add(first, id);
  for (const id of named('noura dana')) state.closeFriends.add(first, id);
  return state;
});

/** Who may see or do what with a person, whatever the mode of the account. */
export const effective = (world: World, person: Person) =>
  (person.privacy === 'custom' && relations(world).choices.get(person._id)) ||
  presets[person.privacy] ||
  presets.public;

export const blocked = (world: World, one: string, other: string) =>
  relations(world).blocks.has(one, other) || relations(world).blocks.has(other, one);

export function inAudience(world: World, owner: string, viewer: string, audience: Audience) {
  const { follows, closeFriends } = relations(world);
  return (
    owner === viewer ||
    audience === 'everyone' ||
    (audience === 'followers' && follows.has(viewer, owner)) ||
    (audience === 'closeFriends' && closeFriends.has(owner, viewer))
  );
}

export function allows(world: World, owner: Person, viewer: Person, area: Area) {
  return (
    !owner.hidden &&
    !blocked(world, owner._id, viewer._id) &&
    inAudience(world, owner._id, viewer._id, effective(world, owner)[area])
  );
}

export function followState(world: World, viewer: string, owner: string) {
  const { follows, requests } = relations(world);
  return follows.has(viewer, owner) ? 'following' : requests.has(viewer, owner) ? 'requested' : 'none';
}

export const handleOf = (person: Person): string =>
  person.handle ?? person.name.toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '.');

export const summaryOf = ({ _id, name, image, verifiedBadge, bio }: Person) => ({
  _id,
  name,
  image,
  verifiedBadge,
  bio,
});

/** The person that a call is about: somebody else, who exists and can be found. */
export function targetOf({ world, me, body, query }: SignedCall, field = 'targetId') {
  const id = body[field] ?? query[field];
  if (id === me._id) refuse(400, 'That is you');
  const target = world.person(id);
  if (!target || target.hidden || relations(world).blocks.has(target._id, me._id))
    return refuse(404, 'This account does not exist');
  return target;
}

/** Ids of the caller that the app sends along have to be the caller's. */
export const asMyself = (routes: Routes, ...fields: string[]): Routes =>
  Object.fromEntries(
    Object.entries(routes).map(([address, handler]) => [
      address,
      (call) => {
        for (const field of ['userId', ...fields]) {
          const sent = call.body[field] ?? call.query[field];
          if (sent && sent !== call.me._id) refuse(403, 'You can only do this for your own account');
        }
        return handler(call);
      },
    ]),
  );

function follow(call: SignedCall) {
  const { world, me } = call;
  const target = targetOf(call);
  const { follows, requests, blocks } = relations(world);
  if (blocks.has(me._id, target._id)) refuse(403, 'Unblock this account first');
  if (target.privacy === 'private' && !follows.has(me._id, target._id)) requests.add(me._id, target._id);
  else if (!follows.has(me._id, target._id)) {
    follows.add(me._id, target._id);
    notify(world, target._id, { type: 'follow', actorId: me._id });
  }
  return {
    success: true,
    status: followState(world, me._id, target._id),
    message: follows.has(me._id, target._id) ? `You follow ${target.name}` : 'Follow request sent',
  };
}

function unfollow(call: SignedCall) {
  const { follows, requests } = relations(call.world);
  const { _id } = targetOf(call);
  follows.remove(call.me._id, _id);
  requests.remove(call.me._id, _id);
  return { success: true, status: 'none' };
}

export function block(world: World, from: string, to: string) {
  const { blocks, follows, requests, closeFriends } = relations(world);
  blocks.add(from, to);
  for (const pairs of [follows, requests, closeFriends])
    for (const [one, other] of [
      [from, to],
      [to, from],
    ])
      pairs.remove(one, other);
}

const listOf = (world: World, ids: string[]) => {
  const rows = ids
    .flatMap((id) => world.person(id) ?? [])
    .filter((person) => !person.hidden)
    .map(summaryOf);
  return { success: true, total: rows.length, rows };
};

const settingsOf = (world: World, me: Person) => ({
  success: true,
  privacy: me.privacy ?? 'public',
  effective: effective(world, me),
  options: { areas, audiences },
  pendingFollowRequests: relations(world).requests.to(me._id).length,
  closeFriendsCount: relations(world).closeFriends.from(me._id).length,
});

export const routes = asMyself({
  'POST /apis/profile/follow': follow,
  'POST /apis/profile/unfollow': unfollow,
  'POST /apis/privacy/follow': follow,
  'POST /apis/privacy/follow/cancel': unfollow,

  'GET /apis/privacy/settings': ({ world, me }) => settingsOf(world, me),

  'POST /apis/privacy/settings': ({ world, me, body: { privacy, settings } }) => {
    if (privacy !== undefined && !['public', 'private', 'custom'].includes(privacy))
      refuse(400, 'There is no such privacy mode');
    const wrong = Object.entries(settings ?? {}).some(
      ([area, audience]) => !areas.includes(area as Area) || !audiences.includes(audience as Audience),
    );
    if (wrong) refuse(400, 'There is no such privacy choice');
    const { choices } = relations(world);
    // One changed area makes the account "custom"; the rest stays as it was in force.
    if (settings)
      choices.set(me._id, { ...((privacy === 'custom' && choices.get(me._id)) || effective(world, me)), ...settings });
    me.privacy = settings ? 'custom' : (privacy ?? me.privacy);
    return settingsOf(world, me);
  },

  'GET /apis/privacy/visibility': (call) => {
    const target = targetOf(call);
    return {
      success: true,
      visibility: Object.fromEntries(areas.map((area) => [area, allows(call.world, target, call.me, area)])),
    };
  },

  'GET /apis/privacy/profile': (call) => {
    const target = targetOf(call);
    const sees = (area: Area) => allows(call.world, target, call.me, area);
    return {
      success: true,
      profile: {
        ...summaryOf(target),
        image: sees('profilePhoto') ? target.image : '',
        bio: sees('bio') ? target.bio : '',
      },
    };
  },

  'GET /apis/privacy/follow-requests': ({ world, me }) => listOf(world, relations(world).requests.to(me._id)),
  'GET /apis/privacy/follow-requests/sent': ({ world, me }) => listOf(world, relations(world).requests.from(me._id)),

  'POST /apis/privacy/follow-requests/respond': ({ world, me, body: { requesterId, action } }) => {
    if (!['accept', 'reject'].includes(action)) refuse(400, 'Accept the request or reject it');
    if (!relations(world).requests.remove(requesterId, me._id)) refuse(404, 'This request is no longer there');
    if (action === 'accept') relations(world).follows.add(requesterId, me._id);
    return { success: true };
  },

  'GET /apis/privacy/close-friends': ({ world, me }) => listOf(world, relations(world).closeFriends.from(me._id)),

  'POST /apis/privacy/close-friends': (call) => {
    const { closeFriends } = relations(call.world);
    const { _id } = targetOf(call);
    if (!['add', 'remove'].includes(call.body.action)) refuse(400, 'Add this person or remove them');
    closeFriends[call.body.action as 'add' | 'remove'](call.me._id, _id);
    return { success: true, total: closeFriends.from(call.me._id).length };
  },

  'GET /apis/auth/notInfriends': ({ world, me, query }) => {
    const users = suggestions(world, me).filter((person) =>
      person.name.toLowerCase().includes((query.search ?? '').trim().toLowerCase()),
    );
    const { rows, ...page } = pageOf(users, query, 10);
    return { ...page, users: rows.map(summaryOf) };
  },
});

/** People that somebody doesn't follow yet: those with the most friends in common first. */
export function suggestions(world: World, me: Person) {
  const { follows } = relations(world);
  const shared = (person: Person) => follows.to(person._id).filter((id) => follows.has(me._id, id)).length;
  return world.people
    .filter(
      (person) =>
        person !== me &&
        !person.hidden &&
        person.name &&
        !blocked(world, me._id, person._id) &&
        followState(world, me._id, person._id) === 'none',
    )
    .map((person) => ({ person, shared: shared(person) }))
    .sort((a, b) => b.shared - a.shared)
    .map(({ person }) => person);
}
