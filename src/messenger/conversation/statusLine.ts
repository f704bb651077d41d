import type { ChatProfile } from './conversationApi';

const MINUTE = 60_000;

function lastSeenText(lastSeen: number, now: number) {
  const minutes = Math.floor((now - lastSeen) / MINUTE);
  if (minutes < 1) return 'Last seen just now';
  if (minutes < 60) return `Last seen ${minutes} min ago`;
  if (minutes < 24 * 60) return `Last seen ${Math.floor(minutes / 60)} h ago`;
  return `Last seen ${new Date(lastSeen).toLocaleDateString()}`;
}

export const membersLine = (count = 0) => (count === 1 ? '1 member' : count > 1 ? `${count} members` : '');

/** Nothing at all for somebody who hides their presence. */
export function presenceLine(profile: ChatProfile | undefined, online: boolean, now: number) {
  if (!profile?.presenceVisible) return '';
  if (online) return 'Online';
  const lastSeen = Date.parse(profile.lastSeen ?? '');
  return Number.isNaN(lastSeen) ? 'Offline' : lastSeenText(lastSeen, now);
}
