import { useRef } from 'react';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { usePagedList } from '#/core/usePagedList';
import { alertAs } from '../groups';
import {
  cancelEvent,
  createEvent,
  type EventFields,
  type EventPeriod,
  listEvents,
  rsvpEvent,
  updateEvent,
} from '../groupsApi';
import type { GroupEvent, RsvpStatus } from '../records';

/** With an `_id` it is a listed event that is being edited. */
export type EventDraft = EventFields & { _id?: string };

export const emptyForm = (): EventDraft => ({
  title: '',
  description: '',
  location: '',
  link: '',
  isOnline: false,
  startsAt: new Date(Date.now() + 86_400_000).toISOString(),
  endsAt: null,
});

/** The events of one period, and what is done with them: one thing at a time. */
export function useEvents(groupId: string, period: EventPeriod) {
  // A reload brings back as many pages as were open: an event of page 2 mustn't vanish when it is answered.
  const opened = useRef({ period, pages: 1 });
  const load = async (next?: string | number) => {
    if (opened.current.period !== period) opened.current = { period, pages: 1 };
    const shown = opened.current;
    const wanted = next ? [Number(next)] : Array.from({ length: shown.pages }, (_, index) => index + 1);
    const answers = await Promise.all(wanted.map((page) => listEvents(groupId, period, page)));
    const last = wanted[wanted.length - 1];
    shown.pages = last;
    return { rows: answers.flatMap(({ events }) => events), next: last < answers[0].pages ? last + 1 : undefined };
  };
  const list = usePagedList<GroupEvent>({
    name: ['group events', groupId, period],
    load,
    idOf: (event) => event._id,
    gcTime: 0,
  });

  const { run: act, busy } = useAction(async (call: () => Promise<unknown>) => {
    await call();
    await list.reload();
  }, alertAs('Could not save'));

  return {
    list,
    busy,
    answer: ({ _id }: GroupEvent, status: RsvpStatus) => act(() => rsvpEvent(groupId, _id, status)),
    save: (event: EventDraft, edits: Partial<EventDraft>, onSaved: () => void) =>
      act(async () => {
        const { _id } = event;
        // It is sent whole, and others may have changed it since it was listed.
        const newest = (_id && (await load()).rows.find((listed) => listed._id === _id)) || event;
        const whole = { ...newest, ...edits };
        await (_id ? updateEvent(groupId, _id, whole) : createEvent(groupId, whole));
        onSaved();
      }),
    cancel: ({ _id }: GroupEvent) =>
      alert('Cancel event?', 'Members will see that this event is cancelled.', [
        { text: 'Keep event', style: 'cancel' },
        { text: 'Cancel event', style: 'destructive', onPress: () => void act(() => cancelEvent(groupId, _id)) },
      ]),
  };
}
