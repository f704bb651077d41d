/*
 * Lets people ask for the verified badge, follow their request and withdraw it, and tells which
 * accounts have the badge. A world has one map of requests, keyed by person, and the handlers read
 * and change it directly. A request starts as pending; the decision is written into the same map
 * from outside these routes, while the badge itself is a field of the person.
 */
import * as v from 'valibot';
import { jsonText, list, LONG_TEXT, optional, requiredText, text, withInput } from '../core/input';
import { asMyself, refuse, type Routes } from '../core/request';
import { DAY } from '../core/time';
import { newId, roomState } from '../core/world';

const categories = ['creator', 'public_figure', 'business', 'news', 'sports', 'entertainment', 'other'];
const documentTypes = ['passport', 'national_id', 'driving_licence', 'trade_licence', 'other'];

interface Application {
  status: 'pending' | 'approved' | 'rejected';
  request: Record<string, unknown> & { submittedAt: string; reviewNote?: string };
}

/**
 * Holds at most one request for each person. The entries are live objects: whoever gets one from
 * here and changes its status or note changes what the person sees.
 */
export const badgeRequests = roomState((world) => {
  // `days` is how long ago the request was sent. `more` is spread last, so it can replace the
  // common fields as well as add to them.
  const sent = (name: string, status: Application['status'], days: number, more: object): [string, Application] => {
    const person = world.findByLogin(`${name}@plendi.example`)!;
    const submittedAt = new Date(Date.now() - days * DAY).toISOString();
    const request = { fullName: person.name, country: 'United Arab Emirates', idDocumentType: 'passport', submittedAt };
    return [person._id, { status, request: { ...request, ...more } }];
  };
  return new Map([
    sent('luca', 'approved', 120, { category: 'creator' }),
    sent('amina', 'pending', 2, { category: 'entertainment' }),
    sent('kwame', 'rejected', 9, {
      category: 'sports',
      knownAs: 'Coach Kwame',
      referenceLinks: ['https://little-falcons.example/coaches'],
      reviewNote: 'The photo of your passport is too blurred to read.',
    }),
  ]);
});

const applicationForm = {
  fullName: requiredText('Give your full name and a category'),
  category: v.picklist(categories, 'Give your full name and a category'),
  knownAs: optional(text()),
  country: optional(text()),
  idDocumentType: optional(v.picklist(documentTypes)),
  notes: optional(text(LONG_TEXT)),
  referenceLinks: jsonText(v.nullish(list(text(2000), 5), [])),
};

export const routes: Routes = asMyself(
  {
    'GET /apis/verification/my-status': ({ world, me }) => {
      const applied = badgeRequests(world).get(me._id);
      return {
        success: true,
        verified: me.verifiedBadge,
        status: applied?.status ?? 'none',
        canApply: !me.verifiedBadge && applied?.status !== 'pending',
        categories,
        request: applied?.request,
      };
    },

    'POST /apis/verification/apply': withInput(applicationForm, ({ world, me, input, files }) => {
      // Each refusal ends the call, so nothing is stored unless all three checks pass.
      if (me.verifiedBadge) refuse(409, 'Your account is verified already');
      if (badgeRequests(world).get(me._id)?.status === 'pending') refuse(409, 'Your request is being looked at');
      if (!files.length || files.length > 3) refuse(400, 'Add one to three pictures of your document');
      // Replaces an earlier request that was decided, together with its review note.
      badgeRequests(world).set(me._id, {
        status: 'pending',
        request: { _id: newId(), ...input, submittedAt: new Date().toISOString() },
      });
      return { success: true, message: 'Your request has been sent. We usually answer within a week.' };
    }),

    'POST /apis/verification/withdraw': ({ world, me }) => {
      // Only a waiting request can be withdrawn; a decided one stays on record. After the deletion
      // the status is "none" again.
      if (badgeRequests(world).get(me._id)?.status !== 'pending') refuse(409, 'No request of yours is waiting');
      badgeRequests(world).delete(me._id);
      return { success: true };
    },

    'GET /apis/verification/badge': ({ world, query }) => ({
      success: true,
      badges: Object.fromEntries(
        (query.userIds ?? '')
          .split(',')
          .flatMap((id) => world.person(id) ?? [])
          .map((person) => [person._id, person.verifiedBadge]),
      ),
    }),
  },
  'userid',
);
