import { asMyself, json, refuse, type Routes } from '../core/request';
import { newId, roomState } from '../core/world';

const categories = ['Creator', 'Business', 'Journalist', 'Athlete', 'Artist', 'Public figure', 'Organisation'];

interface Application {
  status: 'pending' | 'rejected';
  request: Record<string, unknown>;
  submittedAt: string;
  reviewNote?: string;
}

const applications = roomState(() => new Map<string, Application>());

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

    'POST /apis/verification/apply': ({ world, me, body, files }) => {
      if (me.verifiedBadge) refuse(409, 'Your account is verified already');
      if (applications(world).get(me._id)?.status === 'pending') refuse(409, 'Your request is being looked at');
      const { fullName, category, knownAs, country, idDocumentType, notes } = body;
      if (!String(fullName ?? '').trim() || !categories.includes(category))
        refuse(400, 'Give your full name and a category');
      if (!files.length || files.length > 3) refuse(400, 'Add one to three pictures of your document');
      const referenceLinks = json(body.referenceLinks) ?? [];
      applications(world).set(me._id, {
        status: 'pending',
        request: { _id: newId(), fullName, category, knownAs, country, idDocumentType, notes, referenceLinks },
        submittedAt: new Date().toISOString(),
      });
      return { success: true, message: 'Your request has been sent. We usually answer within a week.' };
    },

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
