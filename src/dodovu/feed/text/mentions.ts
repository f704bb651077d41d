// Combining marks are none of these: a name that holds one ends before it, here as on the server.
export const HANDLE = '[\\p{L}\\p{N}_.]';

const typed = new RegExp(`(?<=^|\\s)@(${HANDLE}{0,30})$`, 'u');

/** What has been typed of a name after the at sign at the end of a text; none when the text doesn't end in a mention. */
export const activeMentionQuery = (text = '') => typed.exec(text)?.[1];

/** The text with its last, unfinished mention completed. */
export const insertMention = (text: string, handle: string) => text.replace(typed, () => `@${handle} `);
