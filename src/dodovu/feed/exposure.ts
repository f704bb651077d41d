import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';
import { useAppActive } from '#/core/inFront';
import { apiClient } from '#/core/net/apiClient';
import { interactionGeneration } from '#/core/session/interactions';
import { currentUserId } from '#/core/session/storedUser';
import type { DodovuPost, FeedContext } from './records';

const SEEN_AFTER = 1000;
const SENT_AFTER = 5000;
const SENT_AT_ONCE = 20;
const MOST_SENT = 50;
const MOST_KEPT = 200;
const MOST_ATTEMPTS = 3;
const OLDEST = 600_000;

interface Waiting {
  event: FeedContext & { eventId: string; type: string; occurredAt: string; metrics: object };
  /** The sign-in that it belongs to: it never goes out under another. */
  generation: number;
  attempts: number;
}

let queue: Waiting[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
let sending = false;
let counted = 0;

const sendLater = () => {
  timer ??= setTimeout(flushFeedEvents, SENT_AFTER);
};

/** Sends the oldest events now. One call at a time: whatever comes meanwhile follows later. */
export async function flushFeedEvents() {
  clearTimeout(timer);
  timer = undefined;
  if (sending) return;
  queue = queue.filter(
    ({ generation, event }) =>
      generation === interactionGeneration() && Date.now() - Date.parse(event.occurredAt) < OLDEST,
  );
  const batch = queue.splice(0, MOST_SENT);
  if (!batch.length) return;
  sending = true;
  const failed = await send(batch).then(
    () => [],
    () => batch,
  );
  sending = false;
  const again = failed
    .map((entry) => ({ ...entry, attempts: entry.attempts + 1 }))
    .filter(({ attempts }) => attempts < MOST_ATTEMPTS);
  queue = [...again, ...queue].slice(-MOST_KEPT);
  if (queue.length) sendLater();
}

/** With nobody signed in there is nobody whose feed they would improve. */
async function send(batch: Waiting[]) {
  if (await currentUserId())
    await apiClient.post('/apis/feed/events', { schemaVersion: 1, events: batch.map(({ event }) => event) });
}

/** Notes what the viewer saw of a ranked item. Goes out with others, within seconds. */
export function enqueueFeedEvent(
  context: FeedContext | null | undefined,
  type: 'impression' | 'dwell' | 'playback_summary',
  metrics: object,
) {
  if (!context?.impressionId) return;
  const eventId = `${Date.now()}-${++counted}-${Math.random().toString(36).slice(2)}`;
  const event = { ...context, eventId, type, occurredAt: new Date().toISOString(), metrics };
  queue = [...queue, { event, generation: interactionGeneration(), attempts: 0 }].slice(-MOST_KEPT);
  if (queue.length >= SENT_AT_ONCE) void flushFeedEvents();
  else sendLater();
}

/** Whether the app is in front. When it leaves, what was seen goes out at once. */
export function useForeground() {
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => state !== 'active' && void flushFeedEvents());
    return () => subscription.remove();
  }, []);
  return useAppActive();
}

/** What was watched of a video during one exposure. Milliseconds. */
interface Watched {
  position: number;
  /** When the player told its position last; 0 before it has. */
  toldAt: number;
  played: number;
  furthest: number;
  replays: number;
}

/** Only steady playing counts as watched: no jumps, no waiting for data. */
function watch(watched: Watched, position: number, duration: number, counts: boolean) {
  const now = Date.now();
  const [step, gap] = [position - watched.position, now - watched.toldAt];
  if (counts && watched.toldAt && step > 0 && step <= 1500 && gap <= 2000) watched.played += Math.min(step, gap);
  if (step < 0 && watched.position >= 0.95 * duration) watched.replays += 1;
  watched.furthest = Math.max(watched.furthest, position);
  watched.position = position;
  watched.toldAt = now;
}

/** Tells the server what was really seen of a ranked item. `active`: it is on screen now. */
export function useFeedExposure(post: Pick<DodovuPost, '_feed'>, active: boolean, video = false) {
  const impressionId = post._feed?.impressionId;
  const currentContext = useEffectEvent(() => post._feed);
  const exposure = useRef<Watched>(undefined);
  // Kept from one exposure to the next: a player tells it once.
  const duration = useRef(0);

  useEffect(() => {
    const context = currentContext();
    if (!active || !context) return;
    const beganAt = Date.now();
    const watched = { position: 0, toldAt: 0, played: 0, furthest: 0, replays: 0 };
    exposure.current = watched;
    const seen = setTimeout(() => enqueueFeedEvent(context, 'impression', { visibleMs: SEEN_AFTER }), SEEN_AFTER);
    return () => {
      clearTimeout(seen);
      exposure.current = undefined;
      enqueueFeedEvent(context, video ? 'playback_summary' : 'dwell', {
        visibleMs: Date.now() - beganAt,
        playedMs: watched.played,
        durationMs: duration.current,
        maxProgressMs: watched.furthest,
        replayCount: watched.replays,
        exitReason: 'blur',
      });
      void flushFeedEvents();
    };
  }, [active, impressionId, video]);

  return {
    onLoad: (seconds: number) => {
      duration.current = Math.max(0, seconds * 1000);
    },
    /** `counts`: this stretch may count as watched. */
    onProgress: (seconds: number, counts = true) => {
      if (exposure.current) watch(exposure.current, Math.max(0, seconds * 1000), duration.current, counts);
    },
  };
}
