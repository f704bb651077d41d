/*
 * Serves a job portal: open routes list, search and count jobs, while signed-in routes post jobs,
 * apply for them and fill in a CV. They all work on the jobs, CVs and applications that `portal`
 * keeps for each world. Jobs on the open lists pass through `shown`, which strips fields, but the
 * counts run over the full records. Routes that write to a CV get it from `ownCv`, so whichever is
 * called first makes it and later ones change the same object.
 */
import * as v from 'valibot';
import { id, list, LONG_TEXT, text, withInput } from '../core/input';
import { asMyself, type OpenRoutes, pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import { saveUploads } from '../core/uploads';
import { newId, roomState, type World } from '../core/world';
import { categories, type Cv, EDUCATION, type Job, seedCvs, seedJobs } from './seed';

/** Jobs and CVs stand newest first. */
export const portal = roomState((world) => ({
  jobs: seedJobs(world),
  cvs: seedCvs(world),
  applications: [] as { jobId: string; userId: string }[],
}));

/**
 * One schema for each name. Splitting at any run of white space lets a long list of names continue
 * on the next line, but a blank at the very start or end would add a field with an empty name.
 */
const texts = (names: string) => Object.fromEntries(names.split(/\s+/).map((name) => [name, text()]));
const words = v.optional(list(text(), 50), []);

/** Anybody may read the list: what only the portal is told, and all that names a hidden company, stays out. */
function shown(job: Job) {
  // Only the exact value 'Yes' hides the company. The licence number and the owner's `userid` are
  // dropped for every job, whatever this says.
  const hidden =
    job.hidecompany === 'Yes' ? ['companyname', 'companyemail', 'phoneno', 'Writedetailsaboutcompany'] : [];
  return Object.fromEntries(
    Object.entries(job).filter(([key]) => ![...hidden, 'tradelicenseno', 'userid'].includes(key)),
  );
}

const count = (world: World, field: string, value: string) =>
  portal(world).jobs.filter((job) => job[field] === value).length;

/**
 * Titles and icons belong together by position, and ids start at 1: for the job types, 'Part Time'
 * gets id 2 and 'clock-outline'. Each title must be spelled as the jobs store it, because `count`
 * compares whole values.
 */
const counts = (world: World, field: string, titles: string[], icons: string[]) =>
  titles.map((title, index) => ({ id: index + 1, title, icon: icons[index], count: count(world, field, title) }));

export const openRoutes: OpenRoutes = {
  'GET /apis/job/getlist': ({ world }) =>
    categories.map((category) => ({ ...category, jobCount: count(world, 'category', category.slug) })),

  'GET /apis/job/categorybyeducation': ({ world }) =>
    counts(world, 'minimumeducationlevel', EDUCATION, [
      'book-open-outline',
      'school-outline',
      'school',
      'flask-outline',
    ]),

  'GET /apis/job/getJobtype': ({ world }) =>
    counts(world, 'employementtype', ['Full Time', 'Part Time'], ['', 'clock-outline']),

  'GET /apis/job/getjoblist': withInput(
    texts('category minimumeducationlevel employementtype _id'),
    ({ world, input, query }) => {
      // Empty filters drop out. With none left, `every` holds for each job and the whole list is
      // paged.
      const filters = Object.entries(input).filter(([, value]) => value);
      const found = portal(world).jobs.filter((job) => filters.every(([field, value]) => job[field] === value));
      const { rows, totalPages } = pageOf(found, query, 10);
      return { users: rows.map(shown), totalPages };
    },
  ),

  'GET /apis/job/searchjobtitle': withInput({ search: text() }, ({ world, input, query }) => {
    const wanted = input.search.toLowerCase();
    // Stripping comes before searching, so a hidden company can't be found out by searching for
    // its name. Its missing `companyname` joins as an empty string. The line breaks keep a word
    // from matching across the end of one field and the start of the next, and an empty search
    // matches every job.
    const found = portal(world)
      .jobs.map(shown)
      .filter((job) => [job.jobtitle, job.companyname, job.skills].join('\n').toLowerCase().includes(wanted));
    return { data: pageOf(found, query, 10).rows };
  }),
};

/** Made at its first save. */
function ownCv({ world, me }: SignedCall) {
  const { cvs } = portal(world);
  // A person has one CV, found by `userid`; a new one goes in front to keep the newest first. The
  // result is the stored object itself, so callers change it in place and save nothing back.
  if (!cvs.some((cv) => cv.userid === me._id))
    cvs.unshift({ _id: newId(), userid: me._id, qualification: [], experience: [], certificate: [], portfolio: [] });
  return cvs.find((cv) => cv.userid === me._id)!;
}

/**
 * Builds the route for one section. The entry arrives under the section's own name, such as {
 * certificate: { coursename, org } }. A null entry adds nothing, yet the answer still holds the
 * CV, which is made if there was none.
 */
const addTo = (section: 'qualification' | 'experience' | 'certificate' | 'portfolio', fields: v.ObjectEntries) =>
  withInput({ [section]: v.nullable(v.object(fields)) }, (call): { data: Cv } => {
    const [cv, entry] = [ownCv(call), call.input[section]];
    if (entry) cv[section].push({ _id: newId(), ...entry });
    return { data: cv };
  });

/**
 * `benefits` and `Benefits` are two separate fields: the first is a text, the second a list.
 */
const JobPost = {
  ...texts(`companyname jobrole industrytype employementtype remotejob minimumworkingexperience minimumeducationlevel
    monthlysalary gender category subcategory hidecompany companysize tradelicenseno companycity companyaddress phoneno
    companyemail cvrequired benefits`),
  jobtitle: text(),
  jobdescription: text(LONG_TEXT),
  Writedetailsaboutcompany: text(LONG_TEXT),
  skills: words,
  questions: words,
  languages: words,
  Benefits: words,
};

const BasicInfo = v.object({
  ...texts(`firstname middlename lastname title emailid phoneno gender dateofbirth nationality currentcity visastatus
    careerlevel desiredSalary`),
  languages: words,
  skills: words,
});

export const routes: Routes = asMyself(
  {
    'GET /apis/job/getindstrytype': () => ({ data: categories.map(({ title }) => ({ slug: title, title })) }),

    'POST /apis/job/jobpost': withInput(JobPost, ({ world, me, input }) => {
      if (!input.jobtitle) refuse(400, 'The job needs a title', { error: 'The job needs a title' });
      // The fields set here follow the spread, so nothing in the input can replace the owner or
      // the status. A posted job starts as 'pending', whereas the seeded ones are 'approved'.
      const job = { ...input, _id: newId(), userid: me._id, status: 'pending', createdAt: new Date().toISOString() };
      portal(world).jobs.unshift(job);
      return { data: job };
    }),

    'POST /apis/job/apply': withInput({ jobId: id }, ({ world, me, input: { jobId } }) => {
      const { jobs, applications } = portal(world);
      // Checked before the duplicate, so a job that is gone answers 404 even to somebody who had
      // applied for it.
      if (!jobs.some((job) => job._id === jobId)) refuse(404, 'This job is no longer offered');
      if (applications.some((one) => one.jobId === jobId && one.userId === me._id))
        refuse(409, 'You have already applied for this job');
      applications.push({ jobId, userId: me._id });
      return { message: 'Applied successfully!' };
    }),

    'GET /apis/job/get-cv-approval': withInput({ userid: text() }, ({ world, input, query }) => {
      const found = portal(world).cvs.filter((cv) => !input.userid || cv.userid === input.userid);
      const { rows, page, totalPages } = pageOf(found, query, 10);
      return { data: rows, page, totalPages };
    }),

    'POST /apis/job/basicinfo': withInput({ basicinfo: BasicInfo }, (call) => ({
      data: Object.assign(ownCv(call), call.input),
    })),
    'POST /apis/job/add-qualification': addTo(
      'qualification',
      texts('degree specialization university country startYear endYear'),
    ),
    'POST /apis/job/add-experience': addTo('experience', {
      ...texts('jobtitle category subcategory industrytype companyname country fromDate toDate'),
      jobdescription: text(LONG_TEXT),
    }),
    'POST /apis/job/add-certificates': addTo('certificate', texts('coursename org')),
    'POST /apis/job/add-portfolio': addTo('portfolio', { projectname: text(), projectlink: text(2000) }),

    'POST /apis/job/add-digital-profile': withInput({ userid: id }, (call) => {
      const file = call.files.find(({ field }) => field === 'file') ?? refuse(400, 'No file arrived');
      // The pattern covers the whole type: 'audio/mp4' passes, but a type with parameters after a
      // semicolon doesn't.
      if (!/^(audio|video)\/[\w.+-]+$/.test(file.type)) refuse(415, 'Only audio and video can be uploaded');
      const url = `uploads/sent/${newId()}`;
      call.world.files.set(url, file);
      ownCv(call).digitalprofile = url;
    }),

    'POST /apis/auth/cv-picture-update': withInput({ userid: id }, (call) => {
      const photos = call.files.filter(({ field, type }) => field === 'images' && type.startsWith('image/'));
      // Only the first saved picture becomes the profile image.
      const [{ url }] = saveUploads(call.world, photos);
      return { userdata: Object.assign(ownCv(call), { profileimage: url }) };
    }),
  },
  'userid',
);
