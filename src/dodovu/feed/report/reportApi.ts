import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { rowsOf } from '#/core/net/schemas';
import { storedUser } from '#/core/session/storedUser';

const ReportReason = v.object({ id: v.string(), label: v.string() });
type ReportReason = v.InferOutput<typeof ReportReason>;

/** What can be chosen while the server doesn't name its own reasons. */
const usualReasons: ReportReason[] = [
  { id: 'spam', label: 'Spam or misleading' },
  { id: 'harassment', label: 'Bullying or harassment' },
  { id: 'hate', label: 'Hate speech or symbols' },
  { id: 'violence', label: 'Violence or dangerous acts' },
  { id: 'other', label: 'Something else' },
];

export const reportReasons = () =>
  apiClient.get('/apis/safety/report-reasons').then(
    ({ data }) => v.parse(v.object({ reasons: rowsOf(ReportReason) }), data).reasons,
    () => usualReasons,
  );

interface SafetyReport {
  targetType: string;
  targetId: string;
  /** A reason's id. */
  reason: string;
  block: boolean;
}

export async function sendReport(report: SafetyReport) {
  const user = await storedUser();
  await apiClient.post('/apis/safety/report', { userId: user?._id ?? null, ...report });
}
