import { database, type Sql, type SqlValue } from '#/platform/database';

/** A disappearing message. SQLite finds them at once where a statement has exactly this among its conditions. */
export const IS_TIMED = `metadata LIKE '%"expiresAt"%'`;

/** The phone's copy of conversations and messages. The first call opens it. */
export const chatDatabase = database('chatApp.db', async (sql) => {
  await sql.run(`CREATE TABLE IF NOT EXISTS conversations (
    _id TEXT PRIMARY KEY, type TEXT, partner_id TEXT, partner_name TEXT, last_msg_id TEXT,
    last_msg_clientMessageId TEXT, last_msg_messagetype TEXT, last_msg_msgByUserId TEXT, last_msg_deliveredTo TEXT,
    last_msg_seenBy TEXT, xgroupid TEXT, group_info TEXT, last_msg_text TEXT, last_msg_seen INTEGER, updatedAt TEXT,
    sender_id TEXT, sender_name TEXT, receiver_id TEXT, receiver_name TEXT, createdAt TEXT)`);
  await sql.run(`CREATE TABLE IF NOT EXISTS messages (
    id TEXT PRIMARY KEY, mongoId TEXT, convoId TEXT, sender TEXT, receiver TEXT, text TEXT, imageUrl TEXT,
    audioUrl TEXT, videoUrl TEXT, status TEXT, type TEXT, createdAt TEXT, msgByUserId TEXT, messagetype TEXT,
    deliveredTo TEXT, seenBy TEXT, replyTo TEXT, forwardedFrom TEXT, isForwarded INTEGER)`);
  const columns = await sql.all<{ name: string }>('PRAGMA table_info(messages)');
  for (const added of ['metadata', 'uploads'])
    if (!columns.some(({ name }) => name === added)) await sql.run(`ALTER TABLE messages ADD COLUMN ${added} TEXT`);
  await sql.run('CREATE INDEX IF NOT EXISTS messages_mongoId ON messages (mongoId)');
  await sql.run('CREATE INDEX IF NOT EXISTS messages_chat ON messages (sender, receiver, createdAt)');
  await sql.run('CREATE INDEX IF NOT EXISTS messages_status ON messages (status, sender, receiver)');
  await sql.run(`CREATE INDEX IF NOT EXISTS messages_timed ON messages (id) WHERE ${IS_TIMED}`);
  // Their acknowledgements were awaited by a process that has ended.
  await sql.run("UPDATE messages SET status = 'pending' WHERE status = 'sending'");
});

/** Stores rows, each in place of the one with its key. All in one statement: a busy phone takes its time for each. */
export async function putRows(sql: Sql, table: 'conversations' | 'messages', rows: Record<string, SqlValue>[]) {
  if (!rows.length) return;
  const columns = Object.keys(rows[0]);
  await sql.run(
    `INSERT OR REPLACE INTO ${table} (${columns}) SELECT ${columns.map((name) => `value ->> '${name}'`)} FROM json_each(?)`,
    [JSON.stringify(rows)],
  );
}
