import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { type Query, withQuery } from '#/core/net/apiPath';
import { directData } from '#/core/net/direct';
import { messageOf } from '#/core/net/errors';
import { formParts } from '#/core/net/formParts';
import { accepted } from '#/core/net/http';
import { group, number, rowsOf } from '#/core/net/schemas';
import type { Page } from '#/core/usePagedList';
import type { LocalFile } from '#/platform/filePart';
import { CvRecord, IndustryType, JobCategory, JobMatch, JobPost, JobTypeCount, SavedCv } from './records';

/** Browsing tells the server nothing about the user. */
const plain = (path: string, query: Query, signal: AbortSignal) => directData(withQuery(path, query), { signal });

const signed = async (path: string, params: Query, signal: AbortSignal) =>
  (await apiClient.get(path, { params, signal })).data;

const ALL = { page: 1, limit: 100 };

const listed = <Row extends v.GenericSchema>(row: Row, answer: unknown) =>
  v.parse(rowsOf(row), (answer as { data?: unknown } | null)?.data);

const JobListPage = group({ users: v.optional(rowsOf(JobPost), []), totalPages: number });

interface JobFilter {
  category?: string;
  minimumeducationlevel?: string;
  employementtype?: string;
}

const CV_PATHS = {
  basicinfo: 'basicinfo',
  qualification: 'add-qualification',
  experience: 'add-experience',
  certificate: 'add-certificates',
  portfolio: 'add-portfolio',
};
export type CvSection = keyof typeof CV_PATHS;

export const jobsApi = {
  categories: async (signal: AbortSignal, as: 'anybody' | 'user' = 'user') =>
    v.parse(rowsOf(JobCategory), await (as === 'user' ? signed : plain)('/apis/job/getlist', ALL, signal)),

  counts: async (by: 'categorybyeducation' | 'getJobtype', signal: AbortSignal) =>
    v.parse(rowsOf(JobTypeCount), await plain(`/apis/job/${by}`, ALL, signal)),

  async jobs(page: number, filter: JobFilter, signal: AbortSignal): Promise<Page<JobPost>> {
    const answer = await plain('/apis/job/getjoblist', { page, limit: 10, ...filter }, signal);
    const { users, totalPages } = v.parse(JobListPage, answer);
    return { rows: users, next: page < totalPages ? page + 1 : undefined };
  },

  job: async (_id: string, signal: AbortSignal) =>
    v.parse(JobListPage, await plain('/apis/job/getjoblist', { ...ALL, _id }, signal)).users.at(0) ?? null,

  search: async (search: string, signal: AbortSignal) =>
    listed(JobMatch, await plain('/apis/job/searchjobtitle', { page: 1, limit: 10, search }, signal)),

  /** Gives the server's words. */
  apply: async (jobId: string, userId: string) =>
    messageOf((await accepted(apiClient.post('/apis/job/apply', { jobId, userId }))).data),

  industries: async (signal: AbortSignal) => listed(IndustryType, await signed('/apis/job/getindstrytype', {}, signal)),

  post: (job: object) => accepted(apiClient.post('/apis/job/jobpost', job)),

  candidates: async (signal: AbortSignal) =>
    listed(CvRecord, await signed('/apis/job/get-cv-approval', { page: 1, limit: 10 }, signal)),

  /** An answer without a list fails: taken for "no CV", it would let the form save over the real one. */
  async ownCv(userid: string, signal: AbortSignal) {
    const answer = await signed('/apis/job/get-cv-approval', { page: 1, limit: 1, userid }, signal);
    return v.parse(v.object({ data: v.array(CvRecord) }), answer).data.at(0);
  },

  /** Gives the whole CV, where the answer holds it. */
  async saveSection(userid: string, section: CvSection, values: object | null) {
    const { data } = await accepted(apiClient.post(`/apis/job/${CV_PATHS[section]}`, { userid, [section]: values }));
    return v.parse(SavedCv, data).data;
  },

  async sendDigitalProfile(userid: string, file: LocalFile, signal: AbortSignal) {
    const form = await formParts([
      ['userid', userid],
      ['file', file],
    ]);
    await accepted(apiClient.post('/apis/job/add-digital-profile', form, { signal }));
  },

  /** Whether the server has taken it. */
  async sendCvPhoto(userid: string, photo: LocalFile) {
    const form = await formParts([
      ['userid', userid],
      ['images', photo],
    ]);
    const { data } = await apiClient.post('/apis/auth/cv-picture-update', form);
    return !!(data as { userdata?: unknown } | null)?.userdata;
  },
};
