import type { CohostRequest } from '../room/records';

export interface Requests {
  /** The oldest first. */
  queue: CohostRequest[];
  /** What the sheet shows; nothing while it is closed. */
  shown?: CohostRequest;
}

/** A new request is shown at once. */
export const withRequest = (now: Requests, request: CohostRequest): Requests =>
  now.queue.some(({ _id }) => _id === request._id) ? now : { queue: [...now.queue, request], shown: request };

/** After an answer the oldest one that waits is shown. */
export function withoutRequest(now: Requests, answered: CohostRequest): Requests {
  const queue = now.queue.filter(({ _id }) => _id !== answered._id);
  return { queue, shown: queue[0] };
}
