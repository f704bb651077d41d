/*
 * Lets the signed-in person report things, hide posts and block other people. The routes share
 * three stores: a list of reports kept here, the hidden posts kept with the feed, and the blocks
 * kept in relations. A report may end in a block, so that both ways of blocking go through the
 * same function and cut the same ties. Reading routes filter by the caller's own id, so nobody is
 * shown another person's reports.
 */
import * as v from 'valibot';
import { id, optional, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { newId, type Person, roomState, type World } from '../core/world';
import { addTo, postOf, posts } from '../feed/posts';
import { messageById } from '../messenger/conversations';
import { block, relations, summaryOf, targetOf } from './relations';

const reasons = [
  ['spam', 'Spam or misleading'],
  ['harassment', 'Bullying or harassment'],
  ['hate', 'Hate speech or symbols'],
  ['violence', 'Violence or dangerous acts'],
  ['nudity', 'Nudity or sexual content'],
  ['fraud', 'Fraud or a scam'],
  ['impersonation', 'Pretending to be somebody else'],
  ['selfHarm', 'Somebody may be in danger'],
  ['other', 'Something else'],
].map(([id, label]) => ({ id, label }));
/** The message menu has reasons of its own, and sends their words. */
const messageReasons = [
  'Harassment or bullying',
  'Threats or violence',
  'Hate speech',
  'Spam or scam',
  'Sexual content',
  'Something else',
];
const targetTypes = ['post', 'reel', 'story', 'comment', 'user', 'message', 'group'];

/**
 * The newest stands first, because new reports are put at the front. The list of the caller's own
 * reports relies on that order.
 */
const reports = roomState(
  () =>
    [] as {
      _id: string;
      by: string;
      targetType: string;
      targetId: string;
      reason: string;
      status: string;
      createdAt: string;
    }[],
);

/**
 * One direction only: the ids that this person has blocked. Who has blocked them comes from
 * `blocks.to`.
 */
const blockedBy = (world: World, me: Person) => relations(world).blocks.from(me._id);

export const routes: Routes = asMyself({
  'GET /apis/safety/report-reasons': () => ({ success: true, reasons, targetTypes }),

  'POST /apis/safety/report': withInput(
    {
      targetType: v.picklist(targetTypes, 'Say what you want to report'),
      targetId: v.message(id, 'Say what you want to report'),
      reason: v.picklist([...reasons.map((one) => one.id), ...messageReasons], 'Choose a reason'),
      block: optional(v.boolean()),
    },
    ({ world, me, input: { targetType, targetId, reason, block: andBlock } }) => {
      // The post that comes back is dropped: the call stands here for its check of the id and the
      // caller.
      if (['post', 'reel', 'story'].includes(targetType)) postOf(world, me, targetId);
      if (targetType === 'user' && (!world.person(targetId) || targetId === me._id))
        refuse(404, 'This account does not exist');
      if (targetType === 'message' && messageById(world, me, targetId).message.msgByUserId === me._id)
        refuse(400, 'This is your own message');
      const all = reports(world);
      // The reason and the type don't count: a second report of the same target by the same person
      // adds no row, and the first reason stays.
      const duplicate = all.some((one) => one.by === me._id && one.targetId === targetId);
      if (!duplicate)
        all.unshift({
          _id: newId(),
          by: me._id,
          targetType,
          targetId,
          reason,
          status: 'open',
          createdAt: new Date().toISOString(),
        });
      // Outside the duplicate check, so somebody who reported first without blocking can still
      // block by reporting again.
      if (andBlock && targetType === 'user') block(world, me._id, targetId);
      return { success: true, duplicate, message: 'Thank you. We will look at it.' };
    },
  ),

  'GET /apis/safety/my-reports': ({ world, me, query }) => {
    const { rows, ...page } = pageOf(
      reports(world).filter((one) => one.by === me._id),
      query,
    );
    return { success: true, ...page, rows };
  },

  'GET /apis/safety/report-status': ({ world, me, query }) => {
    const report = reports(world).find((one) => one.by === me._id && one.targetId === query.targetId);
    return { success: true, reported: !!report, status: report?.status };
  },

  'POST /apis/safety/hide-post': withInput({ postId: id }, ({ world, me, input }) => {
    const post = postOf(world, me, input.postId);
    if (post.author === me._id) refuse(400, 'This is your own post');
    // `addTo` tells whether the id was new, which is how a second attempt gets its 409.
    if (!addTo(posts(world).hidden, me._id, post._id)) refuse(409, 'This post is hidden already');
    return { success: true };
  }),

  'POST /apis/safety/block': withInput({ targetId: id }, (call) => {
    // `targetOf` refuses the caller's own id, unknown and hidden accounts, and anybody who has
    // blocked the caller. Blocking also ends follows, requests and close friendship in both
    // directions.
    block(call.world, call.me._id, targetOf(call)._id);
    return { success: true };
  }),

  'POST /apis/safety/unblock': withInput({ targetId: id }, ({ world, me, input }) => {
    // Removes the caller's own block and nothing else: a block from the other side stays, and
    // follows that were cut don't come back.
    if (!relations(world).blocks.remove(me._id, input.targetId)) refuse(404, 'You haven’t blocked this account');
    return { success: true };
  }),

  'GET /apis/safety/blocked': ({ world, me }) => {
    // Uses `summaryOf`, because `seenBy` would blank the picture and bio of a blocked person. Ids
    // without a person drop out before the total is taken.
    const rows = blockedBy(world, me)
      .flatMap((id) => world.person(id) ?? [])
      .map(summaryOf);
    return { success: true, total: rows.length, rows };
  },

  'GET /apis/safety/blocked-ids': ({ world, me }) => {
    // Two people can block each other, and the set then keeps that id once.
    const ids = [...new Set([...blockedBy(world, me), ...relations(world).blocks.to(me._id)])];
    return { success: true, total: ids.length, ids };
  },

  'GET /apis/safety/block-status': withInput({ targetId: id }, ({ world, me, input: { targetId } }) => ({
    success: true,
    blocked: relations(world).blocks.has(me._id, targetId),
    blockedBy: relations(world).blocks.has(targetId, me._id),
  })),
});
