import { logFailure } from '#/core/net/errors';
import type { Sql } from '#/platform/database';
import { files } from '#/platform/files';
import { chatDatabase, IS_TIMED, putRows } from './chatDatabase';
import {
  type ChatMessage,
  type ChatMessageStatus,
  formatImages,
  furtherStatus,
  messageExtras,
  type MessageIds,
  saysTheSame,
  withServerCopy,
} from './message';
import type { ChatKey } from './serverMessage';

type Row = Omit<ChatMessage, 'imageUrl' | 'isForwarded'> & { imageUrl: string; isForwarded: number; metadata: string };

/** On iOS the app's folder moves with every update. */
const current = (address: string) => (address.startsWith('file:') ? files.kept(address).uri : address);

const fromRow = (row: Row): ChatMessage => ({
  ...messageExtras(row),
  id: row.id,
  mongoId: row.mongoId,
  sender: row.sender,
  receiver: row.receiver,
  msgByUserId: row.msgByUserId,
  type: row.type,
  messagetype: row.messagetype,
  text: row.text,
  imageUrl: formatImages(row.imageUrl).map(current),
  audioUrl: current(row.audioUrl),
  videoUrl: row.videoUrl,
  status: row.status === 'sending' ? 'pending' : row.status,
  createdAt: row.createdAt,
  replyTo: row.replyTo,
  forwardedFrom: row.forwardedFrom,
  isForwarded: !!row.isForwarded,
});

const write = (sql: Sql, ...messages: ChatMessage[]) =>
  putRows(
    sql,
    'messages',
    messages.map((message) => ({
      id: message.id,
      mongoId: message.mongoId,
      convoId: `${message.sender}_${message.receiver}`,
      sender: message.sender,
      receiver: message.receiver,
      text: message.text,
      imageUrl: message.imageUrl.length ? JSON.stringify(message.imageUrl) : '',
      audioUrl: message.audioUrl,
      videoUrl: message.videoUrl,
      status: message.status,
      type: message.type,
      createdAt: message.createdAt,
      msgByUserId: message.msgByUserId,
      messagetype: message.messagetype,
      replyTo: message.replyTo,
      forwardedFrom: message.forwardedFrom,
      isForwarded: message.isForwarded,
      metadata: JSON.stringify(messageExtras(message)),
    })),
  );

/** `sameMessage`, in SQL. */
async function copiesOf(sql: Sql, messages: MessageIds[]) {
  const ids = JSON.stringify(messages.flatMap(({ id, mongoId }) => [id, mongoId ?? id]));
  const rows = await sql.all<Row>(
    `SELECT * FROM messages WHERE id IN (SELECT value FROM json_each(?)) OR mongoId IN (SELECT value FROM json_each(?))`,
    [ids, ids],
  );
  return rows.map(fromRow);
}

async function erase(sql: Sql, messages: ChatMessage[]) {
  for (const { id, imageUrl, audioUrl } of messages) {
    await sql.run('DELETE FROM messages WHERE id = ?', [id]);
    for (const address of [...imageUrl, audioUrl]) files.forget(address);
  }
}

/** Says whether it is stored; it never fails. */
export const insertMessage = (message: ChatMessage) =>
  write(chatDatabase, message).then(
    () => true,
    (error) => (logFailure('Could not store a message', error), false),
  );

/**
 * Lays what the server sent over the rows that are stored, and with `add` stores the others too. Gives the rows that
 * there were, as they are now. It never fails.
 */
export const saveServerMessages = (messages: ChatMessage[], { add }: { add: boolean }) =>
  chatDatabase
    .transaction(async (sql) => {
      const rows = new Map<string, ChatMessage>();
      const note = (row: ChatMessage) => rows.set(row.id, row).set(row.mongoId ?? row.id, row);
      (await copiesOf(sql, messages)).forEach(note);
      const added: ChatMessage[] = [];
      const changed: ChatMessage[] = [];
      const joined = messages.flatMap((message) => {
        const held = rows.get(message.mongoId ?? message.id) ?? rows.get(message.id);
        if (!held && add) {
          added.push(message);
          note(message);
        }
        // Senders choose the client ids: one that is somebody else's must not take that row over.
        if (held?.sender !== message.sender) return [];
        const row = withServerCopy(held, message);
        if (!saysTheSame(held, row)) changed.push(row);
        return row;
      });
      await write(sql, ...added, ...changed);
      return joined;
    })
    .catch((error): ChatMessage[] => (logFailure('Could not store messages', error), []));

/** Changes the row with that client id or server id. */
export const updateMessageContent = (id: string, changes: Partial<ChatMessage>) =>
  chatDatabase.transaction(async (sql) => {
    const rows = await copiesOf(sql, [{ id, mongoId: null }]);
    await write(
      sql,
      ...rows.map((held) => ({
        ...held,
        ...changes,
        status: furtherStatus(held.status, changes.status ?? held.status),
      })),
    );
  });

/** For a row that the server doesn't have yet. Says whether there still is one: it may be deleted, or sent. */
export const updateMessageStatus = async (id: string, status: ChatMessageStatus) =>
  0 <
  (await chatDatabase.run("UPDATE messages SET status = ? WHERE id = ? AND status IN ('pending', 'sending')", [
    status,
    id,
  ]));

export async function markReceiptsLocally(serverIds: string[], status: 'delivered' | 'seen') {
  if (!serverIds.length) return;
  await chatDatabase.run(
    "UPDATE messages SET status = ? WHERE mongoId IN (SELECT value FROM json_each(?)) AND status IN ('sent', ?)",
    [status, JSON.stringify(serverIds), status === 'seen' ? 'delivered' : 'sent'],
  );
}

/** Deletes rows by either id, with their files on the phone. It never fails. */
export const deleteMessages = (messages: MessageIds[]) =>
  chatDatabase
    .transaction(async (sql) => erase(sql, await copiesOf(sql, messages)))
    .catch((error) => logFailure('Could not delete a stored message', error));

/** Of all chats: a message that has had its time shouldn't wait on the phone until somebody scrolls to it. */
export const deleteExpired = (now: number) =>
  chatDatabase.transaction(async (sql) => {
    const expired = await sql.all<Row>(
      `SELECT * FROM messages WHERE ${IS_TIMED} AND unixepoch(metadata ->> 'expiresAt') <= ?`,
      [now / 1000],
    );
    await erase(sql, expired.map(fromRow));
  });

const WRITTEN = 'type = ? AND sender = ? AND receiver = ?';
// What the partner wrote on this phone, signed in as himself, is here too: only what he has sent counts.
const RECEIVED = `${WRITTEN} AND status IN ('sent', 'delivered', 'seen')`;

const newest = (which: string) =>
  `SELECT * FROM (SELECT * FROM messages WHERE ${which} ORDER BY createdAt DESC LIMIT ?)`;

/** One page of a chat's rows, the newest first. Asked for in one, both directions would be read and sorted as a whole. */
export async function loadMessages({ me, partner, type }: ChatKey, size = 20, offset = 0) {
  const end = offset + size;
  const rows = await chatDatabase.all<Row>(
    `${newest(WRITTEN)} UNION ALL ${newest(RECEIVED)} ORDER BY createdAt DESC LIMIT ? OFFSET ?`,
    [type, me, partner, end, type, partner, me, end, size, offset],
  );
  return rows.map(fromRow);
}

/** The rows of a chat that no page of the server's history would bring. */
export async function loadUnsent({ me, partner, type }: ChatKey) {
  const rows = await chatDatabase.all<Row>(
    `SELECT * FROM messages WHERE ${WRITTEN} AND status IN ('pending', 'sending', 'failed')`,
    [type, me, partner],
  );
  return rows.map(fromRow);
}

/** A message of this chat, by either of its ids. */
export async function singleReplydata({ me, partner, type }: ChatKey, id: string): Promise<ChatMessage | undefined> {
  const rows = await chatDatabase.all<Row>(
    `SELECT * FROM messages WHERE (id = ? OR mongoId = ?) AND (${WRITTEN} OR ${RECEIVED})`,
    [id, id, type, me, partner, type, partner, me],
  );
  return rows.map(fromRow)[0];
}

/** Remembers where the server keeps the files of a message that waits, until its row is written anew as sent. */
export const saveUploads = ({ id, imageUrl, audioUrl }: ChatMessage) =>
  chatDatabase.run('UPDATE messages SET uploads = ? WHERE id = ?', [JSON.stringify({ imageUrl, audioUrl }), id]);

/** What that user wrote and the server doesn't have yet, the oldest first; with its addresses of files that it has. */
export async function getPendingMessages(sender: string) {
  const rows = await chatDatabase.all<Row & { uploads: string | null }>(
    "SELECT * FROM messages WHERE sender = ? AND status = 'pending' ORDER BY createdAt",
    [sender],
  );
  return rows.map((row): ChatMessage => ({ ...fromRow(row), ...JSON.parse(row.uploads ?? '{}') }));
}
