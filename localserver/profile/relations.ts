import { refuse, type SignedCall } from '../core/request';
import { type Person, roomState, type World } from '../core/world';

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
export const relations = roomState((world) => {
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

/** Whether followers have to ask first. By what is in force: a private account that changes one area stays closed. */
export function approvesFollowers(world: World, person: Person) {
  const { posts, stories, reels } = effective(world, person);
  return posts !== 'everyone' || stories === 'followers' || reels === 'followers';
}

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

/** The same as far as that person lets the viewer see it. */
export const seenBy = (world: World, viewer: Person, person: Person) => ({
  ...summaryOf(person),
  image: allows(world, person, viewer, 'profilePhoto') ? person.image : '',
  bio: allows(world, person, viewer, 'bio') ? person.bio : '',
});

/** A row of a list of people, with how the viewer stands to them. */
export function rowOf(world: World, viewer: Person, person: Person) {
  const state = followState(world, viewer._id, person._id);
  return {
    ...seenBy(world, viewer, person),
    isFollowing: state === 'following',
    requested: state === 'requested',
    isSelf: person === viewer,
  };
}

/** Of these ids, the people whom the viewer can find. */
export const findable = (world: World, viewer: Person, ids: string[]) =>
  ids
    .flatMap((id) => world.person(id) ?? [])
    .filter((person) => !person.hidden && !blocked(world, viewer._id, person._id));

/** The person that a call is about: somebody else, who exists and can be found. */
export function targetOf({ world, me, input: { targetId } }: SignedCall & { input: { targetId: string } }) {
  if (targetId === me._id) refuse(400, 'That is you');
  const target = world.person(targetId);
  if (!target || target.hidden || relations(world).blocks.has(target._id, me._id))
    return refuse(404, 'This account does not exist');
  return target;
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
