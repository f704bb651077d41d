import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { text } from '#/core/net/schemas';
import type { LinkCode } from './linkCode';

const Sent = v.object({ qr: v.string(), display: v.string(), expiresAt: text });

/** The answer names whole seconds, and was a moment on its way. */
const CLOSE = 5000;

export async function requestLinkCode(): Promise<LinkCode> {
  const { data, sentAt } = await apiClient.post('/apis/safety/link-code');
  const code = v.parse(Sent, data);
  const ahead = Date.now() - sentAt;
  return { ...code, expiresAt: Date.parse(code.expiresAt) + (Math.abs(ahead) > CLOSE ? ahead : 0) };
}
