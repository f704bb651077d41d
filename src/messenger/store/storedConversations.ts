import * as v from 'valibot';
import { rowsOf } from '#/core/net/schemas';
import { currentUserId, onUserChange } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { chatDatabase } from './chatDatabase';
import { Conversation, ConversationGroup } from './conversation';

const OWNER = 'messenger-conversations-owner';

const forget = () => chatDatabase.run('DELETE FROM conversations');

onUserChange(() => void forget().catch(() => undefined));

/**
 * Empties the table when it was filled for somebody else, and says whether `me` is the one signed in. Its owner is
 * stored, because the user can change in a run of the app that never opens the messenger.
 */
async function claim(me: string) {
  if (!me || me !== (await currentUserId())) return false;
  if (me !== (await storage.get(OWNER))) {
    await forget();
    await storage.set(OWNER, me);
  }
  return true;
}

/** Keeps the list that the server gave `me`, for when there is no network. */
export async function saveToSQLite(me: string, conversations: Conversation[]) {
  if (!(await claim(me))) return;
  await chatDatabase.transaction(async (sql) => {
    for (const { _id, type, partner, group, lastMsg, sender, receiver, updatedAt, createdAt } of conversations) {
      await sql.run(
        `INSERT OR REPLACE INTO conversations (_id, type, partner_id, partner_name, xgroupid, group_info, last_msg_id,
          last_msg_text, last_msg_messagetype, last_msg_seen, updatedAt, sender_id, sender_name, receiver_id,
          receiver_name, createdAt) VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)`,
        [
          _id,
          type,
          partner?._id ?? '',
          partner?.name ?? '',
          group?._id ?? null,
          group ? JSON.stringify(group) : null,
          lastMsg?._id ?? '',
          // Without a network nothing would take a disappearing message's words out again.
          lastMsg?.expiresAt ? '' : (lastMsg?.text ?? ''),
          lastMsg?.messagetype ?? null,
          !!lastMsg?.seen,
          updatedAt,
          sender?._id ?? '',
          sender?.name ?? '',
          receiver?._id ?? '',
          receiver?.name ?? '',
          createdAt,
        ],
      );
    }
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
