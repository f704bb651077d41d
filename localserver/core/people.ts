/*
 * Turns a fixed table of people and businesses into complete `Person` records for a world to start
 * with. An entry in `seeds` holds what is particular to one person; `seedPeople` derives the rest
 * from the name and from the position in the table, with `mobileOf` giving the number and `seedId`
 * the id. Position therefore carries meaning: inserting or moving an entry changes the ids,
 * picture paths, numbers and joining dates of those after it, and the second and third entries are
 * special sign-in cases. Nothing is kept between calls, so calling again builds new objects with
 * the same ids.
 */
import { DAY } from './time';
import type { Person } from './world';

/** Ids that stay the same from start to start, so that links and pictures can name them. */
export const seedId = (kind: number, index: number) =>
  kind.toString(16).padStart(4, '0') + index.toString(16).padStart(20, '0');

/**
 * `seedPeople` puts this on each person it builds, so the seeded accounts share one value.
 * Changing it changes them all at once.
 */
export const PASSWORD = 'Plendi2026!';

/**
 * Only the name is required. The flags have the type `true`, so they are either written or left
 * out, and `seedPeople` turns what is left out into an empty text, `false` or the usual choice.
 */
interface Seed {
  /**
   * Shown as it stands, and also cut into words for the handle and the e-mail address. Its first
   * word has to be in the letters a to z, or `latin` must be given.
   */
  name: string;
  bio?: string;
  nationality?: string;
  city?: string;
  /**
   * Left out, the gender becomes 'Male', except for a business, which gets an empty one whatever
   * stands here.
   */
  woman?: true;
  /**
   * Becomes the badge; people, creators and businesses can all have it.
   */
  verified?: true;
  /** Followers have to ask. */
  closed?: true;
  /**
   * Without this flag the record points to `uploads/people/<position>.jpg`, counted from 1. A new
   * entry needs either that file or this flag, or its picture leads nowhere.
   */
  noPicture?: true;
  /** The first name in Latin letters, where the name has none. */
  latin?: string;
  /**
   * The text is the category of the creator profile, and its presence makes the account a
   * 'creator' one. `business` wins where both are given.
   */
  creator?: string;
  /**
   * The category of a business. It sets the account type, empties the gender and, like `creator`,
   * adds a profile with contact details.
   */
  business?: string;
}

/** The order gives the ids and the pictures; new people go to the end. First names are unique: they are the e-mail addresses. */
const seeds: Seed[] = [
  {
    name: 'Layla Haddad',
    bio: 'Photographer in Dubai. Chasing soft light and good coffee.',
    nationality: 'Lebanon',
    city: 'Dubai',
    woman: true,
  },
  { name: 'Omar Al Farsi', bio: 'Weekends are for the desert.', nationality: 'United Arab Emirates', city: 'Sharjah' },
  {
    name: 'Noura Al Mansoori',
    bio: 'Architect. I draw houses that stay cool without air conditioning.',
    nationality: 'United Arab Emirates',
    city: 'Abu Dhabi',
    woman: true,
    verified: true,
  },
  { name: 'Aarav Menon', bio: 'Engineer by day, fish curry by night 🐟', nationality: 'India', city: 'Dubai' },
  {
    name: 'Khalid Al Nuaimi',
    bio: 'صقّار من عجمان. الصحراء بيتي.',
    nationality: 'United Arab Emirates',
    city: 'Ajman',
    verified: true,
  },
  {
    name: 'Harpreet Singh Gill',
    bio: 'Truck owner, proud dad of three, bhangra on Fridays.',
    nationality: 'India',
    city: 'Dubai',
  },
  {
    name: 'Amina Okafor',
    bio: 'Makes playlists for every mood. Lagos → Dubai.',
    nationality: 'Nigeria',
    city: 'Dubai',
    woman: true,
    creator: 'Musician',
  },
  {
    name: 'James Whitfield',
    bio: 'History teacher. Ask me about pearl divers.',
    nationality: 'United Kingdom',
    city: 'Abu Dhabi',
  },
  {
    name: 'Mei Lin Zhao',
    bio: 'Two cats, one balcony, far too many plants.',
    nationality: 'China',
    city: 'Dubai',
    woman: true,
  },
  {
    name: 'Kwame Mensah',
    bio: 'Coach. Be early, drink water.',
    nationality: 'Ghana',
    city: 'Sharjah',
    creator: 'Sports coach',
  },
  {
    name: 'Hessa Al Ketbi',
    bio: 'حلويات إماراتية بلمسة جديدة 🍮',
    nationality: 'United Arab Emirates',
    city: 'Al Ain',
    woman: true,
    verified: true,
    creator: 'Food blogger',
  },
  { name: 'Youssef Mansour', bio: 'مهندس صوت من الإسكندرية', nationality: 'Egypt', city: 'Dubai' },
  {
    name: 'Priya Nair',
    bio: 'Doctor at a children’s hospital. Dances when nobody looks.',
    nationality: 'India',
    city: 'Dubai',
    woman: true,
  },
  { name: 'Tarek Saab', bio: 'Carpenter. Wood remembers everything.', nationality: 'Lebanon', city: 'Ras Al Khaimah' },
  { name: 'Elena Petrova', bio: 'Paddle board at 6, office at 9.', nationality: 'Russia', city: 'Dubai', woman: true },
  {
    name: 'Rashid Al Shamsi',
    bio: 'Football first. Everything else after the final whistle.',
    nationality: 'United Arab Emirates',
    city: 'Fujairah',
  },
  {
    name: 'Maria Cristina Santos',
    bio: 'Kabayan in Deira ❤️ Halo-halo is a food group.',
    nationality: 'Philippines',
    city: 'Dubai',
    woman: true,
  },
  { name: 'Imran Qureshi', bio: 'Karak, cricket, and old Lahore songs.', nationality: 'Pakistan', city: 'Sharjah' },
  {
    name: 'Fatima Zahra Benali',
    bio: 'Ceramics from Fès, fired in Al Quoz.',
    nationality: 'Morocco',
    city: 'Dubai',
    woman: true,
    creator: 'Artist',
  },
  {
    name: 'Tahmina Akter',
    bio: 'ছবি আঁকি, গান শুনি, দেশকে মনে পড়ে।',
    nationality: 'Bangladesh',
    city: 'Ajman',
    woman: true,
  },
  {
    name: 'Selam Bekele',
    bio: 'The coffee ceremony takes an hour. That is the point.',
    nationality: 'Ethiopia',
    city: 'Dubai',
    woman: true,
  },
  {
    name: 'Nimal Perera',
    bio: 'Diver. Forty metres down it is always quiet.',
    nationality: 'Sri Lanka',
    city: 'Fujairah',
  },
  {
    name: 'Sunita Gurung',
    bio: 'From the mountains to the tallest towers.',
    nationality: 'Nepal',
    city: 'Dubai',
    woman: true,
  },
  { name: 'Ali Rezaei', bio: 'Saffron merchant in the third generation.', nationality: 'Iran', city: 'Dubai' },
  {
    name: 'Camille Laurent',
    bio: 'Pâtissière. Butter is not a secret, it is a duty.',
    nationality: 'France',
    city: 'Abu Dhabi',
    woman: true,
  },
  {
    name: 'Abdulrahman Mohammed Saif Sultan Obaid Khalfan Al Marzouqi Al Dhaheri',
    bio: 'نعم، هذا اسمي الكامل.',
    nationality: 'United Arab Emirates',
    city: 'Al Ain',
  },
  {
    name: 'Rania Khoury',
    bio: 'Family and friends only.',
    nationality: 'Jordan',
    city: 'Dubai',
    woman: true,
    closed: true,
  },
  { name: 'Ibrahim Osman', bio: 'شاعر في أوقات الفراغ', nationality: 'Sudan', city: 'Abu Dhabi' },
  { name: 'Anjali Deshmukh', bio: 'कहानियाँ, चाय और बारिश की याद।', nationality: 'India', city: 'Sharjah', woman: true },
  {
    name: 'Luca Moretti',
    bio: 'Cooks with few things. Good ones.',
    nationality: 'Italy',
    city: 'Dubai',
    verified: true,
    creator: 'Chef',
  },
  { name: 'Zainab Hussain', bio: 'Calligraphy, slowly.', nationality: 'Iraq', city: 'Sharjah', woman: true },
  { name: 'Joseph Kamau', bio: 'Runs to work. Runs home too.', nationality: 'Kenya', city: 'Dubai' },
  {
    name: 'Dana Haidar',
    bio: 'Wedding planner. I cry at every single one.',
    nationality: 'Syria',
    city: 'Dubai',
    woman: true,
  },
  {
    name: 'Saeed Al Blooshi',
    bio: 'The man with the eleven cats.',
    nationality: 'United Arab Emirates',
    city: 'Umm Al Quwain',
  },
  {
    name: 'Grace Villanueva',
    bio: 'Night-shift nurse. Please drink water.',
    nationality: 'Philippines',
    city: 'Abu Dhabi',
    woman: true,
    noPicture: true,
  },
  { name: 'Rahul Sharma', bio: 'क्रिकेट के बिना रविवार कैसा?', nationality: 'India', city: 'Dubai' },
  {
    name: 'Mariam Al Suwaidi',
    bio: 'Marine biologist. Yes, there are turtles here.',
    nationality: 'United Arab Emirates',
    city: 'Abu Dhabi',
    woman: true,
    verified: true,
  },
  { name: 'Tom van der Merwe', bio: 'Braai master without a garden.', nationality: 'South Africa', city: 'Dubai' },
  { name: 'Noor', nationality: 'Syria', city: 'Ajman', woman: true, noPicture: true },
  {
    name: 'سلطان الكعبي',
    latin: 'Sultan',
    bio: 'أحب البر والقهوة',
    nationality: 'United Arab Emirates',
    city: 'Al Ain',
    noPicture: true,
  },
  {
    name: 'Karak Corner',
    bio: 'One dirham of happiness, since the first cup.',
    city: 'Dubai',
    verified: true,
    business: 'Café',
  },
  {
    name: 'Dune & Star Trips',
    bio: 'Desert nights with real silence. Small groups only.',
    city: 'Dubai',
    verified: true,
    business: 'Travel',
  },
  { name: 'Oud Lane', bio: 'Perfumes blended by hand in Sharjah.', city: 'Sharjah', business: 'Beauty' },
  {
    name: 'Green Crate',
    bio: 'Vegetables from farms in Al Ain and Liwa, at your door by eight.',
    city: 'Abu Dhabi',
    business: 'Groceries',
  },
  { name: 'Little Falcons Football', bio: 'Training for children from 5 to 15.', city: 'Dubai', business: 'Sports' },
  { name: 'Henna & Bloom', bio: 'Flowers, henna and everything a wedding forgets.', city: 'Dubai', business: 'Events' },
];

/** Every eighth person, the first one among them, has no number. */
const mobileOf = (index: number) =>
  index === 1 ? '+971501234567' : index % 8 ? `+9715${[0, 2, 5, 6][index % 4]}${4_100_000 + index * 73_129}` : '';

/**
 * Joining dates count back from the moment of the call, 37 days more for each position: 40 days
 * for the first entry, 77 for the second, 410 for the eleventh. Ids, handles, numbers and picture
 * paths don't depend on the clock.
 */
export function seedPeople(): Person[] {
  // `index` starts at 0 while ids and picture files count from 1: the entry with index 2 gets
  // `uploads/people/3.jpg`. The checks for index 1 and 2 below therefore mean the second and the
  // third entry.
  return seeds.map((seed, index) => {
    // Whatever isn't a to z after lowering separates words, so "Dune & Star Trips" gives dune,
    // star, trips: the handle is `dune.trips` and the address starts with `dune`. A name of one
    // word has the same first and last word, and the filter on the handle drops the repeat. A name
    // wholly in Arabic letters would leave only empty words, hence `latin`.
    const words = (seed.latin ?? seed.name).toLowerCase().split(/[^a-z]+/);
    // The second entry has no e-mail address, a fixed number and the regtype 'mobile', which makes
    // it the account to sign in by number; the third has two-factor sign-in on. Other numbers
    // follow from the index: for 3, the digit is 6 and the rest 4,100,000 + 3 × 73,129 =
    // 4,319,387, so +971564319387. Index 0, 8, 16 and so on give an empty number.
    return {
      _id: seedId(1, index + 1),
      name: seed.name,
      handle: [words[0], words.at(-1)].filter((word, at, all) => all.indexOf(word) === at).join('.'),
      email: index === 1 ? '' : `${words[0]}@plendi.example`,
      mobileno: mobileOf(index),
      password: PASSWORD,
      image: seed.noPicture ? '' : `uploads/people/${index + 1}.jpg`,
      bio: seed.bio ?? '',
      regtype: index === 1 ? 'mobile' : 'email',
      verifiedBadge: !!seed.verified,
      twoFactor: index === 2,
      gender: seed.business ? '' : seed.woman ? 'Female' : 'Male',
      nationality: seed.nationality ?? '',
      city: seed.city ?? '',
      enteredby: new Date(Date.now() - (40 + index * 37) * DAY).toISOString(),
      accountType: seed.business ? 'business' : seed.creator ? 'creator' : 'personal',
      creatorProfile:
        seed.business || seed.creator
          ? {
              category: seed.business ?? seed.creator,
              contactEmail: `${words[0]}@plendi.example`,
              contactPhone: '+97142345678',
              website: '',
            }
          : undefined,
      privacy: seed.closed ? 'private' : 'public',
    };
  });
}
