/*
 * Carries out what a card's menu asks for and tells the viewer the outcome. Hiding and deleting
 * take the post off the screen before the request and put it back if that fails, unless the
 * request was dropped.
 */
import { HttpError, isDropped } from '#/core/net/http';
import { confirm, toast, toastFailure } from '#/core/tell';
import { deletePost, hidePost, savePost } from '../postApi';
import { bringPostBack, removePost } from '../removedPosts';

/** Hides a post from the viewer, at once. */
export async function hideThisPost(postId: string, userId?: string) {
  removePost(postId);
  try {
    await hidePost(postId, userId);
  } catch (error) {
    // The goal is reached already, so the post stays away without a message.
    const hiddenAlready = error instanceof HttpError && error.status === 409;
    if (hiddenAlready || isDropped(error)) return;
    bringPostBack(postId);
    toast({ type: 'error', title: 'Could not hide that post' });
  }
}

/** Asks first; `onDeleted` is called once the post is gone. */
export async function deleteThisPost(postId: string, userId?: string, onDeleted?: (postId: string) => void) {
  const sure = await confirm(
    'Delete this post?',
    "It will be removed from your wall and from everyone's timeline.",
    'Delete',
  );
  // Nothing has been touched yet, so a "no" needs no undoing.
  if (!sure) return;
  removePost(postId);
  try {
    await deletePost(postId, userId);
  } catch (error) {
    if (isDropped(error)) return;
    bringPostBack(postId);
    toastFailure(error, '', { title: 'Could not delete that post' });
    return;
  }
  toast({ type: 'success', title: 'Post deleted' });
  onDeleted?.(postId);
}

/**
 * Failures aren't caught here; they reach the caller as a rejected promise.
 */
export async function saveThisPost(postId: string, userId: string) {
  const detail = await savePost(postId, userId);
  toast({ type: 'success', title: 'Save in Timeline', detail, position: 'top', time: 2000 });
}
