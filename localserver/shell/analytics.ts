import { roomState } from '../core/world';

export interface Consent {
  optOut: boolean;
  noticeSeen: boolean;
}

/** Sessions and events as they came, and who agreed to that. */
export const analytics = roomState((world) => ({
  sessions: [] as { userId: string; device: object }[],
  events: [] as { userId: string; type: string; props?: object; at: string }[],
  // The seeded people have answered the notice, all but the third: there it can be looked at.
  consents: new Map<string, Consent>(
    world.people.map((person, index) => [person._id, { optOut: false, noticeSeen: index !== 2 }]),
  ),
}));
