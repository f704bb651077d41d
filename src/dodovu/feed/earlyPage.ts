import { AppState } from 'react-native';
import { apiClient } from '#/core/net/apiClient';
import type { Answer } from '#/core/net/http';
import { useKnownUser } from '#/core/session/storedUser';

/** After so many milliseconds the timeline asks anew. */
const FRESH = 10_000;

let asked: { viewer: string; at: number; answer: Promise<Answer> } | undefined;

// The round trip runs while the timeline's screen is loaded and drawn. A push may start the app's code without any screen.
useKnownUser.subscribe(({ user }, before) => {
  if (!user || user._id === before.user?._id || AppState.currentState === 'background') return;
  const answer = apiClient.get('/apis/feed/timeline', { params: { limit: 10 } });
  answer.catch(() => {
    if (asked?.answer === answer) asked = undefined;
  });
  asked = { viewer: user._id, at: Date.now(), answer };
});

/** The first page of the timeline, if it was asked for as soon as the app knew its user. Only the first who asks gets it. */
export function takeEarlyPage(viewer: string) {
  const early = asked;
  asked = undefined;
  return early?.viewer === viewer && Date.now() - early.at < FRESH ? early.answer : undefined;
}
