/*
 * Builds the categories, jobs and CVs that a portal starts with, from fixed tables and the people
 * of the world. Positions tie the tables together: a trade's place in `trades` picks its category
 * and employers, and a job's place within its trade is its level, which picks experience, salary
 * and education. Ids are made from these places too, so moving a row changes the ids and links of
 * what follows it.
 */
import { dice } from '../core/dice';
import { seedId } from '../core/people';
import { HOUR } from '../core/time';
import type { World } from '../core/world';

/**
 * Ordered from lowest to highest, and picked by index for both jobs and CVs. The texts are also
 * compared whole when jobs are counted by education.
 */
export const EDUCATION = ['High School / Secondary', "Bachelor's Degree", "Master's Degree", 'PhD'];
/**
 * This list and the salaries have five steps each, one for each of a trade's five job levels.
 */
const YEARS = ['0-1', '1-2', '2-5', '5-10', '10-15'].map((years) => `${years} Years`);
const SALARIES = ['2000-3999', '4000-5999', '6000-7999', '8000-11999', '20000+'];

/** Each with its sub-categories, its employers, and its jobs from the junior one up. */
// prettier-ignore
const trades: [title: string, subcategories: string[], companies: string[], jobs: string[]][] = [
  ['Technology', ['Software', 'IT Support'], ['Falcon Cloud', 'Sikka Labs'], ['IT Support Technician', 'QA Engineer', 'Mobile App Developer', 'Senior Backend Engineer', 'Head of Data Science']],
  ['Hospitality', ['Kitchen', 'Front Desk'], ['Pearl Bay Resort', 'Karak Corner'], ['Barista', 'Front Desk Agent', 'Chef de Partie', 'Restaurant Manager', 'Executive Chef']],
  ['Sales', ['Retail', 'Business Development'], ['Oud Lane', 'Seven Sands Trading'], ['Cashier', 'مندوب مبيعات', 'Store Supervisor', 'Key Account Manager', 'Regional Sales Director, Gulf and North Africa (Fragrances and Gifts)']],
  ['Healthcare', ['Nursing', 'Pharmacy'], ['Ghaf Tree Clinic', 'مستشفى الواحة'], ['Clinic Receptionist', 'Lab Technician', 'Registered Nurse', 'صيدلي', 'Consultant Paediatrician']],
  ['Finance', ['Accounting', 'Banking'], ['Creekside Capital', 'Dhow & Partners'], ['Accounts Assistant', 'Bank Teller', 'محاسب عام', 'Internal Auditor', 'Finance Manager']],
  ['Teaching', ['Schools', 'Tutoring'], ['Little Falcons Academy', 'Mangrove Valley School'], ['Teaching Assistant', 'Maths Tutor', 'معلمة لغة عربية', 'Science Teacher', 'Professor of Physics']],
  ['Construction', ['Engineering', 'Site Work'], ['Barjeel Builders', 'Hajar Contracting'], ['Electrician', 'Site Foreman', 'Quantity Surveyor', 'Civil Engineer', 'Project Director']],
  ['Logistics', ['Drivers', 'Warehouse'], ['Green Crate', 'Caravan Freight'], ['Delivery Driver', 'Warehouse Keeper', 'Fleet Coordinator', 'Procurement Officer', 'Supply Chain Manager']],
  ['Marketing', ['Social Media', 'Advertising'], ['Dune & Star Trips', 'Majlis Media'], ['Marketing Intern', 'Social Media Executive', 'Copywriter', 'Brand Manager', 'Marketing Director']],
  ['Design', ['Graphic Design', 'Interiors'], ['Studio Sadu', 'Henna & Bloom'], ['Junior Designer', 'Video Editor', 'Graphic Designer', 'Interior Designer', 'Creative Director']],
  ['Real Estate', ['Leasing', 'Property Management'], ['Lagoon Homes', 'Skyline Keys'], ['Listings Coordinator', 'Leasing Agent', 'Property Consultant', 'Facilities Manager', 'Head of Leasing']],
  ['Administration', ['Office Support', 'Human Resources'], ['Al Waha Group', 'Northern Gate Holding'], ['Office Assistant', 'Public Relations Officer', 'Executive Secretary', 'Recruiter', 'HR Manager']],
];

/**
 * City and district are picked as a pair, so the address always fits the city.
 */
const offices = [
  ['Dubai', 'Business Bay'],
  ['Dubai', 'Al Quoz'],
  ['Dubai', 'Jumeirah Lake Towers'],
  ['Abu Dhabi', 'Al Reem Island'],
  ['Sharjah', 'Al Majaz'],
  ['Ajman', 'Al Nuaimiya'],
];

/**
 * Jobs refer to a category by its slug, not by its id: 'Real Estate' becomes 'real-estate'.
 */
const named = (title: string, index: number) => ({
  _id: seedId(0x170, index),
  title,
  slug: title.toLowerCase().replaceAll(' ', '-'),
});

/**
 * Trades are numbered in tens to leave room for their sub-categories: trade 3 takes 30, and its
 * two sub-categories 31 and 32. A tenth sub-category would run into the next trade's number.
 */
export const categories = trades.map(([title, subcategories], index) => ({
  ...named(title, index * 10),
  subcategories: subcategories.map((one, at) => named(one, index * 10 + at + 1)),
}));

/**
 * The first character picks the language: a title that starts with a Latin letter gets the English
 * text with city and years, any other gets the Arabic one, which names neither.
 */
const description = (title: string, city: string, years: string) =>
  /^[a-z]/i.test(title)
    ? `We are growing our team in ${city} and are looking for our next ${title}.\n\nWhat you bring\n• ${years.toLowerCase()} in a similar role\n• Good English; Arabic is a plus\n• Care for detail and for people\n\nWhat we offer\n• Visa and health insurance\n• 30 days of leave and a flight home every year`
    : `نبحث عن ${title} للانضمام إلى فريقنا.\n\nالمتطلبات\n• خبرة في وظيفة مماثلة\n• إجادة العربية والإنجليزية\n\nالمزايا\n• إقامة وتأمين صحي\n• إجازة سنوية مع تذكرة سفر`;

/**
 * The open index lets filters read a field by name, while `_id` and `jobtitle` are sure to be
 * single strings.
 */
export type Job = Record<string, string | string[]> & { _id: string; jobtitle: string };

/** The newest first. */
export function seedJobs(world: World): Job[] {
  const roll = dice(170);
  const jobs = trades.flatMap(([industrytype, , companies, titles], trade) =>
    titles.map((jobtitle, level) => {
      // Numbers the jobs without gaps, as each trade has exactly five: trade 2, level 3 gives 13.
      // A sixth title would share its id with the first job of the next trade.
      const index = trade * 5 + level;
      const [companycity, district] = roll.pick(offices);
      const salary = index % 11 === 4 ? 'Negotiable' : SALARIES[level];
      // Remainders of the index vary the jobs. Jobs 3, 12 and 21 hide their company; job 0 is
      // part-time, but job 5 is full-time because 5 % 3 is 2. Levels 0 to 4 ask for steps 0, 0, 1,
      // 1, 2 of `EDUCATION`, except that the top job of trades 0, 3 and 5 asks for a PhD. Salaries
      // come in two shapes, a string for odd indexes and a list for even ones: job 6, at level 1,
      // lists '4000-5999' and '6000-7999'.
      return {
        _id: seedId(0x171, index),
        userid: world.people[40 + (trade % 4)]._id,
        status: 'approved',
        jobtitle,
        companyname: roll.pick(companies),
        hidecompany: index % 9 === 3 ? 'Yes' : 'No',
        companycity,
        companyaddress: `${district}, ${companycity}`,
        industrytype,
        category: categories[trade].slug,
        jobdescription: description(jobtitle, companycity, YEARS[level]),
        employementtype: level < 2 && index % 3 !== 2 ? 'Part Time' : 'Full Time',
        minimumworkingexperience: YEARS[level],
        minimumeducationlevel: EDUCATION[level === 4 && [0, 3, 5].includes(trade) ? 3 : [0, 0, 1, 1, 2][level]],
        monthlysalary: index % 2 ? salary : index % 10 === 6 ? SALARIES.slice(level, level + 2) : [salary],
      };
    }),
  );
  // The place in the draw sets the age, which makes the list newest first: place 0 is half an hour
  // old, place 1 is 7.5 hours, place 59 is 413.5 hours.
  return roll
    .some(jobs, jobs.length)
    .map((job, place) => ({ ...job, createdAt: new Date(Date.now() - (0.5 + place * 7) * HOUR).toISOString() }));
}

/**
 * The optional fields stay absent until they are first saved. The four lists are there from the
 * start, so an entry can be pushed without a check.
 */
export interface Cv {
  _id: string;
  userid: string;
  profileimage?: string;
  digitalprofile?: string;
  basicinfo?: object;
  qualification: object[];
  experience: object[];
  certificate: object[];
  portfolio: object[];
}

/** Who, their headline, trade and subject. */
const seekers: [person: number, title: string, trade: number, subject: string][] = [
  [0, 'Photographer and Art Director', 9, 'Visual Communication'],
  [2, 'Architect', 6, 'Architecture'],
  [5, 'Fleet Supervisor', 7, ''],
  [6, 'Registered Nurse', 3, 'Nursing'],
  [7, 'Financial Analyst', 4, 'Economics'],
  [8, 'Product Designer', 9, 'Interaction Design'],
  [10, 'معلمة رياضيات', 5, 'Mathematics'],
  [12, 'Mobile App Developer', 0, 'Computer Science'],
  [16, 'Guest Relations Manager', 1, 'Hotel Management'],
  [19, 'Accountant', 4, 'Accounting'],
  [24, 'Brand Strategist', 8, 'Marketing'],
  [26, 'HR Business Partner', 11, 'Psychology'],
];

export const seedCvs = (world: World): Cv[] =>
  seekers.map(([at, title, trade, subject], index) => {
    const person = world.people[at];
    // The first word is the first name and all the rest the last name, which is empty for a
    // one-word name.
    const [firstname, ...rest] = person.name.split(' ');
    // The year in which studies begin, from which the other dates follow. Row 0 gives 2008: born
    // in 1990, a first degree from 2008 to 2012, and a job since September 2013, as month 8 counts
    // from zero.
    const year = 2008 + index;
    const study = (degree: string, from: number, to: number) => ({
      degree,
      specialization: subject,
      university: 'Gulf Coast University',
      country: 'United Arab Emirates',
      startYear: String(from),
      endYear: String(to),
    });
    // Both degrees are made, then cut to fit: rows 1, 4, 7 and 10 keep the two, other rows the
    // first, and a row without a subject none.
    const studies = [study(EDUCATION[1], year, year + 4), study(EDUCATION[2], year + 4, year + 6)];
    // The wished salary falls by 1000 a row, from 18000 to 7000. Skills exist for trades 0 and 9
    // only; for others `indexOf` gives -1, which finds nothing and leaves an empty list.
    return {
      _id: seedId(0x172, index),
      userid: person._id,
      profileimage: person.image,
      basicinfo: {
        firstname,
        middlename: '',
        lastname: rest.join(' '),
        title,
        emailid: person.email,
        phoneno: person.mobileno || '+971500000100',
        gender: person.gender,
        dateofbirth: `05/03/${year - 18}`,
        languages: ['English', 'Arabic'],
        nationality: person.nationality,
        currentcity: person.city,
        visastatus: 'Residence',
        careerlevel: index < 6 ? 'Senior' : 'Mid-level',
        desiredSalary: String(18_000 - index * 1000),
        skills:
          [
            ['React Native', 'Node JS'],
            ['Retouching', 'Lighting'],
          ][[0, 9].indexOf(trade)] ?? [],
      },
      qualification: subject ? studies.slice(0, index % 3 === 1 ? 2 : 1) : [],
      experience: [
        {
          jobtitle: title,
          category: categories[trade].slug,
          companyname: trades[trade][2][0],
          fromDate: new Date(year + 5, 8, 1).toDateString(),
          toDate: new Date(2026, 5, 30).toDateString(),
        },
      ],
      certificate: [{ coursename: 'First Aid at Work', org: 'Ghaf Tree Clinic' }],
      portfolio: trade === 9 ? [{ projectname: 'Light of the Creek', projectlink: 'https://creek.example' }] : [],
    };
  });
