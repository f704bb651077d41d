import * as v from 'valibot';
import { id, integer, list, optional, text, withInput } from '../core/input';
import { asMyself, limitOf, pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import { rtcToken } from '../core/rtc';
import { newId, type Person, userPreview, type World } from '../core/world';
import { clipOf } from '../feed/seed';
import { findable, relations, seenBy } from '../profile/relations';
import { spendCoins } from '../reels/coins';
import { giftOf, gifts } from '../reels/gifts';
import { notify } from '../shell/notifications';
import { awaitHost, endStream, isIn, tellRoom, viewersOf } from './room';
import {
  blankStream,
  hosted,
  mayWatch,
  onAir,
  ownStream,
  type Stream,
  streamOf,
  streamOn,
  streams,
  watched,
} from './streams';

const HOST_UID = 1;
const MOST_COHOSTS = 5;

const watchedStream = (call: SignedCall) => watched(call.world, streamOf(call), call.me);

const viewerToken = (world: World, { channelName, clips }: Stream, sends: boolean) =>
  rtcToken(world, channelName, 0, { sends, clips: clips.map((clip) => clipOf(clip).url) });

function hostOf(world: World, me: Person, { hostId }: Stream) {
  const { name, image } = seenBy(world, me, world.person(hostId)!);
  return { name, image, is_following: relations(world).follows.has(me._id, hostId) };
}

/** Without a cover of its own a broadcast shows its host's photo, to those who may see that. */
function headOf(world: World, me: Person, stream: Stream) {
  const { _id, channelName, title, thumbnail } = stream;
  return { _id, channelName, title, thumbnail: thumbnail || hostOf(world, me, stream).image };
}

const followersFor = ({ world, me }: SignedCall, stream: Stream) =>
  findable(world, me, relations(world).follows.to(me._id))
    .filter((person) => mayWatch(world, stream, person))
    .map((person) => ({
      ...userPreview(person),
      watching: isIn(stream, person._id),
      invited: stream.invited.has(person._id),
    }));

export const routes: Routes = asMyself(
  {
    'GET /apis/live/get-live-stream': ({ world, me, query }) => {
      const shown = streams(world).filter(
        (stream) => stream.status === 'live' && stream.hostId !== me._id && mayWatch(world, stream, me),
      );
      const { rows, page, totalPages } = pageOf(shown, query);
      const data = rows.map((stream) => ({
        ...headOf(world, me, stream),
        viewers_count: viewersOf(stream),
        coins: stream.giftCoins,
        hoster: hostOf(world, me, stream),
      }));
      return { success: true, data, currentPage: page, totalPages };
    },

    'GET /apis/live/streams/:id': (call) => {
      const { world, me } = call;
      const stream = streamOf(call);
      return {
        stream: {
          ...headOf(world, me, stream),
          status: stream.status,
          host: hostOf(world, me, stream),
          giftCoins: stream.giftCoins,
          viewers: viewersOf(stream),
          isHost: stream.hostId === me._id,
          iAmBanned: !mayWatch(world, stream, me),
        },
      };
    },

    'GET /apis/live/get-token': withInput({ channelName: id }, ({ world, me, input }) => ({
      token: viewerToken(world, watched(world, streamOn(world, input.channelName), me), false),
    })),

    // The name that the app proposes is one of 10,000: two hosts would meet in it.
    'POST /apis/live/create-stream': withInput({ title: text() }, ({ world, me, input }) => {
      for (const former of streams(world)) if (former.hostId === me._id) endStream(former);
      const stream = { ...blankStream(newId(), me._id), title: input.title };
      streams(world).unshift(stream);
      awaitHost(world, stream);
      return { success: true, token: rtcToken(world, stream.channelName, HOST_UID), data: headOf(world, me, stream) };
    }),

    'POST /apis/live/streams/:id/end': (call) => {
      const stream = ownStream(call);
      endStream(stream);
      const { startedAt, endedAt = startedAt, peakViewers, giftCoins } = stream;
      const durationSeconds = Math.round((endedAt - startedAt) / 1000);
      return { success: true, summary: { durationSeconds, peakViewers, giftCoins } };
    },

    'POST /apis/live/end-stream': withInput({ channelName: id }, ({ world, me, input }) =>
      endStream(hosted(streamOn(world, input.channelName), me)),
    ),

    'POST /apis/live/streams/:id/seats/request': (call) => {
      const stream = watchedStream(call);
      const { _id } = call.me;
      if (_id === stream.hostId) refuse(400, 'You are the host of this broadcast.');
      // A seat that is left from an earlier visit has to be given anew.
      stream.seats.delete(_id);
      stream.asking.add(_id);
      return { success: true };
    },

    'POST /apis/live/streams/:id/seats/respond': withInput(
      { targetId: id, action: v.picklist(['approve', 'reject'], 'Approve or reject') },
      (call) => {
        const stream = onAir(ownStream(call));
        const { targetId, action } = call.input;
        if (action === 'approve' && [...stream.seats].filter((one) => isIn(stream, one)).length >= MOST_COHOSTS)
          refuse(409, 'All seats are taken.');
        if (!stream.asking.delete(targetId) || !isIn(stream, targetId)) refuse(404, 'This request is no longer open.');
        if (action === 'approve') stream.seats.add(targetId);
        return { success: true };
      },
    ),

    'GET /apis/live/streams/:id/token': (call) => {
      const stream = watchedStream(call);
      const canPublish = stream.seats.has(call.me._id);
      return { canPublish, token: viewerToken(call.world, stream, canPublish) };
    },

    'POST /apis/live/streams/:id/seats/leave': (call) => {
      const { seats, asking } = streamOf(call);
      for (const people of [seats, asking]) people.delete(call.me._id);
    },

    'GET /apis/live/get-gifts': () => ({ success: true, data: gifts }),

    'POST /apis/live/streams/:id/gift': withInput({ giftId: id, quantity: v.nullish(integer(1, 100), 1) }, (call) => {
      const { me, input } = call;
      const stream = watchedStream(call);
      if (me._id === stream.hostId) refuse(400, "You can't send a gift to your own live.");
      const gift = giftOf(input.giftId);
      const coins = spendCoins(me, gift.coinCost * input.quantity);
      stream.giftCoins += gift.coinCost * input.quantity;
      tellRoom(stream, 'gift-received', { gift, sender: { name: me.name }, totalCoins: stream.giftCoins });
      return { success: true, coins };
    }),

    'GET /apis/live/streams/:id/share': (call) => ({
      url: `https://plendi.example/live/?s=${streamOf(call)._id}`,
    }),

    'GET /apis/live/streams/:id/invitable': withInput({ q: text() }, (call) => ({
      people: followersFor(call, ownStream(call))
        .filter(({ name }) => name.toLowerCase().includes(call.input.q.toLowerCase()))
        .slice(0, limitOf(call.query, 50)),
    })),

    'POST /apis/live/streams/:id/invite': withInput(
      { all: optional(v.boolean()), userIds: optional(list(id, 1000)) },
      (call) => {
        const { world, me, input } = call;
        const stream = onAir(ownStream(call));
        const people = followersFor(call, stream).filter(
          ({ _id, watching, invited }) => !watching && !invited && (input.all || input.userIds?.includes(_id)),
        );
        for (const { _id } of people) {
          stream.invited.add(_id);
          notify(world, _id, { type: 'live_watch_invite', actorId: me._id, streamId: stream._id });
        }
        return { success: true, invited: people.length };
      },
    ),
  },
  'hostId',
);
