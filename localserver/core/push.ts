import { newId, roomState, type Session, type World } from './world';

export interface Push {
  messageId: string;
  /** Every value is a text. */
  data: Record<string, string>;
  /** The part that a phone's system shows by itself while the app isn't in front. */
  notification?: { title?: string; body?: string };
  /** Whether it arrives, or is pressed while the app is in the background. */
  how?: 'arrive' | 'press';
}

export const pushes = roomState(() => ({
  /** The open page of each device: a browser has no push service. */
  pages: new Map<string, (push: Push) => void>(),
  /** What was pressed while the app was closed: its next start asks for it. */
  launches: new Map<string, Push>(),
}));

export function newPush(data: object, more: Partial<Push> = {}): Push {
  const texts = Object.entries(data).flatMap(([key, value]) =>
    value === undefined || value === '' ? [] : [[key, String(value)]],
  );
  return { messageId: newId(), how: 'arrive', ...more, data: Object.fromEntries(texts) };
}

/** Sends a push to the devices that have registered for that person. */
export function push(world: World, userId: string, data: object, toDevice = (_session: Session) => true) {
  for (const session of world.sessions) {
    if (session.userId === userId && session.fcmtoken && toDevice(session))
      pushes(world).pages.get(session.deviceId)?.(newPush({ recipientId: userId, ...data }));
  }
}
