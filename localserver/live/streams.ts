import { seedId } from '../core/people';
import type { Clip } from '../core/pictures';
import { refuse, type SignedCall } from '../core/request';
import { MINUTE } from '../core/time';
import { type Connection, type Person, roomState, type World } from '../core/world';
import { allows } from '../profile/relations';

export interface Stream {
  _id: string;
  hostId: string;
  title: string;
  thumbnail: string;
  channelName: string;
  status: 'live' | 'ended';
  startedAt: number;
  endedAt?: number;
  /** Viewers from outside this small world. */
  otherViewers: number;
  peakViewers: number;
  giftCoins: number;
  banned: Set<string>;
  invited: Set<string>;
  /** Who waits for a seat, and who has been given one. */
  asking: Set<string>;
  seats: Set<string>;
  /** Who is in the room, by the `send` of each connection. */
  members: Map<Connection['send'], string>;
  /** The followers have been told. */
  announced?: boolean;
  /** Runs while the host is not in the room. */
  hostAway?: NodeJS.Timeout;
  /** There is a replay to come, or to decide on. */
  recorded?: boolean;
  /** Of a seeded broadcast: what stands in for the host's camera and the co-hosts', and what was said last. */
  clips: Clip[];
  said: [person: number, text: string][];
}

export const blankStream = (_id: string, hostId: string): Stream => ({
  _id,
  hostId,
  title: '',
  thumbnail: '',
  channelName: `room_${_id}`,
  status: 'live',
  startedAt: Date.now(),
  otherViewers: 0,
  peakViewers: 0,
  giftCoins: 0,
  banned: new Set(),
  invited: new Set(),
  asking: new Set(),
  seats: new Set(),
  members: new Map(),
  clips: [],
  said: [],
});

const seeds: [host: number, Partial<Stream>][] = [
  [
    4,
    {
      title: 'Sunrise from four thousand feet',
      otherViewers: 214,
      clips: ['balloon-ride'],
      said: [
        [2, 'Good morning from Abu Dhabi ☀️'],
        [7, 'How cold is it up there?'],
        [15, 'ما شاء الله، منظر يرد الروح'],
        [12, 'Adding this to my list right now 😍'],
      ],
    },
  ],
  [
    6,
    {
      title: 'Songs for a slow evening',
      otherViewers: 1380,
      clips: ['campfire', 'karak-steam', 'ginger-cat'],
      said: [
        [9, 'One more, please! 🙌'],
        [11, 'الصوت واضح وجميل'],
        [8, 'The cat is the real star'],
      ],
    },
  ],
  [10, { title: 'Luqaimat, step by step', thumbnail: 'uploads/posts/luqaimat.jpg', status: 'ended' }],
  [
    25,
    {
      title: 'الألعاب النارية من الكورنيش مباشرة، وسهرة طويلة مع أسئلتكم عن أجمل أماكن المشاهدة في الإمارات',
      otherViewers: 12_480,
      clips: ['night-fireworks'],
      said: [
        [18, 'كل عام وأنتم بخير 🎆'],
        [29, 'Bellissimo!'],
      ],
    },
  ],
  [14, { title: 'Ask me anything, from the beach', otherViewers: 37, clips: ['waves'] }],
];

/** The newest first. */
export const streams = roomState(({ people }) =>
  seeds.map(([host, seed], index): Stream => ({
    ...blankStream(seedId(5, index + 1), people[host]._id),
    channelName: `live-${index + 1}`,
    thumbnail: `uploads/clips/${seed.clips?.[0]}.jpg`,
    startedAt: Date.now() - (index + 1) * 12 * MINUTE,
    giftCoins: (seed.otherViewers ?? 0) * 3,
    ...seed,
  })),
);

function found(world: World, stream: Stream | undefined) {
  const host = world.person(stream?.hostId);
  return stream && host && !host.hidden ? stream : refuse(404, 'This broadcast is no longer available');
}

export const streamOf = ({ world, params }: SignedCall) =>
  found(
    world,
    streams(world).find(({ _id }) => _id === params.id),
  );

export const streamOn = (world: World, channelName: string) =>
  found(
    world,
    streams(world).find((stream) => stream.channelName === channelName),
  );

/** A broadcast is for those who may see its host's posts. */
export const mayWatch = (world: World, stream: Stream, person: Person) =>
  !stream.banned.has(person._id) && allows(world, world.person(stream.hostId)!, person, 'posts');

export const onAir = (stream: Stream) => (stream.status === 'live' ? stream : refuse(410, 'This live has ended.'));

export const watched = (world: World, stream: Stream, me: Person) =>
  mayWatch(world, stream, me) ? onAir(stream) : refuse(403, 'You cannot join this live.');

export const hosted = (stream: Stream, me: Person) =>
  stream.hostId === me._id ? stream : refuse(403, 'Only the host can do this.');

export const ownStream = (call: SignedCall) => hosted(streamOf(call), call.me);
