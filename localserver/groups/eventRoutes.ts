/*
 * Serves a group's events: listing, creating, editing, cancelling and answering them. Each route
 * first asks groupOf whether the caller may do it: a viewer may list, a member may answer, and the
 * rest takes a moderator. Created and edited events pass through SentEvent, which turns dates into
 * numbers. Events live in the group's own array and are changed in place, while eventOf builds
 * what a caller gets to see.
 */
import * as v from 'valibot';
import { date, optional, requiredText, text, withInput } from '../core/input';
import { pageOf, refuse, type Routes } from '../core/request';
import { newId } from '../core/world';
import { tellAll } from './members';
import { type Group, type GroupEvent, iso, rsvps } from './model';
import { groupOf } from './rights';

const time = v.pipe(date('That is no date'), v.transform(Date.parse));

/** An edited event comes back whole: whatever else it carries is dropped. */
const SentEvent = v.pipe(
  v.object({
    title: requiredText('Give the event a title', 120),
    description: text(2000),
    location: text(300),
    link: text(500),
    isOnline: v.nullish(v.boolean(), false),
    startsAt: time,
    endsAt: optional(time),
  }),
  v.check(({ startsAt, endsAt = startsAt }) => endsAt >= startsAt, 'An event can’t end before it starts.'),
);

/**
 * Takes the answers out before the spread, so a caller gets two counts and their own answer, but
 * not who said what. A not_going is in neither count.
 */
function eventOf({ answers, cancelled, startsAt, endsAt, ...event }: GroupEvent, userId: string) {
  const count = (status: string) => [...answers.values()].filter((answer) => answer === status).length;
  return {
    ...event,
    startsAt: iso(startsAt),
    endsAt: endsAt === undefined ? null : iso(endsAt),
    status: cancelled ? 'cancelled' : 'scheduled',
    goingCount: count('going'),
    interestedCount: count('interested'),
    myRsvp: answers.get(userId),
  };
}

/** Nothing more can be done with a cancelled one. */
function eventIn(group: Group, eventId: string) {
  const event = group.events.find(({ _id }) => _id === eventId) ?? refuse(404, 'This event is no longer there');
  return event.cancelled ? refuse(409, 'This event was cancelled') : event;
}

export const routes: Routes = {
  'GET /apis/groups/:groupId/events': (call) => {
    const past = call.query.period === 'past';
    // An event without an end ends when it starts. One from 10:00 to 12:00 is still coming at
    // 11:00, and past only after 12:00.
    const events = groupOf(call, 'viewer')
      .events.filter(({ startsAt, endsAt = startsAt }) => endsAt < Date.now() === past)
      .sort((a, b) => (past ? b.startsAt - a.startsAt : a.startsAt - b.startsAt));
    const { rows, totalPages } = pageOf(events, call.query, 10);
    return { events: rows.map((event) => eventOf(event, call.me._id)), pages: totalPages };
  },

  'POST /apis/groups/:groupId/events': withInput(SentEvent, (call) => {
    const group = groupOf(call, 'moderator');
    const event = { ...call.input, _id: newId(), answers: new Map() };
    group.events.push(event);
    group.lastActivityAt = Date.now();
    const preview = `${event.title} · ${group.name}`;
    tellAll(call.world, group, 'member', { type: 'group_event', actorId: call.me._id, preview });
    return { event: eventOf(event, call.me._id) };
  }),

  'PATCH /apis/groups/:groupId/events/:eventId': withInput(SentEvent, (call) => {
    // Object.assign overwrites only the keys it is given, so endsAt is cleared first: an edit
    // without an end could otherwise keep the old one. The id, the answers and the cancelled flag
    // aren't in the input and stay.
    Object.assign(eventIn(groupOf(call, 'moderator'), call.params.eventId), { endsAt: undefined }, call.input);
  }),

  'POST /apis/groups/:groupId/events/:eventId/cancel': (call) => {
    eventIn(groupOf(call, 'moderator'), call.params.eventId).cancelled = true;
  },

  'POST /apis/groups/:groupId/events/:eventId/rsvp': withInput({ status: v.picklist(rsvps) }, (call) => {
    const event = eventIn(groupOf(call, 'member'), call.params.eventId);
    if (event.startsAt <= Date.now()) refuse(409, 'This event has started already');
    // The map is keyed by person, so a second answer replaces the first and nobody counts twice.
    event.answers.set(call.me._id, call.input.status);
  }),
};
