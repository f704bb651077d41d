import { AppState, Dimensions, PixelRatio } from 'react-native';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { apiClient } from '#/core/net/apiClient';
import { appVersion, currentNetwork, getDeviceId, setNetwork } from '#/core/net/device';
import { interactionGeneration } from '#/core/session/interactions';
import { onUserChange } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { device } from '#/platform/device';
import { reachability } from '#/platform/reachability';

interface AnalyticsEvent {
  type: 'screen_view' | 'search' | 'session_end';
  props: { screen: string } | { length: number } | { seconds: number };
  at: string;
}

const SENT_EVERY = 30_000;
const SENT_AT_ONCE = 50;
const MOST_KEPT = 200;
/** Who comes back later than this has begun something new. */
const SAME_SESSION = 300_000;

let events: AnalyticsEvent[] = [];
let lastScreen = '';
let sessionStart = 0;
let leftAt = 0;

const isSignedIn = async () => !!(await storage.get('token'));

function record(type: AnalyticsEvent['type'], props: AnalyticsEvent['props']) {
  events.push({ type, props, at: new Date().toISOString() });
}

export function trackScreen(name: string) {
  if (!name || name === lastScreen) return;
  lastScreen = name;
  record('screen_view', { screen: name });
}

/** How long the query was, never what it said. */
export function trackSearch(query: string) {
  const { length } = query.trim();
  if (length >= 2) record('search', { length });
}

async function describeDevice() {
  const [deviceId, { type }, carrier] = await Promise.all([
    getDeviceId(),
    reachability.ask(),
    device.carrier().catch(() => ''),
  ]);
  setNetwork(type || currentNetwork());
  const { width, height } = Dimensions.get('screen');
  return {
    deviceId,
    platform: device.platform,
    brand: device.brand(),
    model: device.model(),
    osVersion: device.osVersion(),
    appVersion,
    buildNumber: device.buildNumber(),
    language: Intl.DateTimeFormat().resolvedOptions().locale ?? '',
    screen: `${Math.round(width)}x${Math.round(height)}@${PixelRatio.get()}`,
    carrier: carrier === 'unknown' ? '' : carrier,
    network: currentNetwork(),
    isTablet: device.isTablet(),
  };
}

async function announceSession() {
  if (!(await isSignedIn())) return;
  const profile = await describeDevice();
  sessionStart = Date.now();
  await apiClient.post('/apis/profile/analytics/session', profile);
}

/** Tells the server that somebody uses the app, and on what; what fails is forgotten. */
export const startSession = () => announceSession().catch(() => undefined);

export async function flush() {
  if (events.length === 0) return;
  if (!(await isSignedIn())) {
    events = [];
    return;
  }
  const sent = events.splice(0, SENT_AT_ONCE);
  const generation = interactionGeneration();
  await apiClient.post('/apis/profile/analytics/events', { events: sent }).catch(() => {
    // After a change of session they may be another user's, or the server has them.
    if (generation === interactionGeneration()) events = [...sent, ...events].slice(-MOST_KEPT);
  });
}

/** Follows the user from screen to screen; a session begins at the first home after a start or a sign-in. */
export function followScreens() {
  let announced = false;
  const see = ({ name }: { name: string }) => {
    trackScreen(name);
    if (name === 'AuthScreen' || name === 'FirstScreen') announced = false;
    if (name !== 'HomeDodovu' || announced) return;
    announced = true;
    void startSession();
  };
  see(useCurrentRoute.getState());
  return useCurrentRoute.subscribe(see);
}

function leave() {
  leftAt = Date.now();
  if (sessionStart) record('session_end', { seconds: Math.round((leftAt - sessionStart) / 1000) });
  void flush();
}

function comeBack() {
  const away = leftAt && Date.now() - leftAt;
  leftAt = 0;
  if (away <= SAME_SESSION) return;
  lastScreen = '';
  void startSession();
}

AppState.addEventListener('change', (state) => {
  if (state === 'background') leave();
  if (state === 'active') comeBack();
});
setInterval(() => void flush(), SENT_EVERY);
// They would be sent in the next user's name.
onUserChange(() => {
  events = [];
});
