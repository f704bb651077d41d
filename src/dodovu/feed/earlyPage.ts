import { AppState } from 'react-native';
import { apiClient } from '#/core/net/apiClient';
import type { Answer } from '#/core/net/http';
import { interactionsSoFar } from '#/core/session/interactions';
import { useKnownUser } from '#/core/session/storedUser';

/** After so many milliseconds the timeline asks anew. */
const FRESH = 10_000;

interface EarlyPage {
  viewer: string;
  at: number;
  /** What the viewer had done by then. */
  earlier: ReturnType<typeof interactionsSoFar>;
  answer: Promise<Answer>;
}

let asked: EarlyPage | undefined;

// The round trip runs while the timeline's screen is loaded and drawn. A push may start the app's code without any screen.
useKnownUser.subscribe(({ user }, before) => {
  if (!user || user._id === before.user?._id || AppState.currentState === 'background') return;
  const earlier = interactionsSoFar();
  const answer = apiClient.get('/apis/feed/timeline', { params: { limit: 10 } });
  answer.catch(() => {
    if (asked?.answer === answer) asked = undefined;
  });
  asked = { viewer: user._id, at: Date.now(), earlier, answer };
});

/** The first page of the timeline, if it was asked for as soon as the app knew its user. Only the first who asks gets it. */
export function takeEarlyPage(viewer: string) {
  const early = asked;
  asked = undefined;
  return early?.viewer === viewer && Date.now() - early.at < FRESH ? early : undefined;
}
