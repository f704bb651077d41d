import * as v from 'valibot';
import { group, id, maybe, maybeText, number, rowsOf, text, typed } from '#/core/net/schemas';

const JobSubcategory = v.object({ _id: id, slug: text, title: text });

export const JobCategory = v.object({
  ...JobSubcategory.entries,
  jobCount: number,
  subcategories: v.optional(rowsOf(JobSubcategory), []),
});
export type JobCategory = v.InferOutput<typeof JobCategory>;

export const JobTypeCount = v.object({ title: text, icon: text, count: number });
export type JobTypeCount = v.InferOutput<typeof JobTypeCount>;

export const IndustryType = v.object({ slug: text, title: text });

export const JobMatch = v.object({ jobtitle: text, category: text });

export const JobPost = v.object({
  _id: id,
  jobtitle: text,
  companyname: text,
  hidecompany: text,
  companycity: text,
  companyaddress: text,
  industrytype: text,
  jobdescription: text,
  employementtype: text,
  minimumworkingexperience: text,
  minimumeducationlevel: text,
  monthlysalary: v.fallback(
    v.pipe(
      v.union([v.string(), v.array(v.string())]),
      v.transform((salary) => [salary].flat().filter(Boolean)),
    ),
    [],
  ),
  createdAt: text,
});
export type JobPost = v.InferOutput<typeof JobPost>;

const texts = v.optional(rowsOf(v.string()), []);

/** The keys stand in the order in which they are sent. */
export const CvBasicInfo = group({
  firstname: text,
  middlename: text,
  lastname: text,
  title: text,
  emailid: text,
  phoneno: typed,
  gender: text,
  dateofbirth: text,
  languages: texts,
  nationality: text,
  currentcity: text,
  visastatus: text,
  careerlevel: text,
  desiredSalary: typed,
  skills: texts,
});
export type CvBasicInfo = v.InferOutput<typeof CvBasicInfo>;

const entries = <Fields extends v.ObjectEntries>(fields: Fields) => v.optional(rowsOf(v.object(fields)), []);

export const CvRecord = v.object({
  profileimage: maybeText,
  basicinfo: CvBasicInfo,
  qualification: entries({
    degree: text,
    specialization: text,
    university: text,
    country: text,
    startYear: typed,
    endYear: typed,
  }),
  experience: entries({ jobtitle: text, companyname: text, fromDate: text, toDate: text }),
  certificate: entries({ coursename: text, org: text }),
  portfolio: entries({ projectname: text, projectlink: text }),
});
export type CvRecord = v.InferOutput<typeof CvRecord>;

export const SavedCv = group({ data: maybe(CvRecord) });
