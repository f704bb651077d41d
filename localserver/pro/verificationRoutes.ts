import * as v from 'valibot';
import { jsonText, list, LONG_TEXT, optional, requiredText, text, withInput } from '../core/input';
import { asMyself, refuse, type Routes } from '../core/request';
import { newId, roomState } from '../core/world';

const categories = ['Creator', 'Business', 'Journalist', 'Athlete', 'Artist', 'Public figure', 'Organisation'];

interface Application {
  status: 'pending' | 'rejected';
  request: Record<string, unknown>;
  submittedAt: string;
  reviewNote?: string;
}

const applications = roomState(() => new Map<string, Application>());

const applicationForm = {
  fullName: requiredText('Give your full name and a category'),
  category: v.picklist(categories, 'Give your full name and a category'),
  knownAs: optional(text()),
  country: optional(text()),
  idDocumentType: optional(text()),
  notes: optional(text(LONG_TEXT)),
  referenceLinks: jsonText(v.nullish(list(text(2000), 20), [])),
};

export const routes: Routes = asMyself(
  {
    'GET /apis/verification/my-status': ({ world, me }) => {
      const applied = applications(world).get(me._id);
      return {
        success: true,
        verified: me.verifiedBadge,
        status: applied?.status ?? 'none',
        canApply: !me.verifiedBadge && applied?.status !== 'pending',
        categories,
        request: applied?.request,
        submittedAt: applied?.submittedAt,
        reviewNote: applied?.reviewNote,
      };
    },

    'POST /apis/verification/apply': withInput(applicationForm, ({ world, me, input, files }) => {
      if (me.verifiedBadge) refuse(409, 'Your account is verified already');
      if (applications(world).get(me._id)?.status === 'pending') refuse(409, 'Your request is being looked at');
      if (!files.length || files.length > 3) refuse(400, 'Add one to three pictures of your document');
      applications(world).set(me._id, {
        status: 'pending',
        request: { _id: newId(), ...input },
        submittedAt: new Date().toISOString(),
      });
      return { success: true, message: 'Your request has been sent. We usually answer within a week.' };
    }),

    'POST /apis/verification/withdraw': ({ world, me }) => {
      if (!applications(world).delete(me._id)) refuse(404, 'There is no request');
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
