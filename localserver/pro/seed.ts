/*
 * Fills a new world with campaigns: one for each line in the table of advertisers, several in
 * different states for the first person, and one on billing hold. The table is joined to the world
 * by names and by the beginnings of captions, so people and posts must exist before this runs, and
 * changing their texts can break the link. The campaign and ad builders supply defaults for a
 * running, approved campaign, and callers override only what differs. Figures are derived from the
 * index, dates from the current time.
 */
import { seedId } from '../core/people';
import { DAY } from '../core/time';
import { newId, type World } from '../core/world';
import type { Post } from '../feed/model';
import { type Ad, type Campaign, daysOf } from './model';

/**
 * The content is either the beginning of a caption or a file path; which one is found out by
 * looking for the post. The last entry overrides any field of the finished ad.
 */
type Line = [
  advertiser: string,
  creative: Ad['creativeType'],
  content: string,
  headline: string,
  text: string,
  description: string,
  cta: string,
  destination: string,
  more?: Partial<Ad>,
];

/** What shops and companies pay for: the content by the beginning of its text, or the path of a clip. */
const running: Line[] = [
  [
    'Dune & Star Trips',
    'EXISTING_POST',
    'First flights',
    'See the desert wake up',
    'Hotel pick-up at 4:30, breakfast among the dunes, home by ten.',
    'From AED 890',
    'LEARN_MORE',
    'https://dune-and-star.example/balloons',
  ],
  [
    'Oud Lane',
    'EXISTING_POST',
    'New: Layl',
    'Layl: 200 bottles, then never again',
    'Oud, saffron and a little smoke. Blended by hand in Sharjah.',
    'Free delivery today',
    'SHOP_NOW',
    'https://oud-lane.example/layl',
    { whyThisAd: 'Oud Lane wants to reach people in the Emirates who follow photography and design.' },
  ],
  [
    'Karak Corner',
    'VIDEO',
    'uploads/clips/karak-steam.mp4',
    'Now also in Al Karama',
    'Open until three in the morning.',
    '',
    'WATCH_MORE',
    'INTERNAL_PROFILE',
  ],
  [
    'Dune & Star Trips',
    'VIDEO',
    'uploads/clips/balloon-ride.mp4',
    'Two seats left on Friday',
    'Small groups, real quiet.',
    '',
    'LEARN_MORE',
    'https://dune-and-star.example',
    { skipMode: 'NON_SKIPPABLE' },
  ],
  [
    'Green Crate',
    'EXISTING_POST',
    'Oranges from Fujairah',
    'Your first crate for half the price',
    'Ripe yesterday, at your door by eight.',
    'Farms in Al Ain and Liwa',
    'DOWNLOAD',
    'https://green-crate.example/app',
  ],
  [
    'Henna & Bloom',
    'EXISTING_POST',
    'Rings by them',
    'Everything a wedding forgets',
    'Flowers, henna, and somebody who knows where the rings are.',
    'Ask for a free talk',
    'SEND_MESSAGE',
    'INTERNAL_PROFILE',
  ],
  [
    'Little Falcons Football',
    'EXISTING_REEL',
    'Lina, 9 years old',
    'Free trial on Saturday',
    'Training for girls and boys from 5 to 15.',
    '',
    'SIGN_UP',
    'https://little-falcons.example/trial',
  ],
  [
    'Henna & Bloom',
    'EXISTING_REEL',
    'The last minute of the evening',
    'Let the evening end like this',
    '',
    '',
    'VIEW_PROFILE',
    'INTERNAL_PROFILE',
  ],
  [
    'Karak Corner',
    'EXISTING_POST',
    'Eid Mubarak! Today',
    'Karak for the whole office',
    'Two litres, twelve cups, nobody asleep at three.',
    'Delivery in 20 minutes',
    'VIEW_PROFILE',
    'INTERNAL_POST',
  ],
];

export function seedCampaigns(world: World, posts: Post[]): Campaign[] {
  // The index gives the ids, the size and the seed of the daily figures, so no two campaigns may
  // share one. What is in more replaces the defaults as a whole: a given metrics object is not
  // merged with the one computed here.
  const campaign = (index: number, owner: string, name: string, ads: Ad[], more: Partial<Campaign> = {}): Campaign => {
    // Index 1 plans 5570 impressions and a spend of 6684 over 14 days. Index 20 comes to 37,920,
    // about 2700 a day. Much larger plans could pass the daily budget of 5000, and the campaign
    // would count as out of budget today.
    const planned = 4200 + index * 1370;
    // What no longer runs has spent nothing in the last days.
    const days = daysOf(planned, planned * 1.2, index).slice(0, more.status ? 9 : undefined);
    // Added up from the days and not taken from the plan, since days may be cut off and are
    // rounded. So the totals match the daily figures. Nine days reach from 13 to 5 days ago, which
    // fits the end of a completed campaign.
    const impressions = days.reduce((sum, day) => sum + day.impressions, 0);
    const metrics = {
      impressions,
      spendMinor: days.reduce((sum, day) => sum + day.spendMinor, 0),
      reach: Math.round(impressions * 0.62),
      clicks: Math.round(impressions * 0.021),
      videoStarts: 0,
      videoCompletes: 0,
    };
    // Only ads that play a video have starts and completes; for a plain post they stay 0.
    if (ads.some((ad) => ad.creativeType !== 'EXISTING_POST'))
      Object.assign(metrics, {
        videoStarts: Math.round(impressions * 0.9),
        videoCompletes: Math.round(impressions * 0.37),
      });
    // A completed campaign ended 5 days ago and the others end in 16 days. With an end in the
    // past, an active or paused one would be completed the first time campaigns are read.
    return {
      _id: seedId(6, index),
      owner,
      name,
      objective: 'REACH',
      status: 'ACTIVE',
      metrics,
      ads,
      days,
      adSets: [
        {
          _id: seedId(7, index),
          name,
          budgetType: 'DAILY',
          dailyBudgetMinor: 5000,
          startAt: new Date(Date.now() - 14 * DAY).toISOString(),
          endAt: new Date(Date.now() + (more.status === 'COMPLETED' ? -5 : 16) * DAY).toISOString(),
          placementMode: 'AUTOMATIC',
          placements: ['FEED', 'REELS'],
          audienceMode: 'MANUAL',
          audienceSpec: { cities: ['Dubai', 'Sharjah'], interests: ['Photography'], minAge: 21, maxAge: 45 },
        },
      ],
      reviewHistory: [{ _id: newId(), decision: 'APPROVED', createdAt: new Date(Date.now() - 14 * DAY).toISOString() }],
      ...more,
    };
  };
  // Takes the same index as its campaign, with a different first number in seedId to keep the two
  // apart. The name serves as headline unless more brings another.
  const ad = (index: number, name: string, more: Partial<Ad>): Ad => ({
    _id: seedId(8, index),
    name,
    status: 'APPROVED',
    creativeType: 'EXISTING_POST',
    skipMode: 'SKIPPABLE',
    headline: name,
    ctaType: 'LEARN_MORE',
    destinationType: 'INTERNAL_PROFILE',
    destinationValue: '',
    ...more,
  });

  const paid = running.map(
    ([advertiser, creativeType, content, headline, primaryText, description, ctaType, destination, more], at) => {
      // The advertiser must be the exact name of a person in the world, or seeding fails here.
      const owner = world.people.find((person) => person.name === advertiser)!._id;
      // A path such as uploads/clips/karak-steam.mp4 begins no caption, so nothing is found and it
      // becomes the ad's file. The text for a post must therefore match its caption to the letter,
      // or it would be taken for a path too.
      const promoted = posts.find((post) => post.author === owner && post.caption.startsWith(content));
      // Tells the two kinds of destination apart. An outside address is its own value,
      // INTERNAL_POST leads to the promoted post, and the other inside ones lead to the
      // advertiser. A line with INTERNAL_POST therefore needs content that is found among the
      // posts.
      const inside = destination.startsWith('INTERNAL');
      // The position starts at 0, so the table takes the indexes from 1 up; 12 and 20 to 24 are
      // used further down. A longer table must not run into those.
      return campaign(at + 1, owner, headline, [
        ad(at + 1, headline, {
          creativeType,
          primaryText,
          description,
          ctaType,
          ...(promoted ? { existingContentId: promoted._id } : { mediaPath: content }),
          destinationType: inside ? destination : 'EXTERNAL_URL',
          destinationValue: !inside ? destination : destination === 'INTERNAL_POST' ? promoted!._id : owner,
          ...more,
        }),
      ]);
    },
  );

  // The first person advertises as well, with a campaign in every state.
  const [{ _id: owner }] = world.people;
  // Needs at least three such posts of the first person, as the campaigns below use all three. The
  // first ones in the order of the posts list are taken.
  const [first, second, third] = posts.filter(
    (post) =>
      post.author === owner && post.kind === 'Post' && !post.original && post.media.length && post.caption.length > 20,
  );
  // The first set of changes goes to the campaign and the second to its ad, because the two have a
  // status each: a draft or rejected campaign has to say so in both places.
  const own = (index: number, name: string, content: Post, more: Partial<Campaign> = {}, adMore: Partial<Ad> = {}) =>
    campaign(
      index,
      owner,
      name,
      [ad(index, name, { existingContentId: content._id, destinationValue: owner, ...adMore })],
      more,
    );
  // For campaigns that never ran. Spread it before other fields, so that the rejected one can
  // still put its own review history in place of the empty one.
  const none = {
    metrics: { spendMinor: 0, impressions: 0, reach: 0, clicks: 0, videoStarts: 0, videoCompletes: 0 },
    days: [],
    reviewHistory: [],
  };
  // Shown on the campaign, on its ad and in the review history, so it is written once.
  const reason = 'The text promises a result that we can’t check.';
  const camille = world.findByLogin('camille@plendi.example')!._id;
  // Needs a post with media by this person; the first one found is promoted.
  const macarons = posts.find((post) => post.author === camille && post.media.length)!;
  // The order matters to whoever looks for the first campaign of an owner: the first person's
  // running one comes before their paused, rejected, completed and draft ones.
  return [
    own(20, 'Portraits at golden hour', first, { objective: 'ENGAGEMENT' }),
    own(21, 'Print sale', second, { status: 'PAUSED', objective: 'TRAFFIC' }),
    own(
      22,
      'Become famous in a week',
      third,
      {
        ...none,
        status: 'REJECTED',
        statusReason: reason,
        reviewHistory: [
          {
            _id: newId(),
            decision: 'REJECTED',
            reasonCode: 'MISLEADING_CLAIM',
            explanation: reason,
            createdAt: new Date(Date.now() - 6 * DAY).toISOString(),
          },
        ],
      },
      { status: 'REJECTED', statusReason: reason },
    ),
    own(23, 'Spring workshop', first, { status: 'COMPLETED' }),
    own(24, 'Wedding season', third, { ...none, status: 'DRAFT' }, { status: 'DRAFT' }),
    ...paid,
    campaign(
      12,
      camille,
      'Macarons for Eid',
      [ad(12, 'Macarons for Eid', { existingContentId: macarons._id, destinationValue: camille })],
      {
        status: 'BILLING_HOLD',
        statusReason: 'Your last card payment failed.',
      },
    ),
  ];
}
