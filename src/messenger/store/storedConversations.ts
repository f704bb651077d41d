import * as v from 'valibot';
import { rowsOf } from '#/core/net/schemas';
import { currentUserId, onUserChange } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import type { Sql } from '#/platform/database';
import { chatDatabase, putRows } from './chatDatabase';
import { Conversation, ConversationGroup } from './conversation';

const OWNER = 'messenger-conversations-owner';

const forget = (sql: Sql = chatDatabase) => sql.run('DELETE FROM conversations');

onUserChange(() => void forget().catch(() => undefined));

/**
 * Empties the table when it was filled for somebody else, and says whether `me` is the one signed in. Its owner is
 * stored, because the user can change in a run of the app that never opens the messenger.
 */
async function claim(me: string) {
  if (!me || me !== (await currentUserId())) return false;
  if (me !== (await storage.get(OWNER))) {
    await forget();
    await storage.keep(OWNER, me);
  }
  return true;
}

/** Keeps the list that the server gave `me`, for when there is no network, in place of the one before. */
export async function saveToSQLite(me: string, conversations: Conversation[]) {
  if (!(await claim(me))) return;
  const rows = conversations.map(({ _id, type, partner, group, lastMsg, sender, receiver, updatedAt, createdAt }) => ({
    _id,
    type,
    partner_id: partner?._id ?? '',
    partner_name: partner?.name ?? '',
    xgroupid: group?._id ?? null,
    group_info: group ? JSON.stringify(group) : null,
    last_msg_id: lastMsg?._id ?? '',
    // Without a network nothing would take a disappearing message's words out again.
    last_msg_text: lastMsg?.expiresAt ? '' : (lastMsg?.text ?? ''),
    last_msg_messagetype: lastMsg?.messagetype ?? null,
    last_msg_seen: !!lastMsg?.seen,
    updatedAt,
    sender_id: sender?._id ?? '',
    sender_name: sender?.name ?? '',
    receiver_id: receiver?._id ?? '',
    receiver_name: receiver?.name ?? '',
    createdAt,
  }));
  await chatDatabase.transaction(async (sql) => {
    await forget(sql);
    await putRows(sql, 'conversations', rows);
  });
}

const GroupInfo = v.fallback(v.optional(v.pipe(v.string(), v.parseJson(), ConversationGroup)), undefined);

/** The newest first, without people's pictures and unread counts. */
export async function loadOfflineConversations(me: string): Promise<Conversation[]> {
  if (!(await claim(me))) return [];
  const rows = await chatDatabase.all<Record<string, unknown>>('SELECT * FROM conversations ORDER BY updatedAt DESC');
  return v.parse(
    rowsOf(Conversation),
    rows.map((row) => ({
      ...row,
      partner: { _id: row.partner_id, name: row.partner_name },
      sender: { _id: row.sender_id, name: row.sender_name },
      receiver: { _id: row.receiver_id, name: row.receiver_name },
      group: v.parse(GroupInfo, row.group_info),
      lastMsg: row.last_msg_id && {
        _id: row.last_msg_id,
        text: row.last_msg_text,
        messagetype: row.last_msg_messagetype,
        seen: !!row.last_msg_seen,
        createdAt: row.updatedAt,
      },
    })),
  );
}
