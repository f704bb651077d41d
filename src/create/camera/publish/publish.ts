import { apiClient } from '#/core/net/apiClient';
import { type HttpError, isDropped } from '#/core/net/http';
import { currentUserId } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { alert, toast } from '#/core/tell';
import { renderedBody } from './bodies';
import type { Submission } from './records';
import { type SheetKind, wordsOf } from './roads';
import { upload } from './upload';

const refused = (body: unknown) =>
  toast({ type: 'error', title: wordsOf(body, 'message') || 'Your reel was not posted', position: 'bottom' });

/** Sends what a sheet holds and tells the user how it went. True when it was posted. */
export async function publish(sheet: SheetKind, held: Omit<Submission, 'userId'>, onProgress: (part: number) => void) {
  const userId = await currentUserId();
  if (!userId) return sheet.noUser && alert(...sheet.noUser);
  if (sheet.noMedia && !held.imageurl) return alert(...sheet.noMedia);

  const sent = { ...held, userId };
  const { path, parts, accepted, posted, failed } = sheet.road(sent);
  try {
    const answer = await (parts
      ? upload(path, parts, onProgress)
      : apiClient.post(path, renderedBody(sent, await storage.get('output'))));
    if (accepted && wordsOf(answer, 'message') !== accepted) return refused(answer);
  } catch (error) {
    if (isDropped(error)) return;
    const said = failed(error);
    return said ? alert(...said) : refused((error as HttpError).data);
  }
  if (posted) toast({ type: 'success', title: posted, position: 'bottom' });
  return true;
}
