import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { accepted } from '#/core/net/http';
import { id, rowsOf } from '#/core/net/schemas';
import { storedUser } from '#/core/session/storedUser';

const ReportReason = v.object({ id, label: v.string() });
type ReportReason = v.InferOutput<typeof ReportReason>;

/** What can be chosen while the server doesn't name its own reasons. */
const usualReasons: ReportReason[] = [
  { id: 'spam', label: 'Spam or misleading' },
  { id: 'harassment', label: 'Bullying or harassment' },
  { id: 'hate', label: 'Hate speech or symbols' },
  { id: 'violence', label: 'Violence or dangerous acts' },
  { id: 'other', label: 'Something else' },
];

/** An answer may leave the reasons out; one with something else in their place can't be read. */
const Reasons = v.object({
  reasons: v.pipe(
    v.nullish(v.array(v.unknown()), []),
    v.transform((rows) => v.parse(rowsOf(ReportReason), rows)),
  ),
});

export const reportReasons = () =>
  apiClient
    .get('/apis/safety/report-reasons')
    .then(({ data }) => v.parse(Reasons, data).reasons)
    .catch(() => usualReasons);

interface SafetyReport {
  targetType: string;
  targetId: string;
  /** A reason's id. */
  reason: string;
  block: boolean;
}

export async function sendReport(report: SafetyReport) {
  const user = await storedUser();
  await accepted(apiClient.post('/apis/safety/report', { userId: user?._id ?? null, ...report }));
}
