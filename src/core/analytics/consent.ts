import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { flag, group } from '#/core/net/schemas';

/** The user's choice about analytics. The server keeps it. */
const Consent = v.object({
  optOut: flag,
  /** The notice was answered, on whatever device. */
  noticeSeen: v.boolean(),
});
export type Consent = v.InferOutput<typeof Consent>;

const PATH = '/apis/profile/analytics/consent';

/** None when it can't be read. */
export async function getConsent(signal?: AbortSignal): Promise<Consent | undefined> {
  const answer = await apiClient.get(PATH, { signal }).catch(() => undefined);
  const consent = v.safeParse(Consent, answer?.data);
  return consent.success ? consent.output : undefined;
}

/** Gives back what the server keeps now. */
export async function setConsent(change: Partial<Consent>): Promise<Consent> {
  const { data } = await apiClient.patch(PATH, change);
  return v.parse(group({ optOut: flag, noticeSeen: flag }), data);
}
