import type { Picture } from '../core/pictures';
import type { Group } from './model';

/** People are named by their handles' first words; Layla is the demo user. */
export interface GroupSeed extends Pick<Group, 'name' | 'description' | 'category' | 'visibility'> {
  cover?: Picture;
  settings?: Partial<Group['settings']>;
  rules?: [title: string, description?: string][];
  /** The owner, the admins and the moderators. */
  staff: [owner: string, admins?: string, moderators?: string];
  members?: string;
  /** How many others are members too. */
  more: number;
  requests?: [name: string, note?: string][];
  invited?: string;
  bans?: [name: string, reason?: string][];
  /** "author| text | pictures and clips", the newest first. "*" in front features it, "?" leaves it waiting. */
  posts: string[];
  /** In how many days, and at what hour in the Emirates. */
  events?: [days: number, hour: number, title: string, location: string, description?: string][];
}

const kind: [string, string] = ['Be kind', 'Disagree with ideas, never with people.'];
const noAds: [string, string] = ['No advertising', 'Tips are welcome. Selling is not.'];

const weeks = (from: number, count: number) => Array.from({ length: count }, (_, index) => from + index * 7);
const routes = ['Dubai Water Canal', 'Kite Beach', 'Al Barsha Pond Park', 'Dubai Marina Walk', 'Mushrif Park'];

/** The order gives the ids; new groups go to the end. */
export const seeds: GroupSeed[] = [
  {
    name: 'Dubai Sunrise Runners',
    description: 'We run before the heat does. Every pace is welcome, nobody is left behind, and there is karak after.',
    category: 'Sport',
    visibility: 'public',
    cover: 'skyline-dusk',
    settings: { approveMembers: true, joinQuestion: 'How far do you usually run?' },
    rules: [kind, ['Nobody runs alone', 'The last runner always has company.'], noAds],
    staff: ['layla', 'kwame', 'joseph elena'],
    members: 'aarav omar priya abdulrahman',
    more: 49,
    requests: [
      ['tahmina', 'About 3 km, slowly. I would love to reach 10.'],
      ['ibrahim', 'خمسة كيلومترات، ثلاث مرات في الأسبوع'],
      ['grace'],
    ],
    bans: [['oud', 'Posted the same advertisement five times'], ['somebody gone']],
    posts: [
      '*layla| New here? We meet at 5:30, warm up for ten minutes and run in three groups. Bring water. That is all you need. | corniche',
      'kwame| Friday route along the canal: 5 km or 10 km, both end at the same karak stand. | skyline-fog',
      'priya| First 10 km without stopping. In March I couldn’t run to the lift. Thank you, all of you ❤️',
      'elena| This morning’s cool-down. Sound on. | waves',
      'omar| من يريد الجري في الشارقة يوم السبت؟ نبدأ من كورنيش البحيرة.',
      'joseph| Hill training in Hatta. My legs have filed a complaint. | hatta ridges palms',
      'aarav| Which shoes last more than one summer here? Mine melt by August.',
      'layla| The marina at 5:40. Nobody but us and the cats. | marina',
      ...weeks(0, 26).map(
        (days, index) =>
          `${['joseph', 'elena', 'kwame', 'priya', 'aarav'][index % 5]}| ${5 + (days % 11)} km at ${routes[index % 5]} today, ${12 + ((index * 5) % 17)} of us. ${['Well done, everybody!', 'Humid, but we made it.', 'Two new faces!', 'Breakfast was earned.'][index % 4]} | ${['beach-wide', '', 'karak', '', 'dunes-wide', 'shakshuka', ''][index % 7]}`,
      ),
    ],
    events: [
      [2, 6, 'Beginners’ first 5 km', 'Kite Beach', 'We walk whenever somebody needs to. Bring a friend.'],
      ...[...weeks(4, 13), ...weeks(-87, 13)].map((days, index): [number, number, string, string] => [
        days,
        6,
        `Weekly run: ${routes[index % 5]}`,
        routes[index % 5],
      ]),
    ],
  },
  {
    name: 'Sharjah Book Swap',
    description: 'Bring one, take one. Books in every language.',
    category: 'Books',
    visibility: 'private',
    cover: 'books',
    settings: { postPolicy: 'approval', joinQuestion: 'Which book would you never give away?' },
    rules: [kind, ['Swap, don’t sell'], ['No spoilers', 'Not even for the classics.']],
    staff: ['james', 'zainab', 'layla'],
    members: 'anjali ibrahim aarav imran',
    more: 14,
    requests: [['camille', 'My grandmother’s cookbook, butter stains and all.']],
    posts: [
      '?anjali| प्रेमचंद की पाँच किताबें हैं। किसी को चाहिए? | books',
      '?imran| Found these at the Friday market, and a reading corner to go with them. | rain vinyl latte',
      'zainab| A bookmark for everybody who comes on Saturday. | calligraphy',
      'james| Looking for anything about the pearl divers. I offer three crime novels, barely frightening.',
      'ibrahim| عندي ديوان المتنبي بطبعة قديمة جميلة، لمن يحافظ عليه.',
    ],
    events: [[5, 17, 'Swap afternoon', 'House of Wisdom, Sharjah', 'Up to five books each.']],
  },
  {
    name: 'Desert Stargazers',
    description: 'An hour from the city the sky is full. We go out at every new moon.',
    category: 'Science',
    visibility: 'public',
    cover: 'dunes-night',
    staff: ['khalid', 'dune'],
    members: 'omar mariam',
    more: 27,
    invited: 'layla',
    posts: [
      '*khalid| Red lights only after nine, please. Eyes need twenty minutes to get used to the dark.',
      'mariam| Through a borrowed telescope, with a phone held very still. | moon',
      'omar| Between two meteor showers. | campfire',
      'dune| Last week’s camp. | camp dunes-night',
    ],
    events: [[3, 20, 'Stargazing at Al Qudra', 'Al Qudra Lakes', 'Bring a chair and something warm.']],
  },
  {
    name: 'Home Cooks of the Emirates',
    description: 'Two hundred nationalities, one question: what is for dinner?',
    category: 'Food',
    visibility: 'public',
    cover: 'hummus',
    settings: { postPolicy: 'approval' },
    rules: [['Share the recipe', 'A picture alone is cruel.'], noAds],
    staff: ['hessa', 'layla luca', 'camille'],
    members: 'aarav maria selam',
    more: 31,
    posts: [
      '?aarav| Karak the way my neighbour makes it: cardamom first, patience second. | karak-steam karak dates',
      '?maria| Where do you find fresh ube in Dubai?',
      'hessa| لقيمات بدبس التمر. السر في العجينة: ساعة كاملة من الراحة. | luqaimat',
      'luca| Flour, water, salt, and two days in the fridge. | pizza',
      'camille| They cracked three times before they didn’t. | macarons',
    ],
  },
  {
    name: 'Street Photography UAE',
    description: 'One picture a day, and honest words about it.',
    category: 'Photography',
    visibility: 'public',
    cover: 'skyline-night',
    settings: { postPolicy: 'approval' },
    rules: [['Ask before you photograph people'], kind],
    staff: ['youssef', 'fatima'],
    members: 'layla sunita',
    more: 22,
    posts: [
      'youssef| Twenty minutes of rain a year, and I was at the right window. | rain-window',
      'layla| Waited an hour for the light to reach the domes. | mosque',
      'sunita| On the way home. | night-drive',
    ],
  },
  {
    name: 'Marina Residents’ Notice Board',
    description: 'Road works, water cuts and fireworks: news from the residents’ committee.',
    category: 'Neighbourhood',
    visibility: 'private',
    cover: 'marina',
    settings: { postPolicy: 'admins', membersCanInvite: false },
    staff: ['tom', 'dana'],
    members: 'layla elena',
    more: 25,
    posts: [
      'dana| The promenade closes at eight on Thursday for the fireworks. | fireworks',
      'tom| The footbridge is open again. Thank you for your patience.',
    ],
  },
  {
    name: 'Rima’s Surprise Party',
    description: 'Not a word to Rima.',
    visibility: 'secret',
    cover: 'party',
    staff: ['dana'],
    members: 'layla camille rania',
    more: 3,
    posts: [
      'camille| A trial run. Too pink? | cake',
      'dana| She thinks we are having a quiet dinner. Keep it that way.',
    ],
    events: [[9, 19, 'The party', 'Dana’s roof']],
  },
  {
    name: 'Fujairah Divers',
    description: 'Dive plans, buddies and sightings on the east coast.',
    category: 'Sport',
    visibility: 'private',
    cover: 'reef',
    staff: ['nimal', 'mariam'],
    more: 12,
    requests: [['layla']],
    posts: ['nimal| Visibility fifteen metres, and these everywhere. | jellyfish', 'mariam| Two turtles today! | reef'],
  },
  {
    name: 'Cats of the Emirates',
    description: 'Found, fostered and thoroughly spoilt.',
    category: 'Animals',
    visibility: 'public',
    cover: 'cat-pair',
    staff: ['saeed', 'mei'],
    more: 34,
    posts: [
      'mei| He has never paid rent. | ginger-cat',
      'saeed| These two need a home, together. Vaccinated and very polite. | cat-white cat-black',
    ],
  },
  {
    name: 'عشاق الخط العربي',
    description: 'نتعلّم الخط معًا، حرفًا حرفًا.',
    category: 'Art',
    visibility: 'private',
    cover: 'calligraphy',
    settings: { joinQuestion: 'أي خط تحب أن تتعلّم؟', requireRulesAccept: true },
    rules: [['انشر أعمالك أنت فقط', 'واذكر اسم أستاذك إن نقلت عنه.'], ['النقد بلطف']],
    staff: ['zainab'],
    more: 16,
    posts: ['zainab| تمرين هذا الأسبوع. | calligraphy'],
  },
  {
    name: 'Weekend Cricket Sharjah',
    description: 'Tape ball on Saturdays, hard ball on Sundays.',
    category: 'Sport',
    visibility: 'public',
    cover: 'cricket',
    staff: ['imran', 'rahul'],
    more: 18,
    bans: [['layla']],
    posts: ['rahul| Two players short for Sunday. Who is in? | cricket'],
  },
  {
    name: 'Falconers’ Circle',
    description: 'By invitation.',
    visibility: 'secret',
    cover: 'dunes-wide',
    staff: ['khalid'],
    members: 'sultan',
    more: 4,
    posts: ['khalid| Training starts at dawn, behind the third dune. | dunes'],
  },
  {
    name: 'Balcony Gardeners of Abu Dhabi, Al Ain and the Western Region Who Refuse to Give Up on Their Peppers',
    description: '',
    visibility: 'public',
    settings: { requireRulesAccept: true },
    rules: [kind],
    staff: ['abdulrahman'],
    more: 0,
    posts: [],
  },
];

/** People who are only there to make one group larger than its list of members shows. */
export const runners = [
  'Bongani Dlamini',
  'Chloe Byrne',
  'Dmitri Volkov',
  'Efua Boateng',
  'Gustavo Pinto',
  'Ingrid Holm',
  'Jiho Yoon',
  'Lwin Htet',
  'Niamh Doyle',
  'Piotr Nowicki',
  'Quynh Pho',
  'Uzoma Eze',
  'Wei Teo',
  'Ximena Cruz',
  'Yuki Ito',
  'Zoltan Kiss',
];
