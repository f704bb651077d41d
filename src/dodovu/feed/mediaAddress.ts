import { mediaUrl } from '#/core/media/mediaUrl';

/** As `mediaUrl`, but a list names no single medium, and what has no address is null. */
export function mediaAddress(value: unknown): string | null {
  if (Array.isArray(value)) return null;
  const path = typeof value === 'string' ? value : ((value as { url?: unknown; uri?: unknown } | null)?.url || (value as { uri?: unknown } | null)?.uri);
  if (typeof path !== 'string') return null;
  return /^(https?|file|content|data|blob):/i.test(path) ? path : (mediaUrl(path) ?? null);
}
