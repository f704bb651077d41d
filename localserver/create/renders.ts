import { refuse } from '../core/request';
import { newId, type Person, roomState, type World } from '../core/world';
import type { Medium } from '../feed/model';

export const outcomes = ['completed', 'failed', 'not_found'] as const;

interface Plan {
  outcome: (typeof outcomes)[number];
  seconds: number;
}

interface Job {
  owner: string;
  medium: Medium;
  outcome: Plan['outcome'];
  endsAt: number;
}

export const USUAL_JOB: Plan = { outcome: 'completed', seconds: 4 };

/** What the server has made, or is making, of people's photos. `planned` says how the coming jobs fare. */
export const renders = roomState(() => ({ jobs: new Map<string, Job>(), planned: [] as Plan[] }));

export function startJob(world: World, me: Person, medium: Medium, plan?: Plan) {
  const { jobs, planned } = renders(world);
  const { outcome, seconds } = plan ?? planned.shift() ?? USUAL_JOB;
  const jobId = newId();
  jobs.set(jobId, { owner: me._id, medium, outcome, endsAt: Date.now() + seconds * 1000 });
  return jobId;
}

const statusOf = ({ outcome, endsAt }: Job) => (Date.now() < endsAt ? 'processing' : outcome);

export const outputOf = (medium: Medium) => `/${medium.url}`;

export function jobStatus(world: World, me: Person, jobId: string) {
  const job = renders(world).jobs.get(jobId);
  if (job?.owner !== me._id) return { status: 'not_found' };
  const status = statusOf(job);
  return { status, output: status === 'completed' ? outputOf(job.medium) : undefined };
}

/** People publish only what was rendered for them. */
export function renderedMedium(world: World, me: Person, output: string) {
  const job = [...renders(world).jobs.values()].find(
    (one) => one.owner === me._id && statusOf(one) === 'completed' && outputOf(one.medium) === output,
  );
  return job?.medium ?? refuse(404, 'This video is no longer available');
}
