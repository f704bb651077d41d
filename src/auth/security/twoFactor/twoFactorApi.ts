import * as v from 'valibot';
import { apiClient, freshToken } from '#/core/net/apiClient';
import { accepted } from '#/core/net/http';
import { flag, number, rowsOf, text } from '#/core/net/schemas';
import { notifySessionChanged } from '#/core/session/interactions';
import { storage } from '#/core/storage';

const TwoFactorStatus = v.object({
  enabled: flag,
  recoveryCodesRemaining: number,
});

/** What an authenticator app needs: as a QR code, or the key to type. */
const TwoFactorSetup = v.object({ otpauthUrl: v.string(), secret: v.string() });
export type TwoFactorSetup = v.InferOutput<typeof TwoFactorSetup>;

const Changed = v.object({
  token: text,
  refreshToken: text,
  recoveryCodes: rowsOf(v.string()),
});

export const twoFactorStatus = async () =>
  v.parse(TwoFactorStatus, (await apiClient.get('/apis/auth/2fa/status')).data);

/**
 * A code works once. So the access token is renewed beforehand where that is due, and a refused call isn't sent again.
 */
async function sendOnce(action: string, body: object) {
  await freshToken();
  return (await accepted(apiClient.post(`/apis/auth/2fa/${action}`, body, { skipAuthRefresh: true }))).data;
}

export const setUpTwoFactor = async () => v.parse(TwoFactorSetup, await sendOnce('setup', {}));

/** Turns two-factor on or off, or makes new recovery codes. Gives back the codes to show, if there are any. */
export async function changeTwoFactor(
  action: 'enable' | 'recovery-codes' | 'disable',
  body: { code: string; password?: string },
) {
  const { token, refreshToken, recoveryCodes } = v.parse(Changed, await sendOnce(action, body));
  if (token && refreshToken) {
    await storage.setMany({ token, refreshToken });
    notifySessionChanged();
  }
  return recoveryCodes;
}
