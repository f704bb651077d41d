import { isAdmin, rankOf } from '../groups';
import type { GroupRole } from '../records';

export type MemberAction = 'transfer' | 'admin' | 'moderator' | 'member' | 'remove' | 'block';

/** What the viewer may do with somebody of that role. Those that name a role give it. */
export function memberActions(myRole: GroupRole | undefined, role: GroupRole): MemberAction[] {
  if (rankOf(role) >= rankOf(myRole)) return [];
  const admin = isAdmin({ myRole });
  const owner = myRole === 'owner';
  const allowed: Record<MemberAction, boolean> = {
    transfer: owner,
    admin: owner && role !== 'admin',
    moderator: admin && role !== 'moderator',
    member: admin && role !== 'member',
    remove: true,
    block: admin,
  };
  return (Object.keys(allowed) as MemberAction[]).filter((action) => allowed[action]);
}
