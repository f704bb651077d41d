import { newId, partOf, type Session, type World } from './world';

/** What a push brings: every value is a text. */
export type PushData = Record<string, string>;

export interface Push {
  messageId: string;
  data: PushData;
  /** The part that the phone's system shows by itself while the app isn't in front. */
  notification?: { title?: string; body?: string };
  /** "arrive": the app takes it as it is; "press": the user presses it while the app is in the background. */
  how: 'arrive' | 'press';
}

export const pushes = partOf(() => ({
  /** The open pages of each device: where a phone has the push service, a browser has its page. */
  pages: new Map<string, (push: Push) => void>(),
  /** What was pressed while the app was closed: its next start asks for it. */
  launches: new Map<string, Push>(),
}));

const texts = (data: object): PushData =>
  Object.fromEntries(Object.entries(data).filter(([, value]) => value !== undefined && value !== null && value !== '').map(([key, value]) => [key, String(value)]));

/** Hands a push to one device, whether it has registered or not. False when no page is open there. */
export function handPush(world: World, device: string, data: object, more: Partial<Push> = {}) {
  const page = pushes(world).pages.get(device);
  page?.({ messageId: newId(), how: 'arrive', ...more, data: texts(data) });
  return Boolean(page);
}

/** Sends a push to the devices that have registered for that person. */
export function push(world: World, userId: string, data: object, toDevice = (_session: Session) => true) {
  for (const session of world.sessions) {
    if (session.userId === userId && session.fcmtoken && toDevice(session)) handPush(world, session.deviceId, { recipientId: userId, ...data });
  }
}
