import { mediaUrl, type Reference } from '#/core/media/mediaUrl';

/** As `mediaUrl`, but a list names no single medium, and what has no address is null. */
export const mediaAddress = (value: unknown) => (Array.isArray(value) ? null : (mediaUrl(value as Reference) ?? null));
