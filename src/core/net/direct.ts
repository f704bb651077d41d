import { BASE_URL } from '#/core/config';
import { interactionGeneration } from '#/core/session/interactions';
import { currentUserId, useKnownUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { keepAwake } from '#/platform/awake';
import { backgroundTime } from '#/platform/backgroundTime';
import { deviceHeaders } from './device';
import { DroppedError, HttpError, type HttpRequest, isForm, isGood, send } from './http';

interface DirectSettings extends Partial<Omit<HttpRequest, 'url'>> {
  /** Sends the stored access token along. */
  bearer?: boolean;
  /** Says which device this is. */
  device?: boolean;
}

export async function bearerHeader(): Promise<Record<string, string>> {
  const token = await storage.get('token');
  return token ? { Authorization: `Bearer ${token}` } : {};
}

/** Work that was begun for one user: once another has signed in, it ends as dropped, whether it went well or not. */
export function forAsker<Result>(work: Promise<Result>) {
  const asker = useKnownUser.getState().user?._id;
  return work.finally(() => {
    const now = useKnownUser.getState().user?._id;
    if (asker && now && now !== asker) throw new DroppedError('Another user has signed in');
  });
}

/** Gives the question whether who asks now is still signed in. "session-changed" also comes when they save their profile. */
export function noteAsker() {
  const generation = interactionGeneration();
  const asker = useKnownUser.getState().user?._id;
  return async () => generation === interactionGeneration() || (!!asker && asker === (await currentUserId()));
}

/** A phone that locks itself would break an upload off, and an iPhone also when the app is left. */
export const sendAwake = (request: HttpRequest) =>
  isForm(request.body) ? send(request).finally(keepAwake()).finally(backgroundTime()) : send(request);

/**
 * A call where there is no session, or none to lose: no refresh, no session end, and a refusal is an answer like any
 * other. Everything else goes through `apiClient`.
 */
export async function direct(path: string, { bearer, device, headers, body, ...settings }: DirectSettings = {}) {
  const answer = sendAwake({
    method: body === undefined ? 'GET' : 'POST',
    ...settings,
    url: BASE_URL + path,
    body,
    headers: { ...headers, ...(bearer && (await bearerHeader())), ...(device && deviceHeaders()) },
  });
  return bearer ? forAsker(answer) : answer;
}

/** As `direct`, for callers that only want the body of a good answer: a refusal rejects. */
export async function directData(path: string, settings?: DirectSettings) {
  const { status, data } = await direct(path, settings);
  if (!isGood(status)) throw new HttpError(`Status ${status}`, status, data);
  return data;
}
