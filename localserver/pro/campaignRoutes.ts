/*
 * Lets an advertiser build campaigns, send them for review, steer them and read their figures. The
 * steps build on each other: a campaign starts as a draft, gets ad sets, then ads, and submitting
 * an ad moves the ad and its campaign to PENDING_REVIEW. Each route that takes an id searches the
 * caller's own campaigns, so somebody else's is answered like one that doesn't exist. Pausing,
 * resuming and archiving share one checked status change, and money is checked through needFunds
 * before a submission or a restart.
 */
import * as v from 'valibot';
import { date, id, integer, list, LONG_TEXT, numberText, optional, requiredText, text, withInput } from '../core/input';
import { asMyself, refuse, type Routes, type SignedCall } from '../core/request';
import { saveUploads } from '../core/uploads';
import { newId } from '../core/world';
import { posts } from '../feed/posts';
import { billingOf } from './billing';
import { advertising, campaignsOf, creativeOf, isPromotable, spentToday } from './campaigns';
import { type Ad, type AdSet, type Campaign, CURRENCY, LARGEST_AMOUNT, SMALLEST_BUDGET } from './model';

const own = ({ world, me, params }: SignedCall) =>
  campaignsOf(world).find((campaign) => campaign.owner === me._id && campaign._id === params.id) ??
  refuse(404, 'This campaign does not exist');

/**
 * Picks fields by hand, so ad sets, ads and review history don't travel with each campaign of a
 * list.
 */
const listed = ({ _id, name, objective, status, statusReason, metrics }: Campaign) => ({
  _id,
  name,
  objective,
  status,
  statusReason,
  metrics,
});

function needFunds({ world, me }: SignedCall, amountMinor: number) {
  // billingOf books paid top-ups first, so money that has just arrived already counts here.
  const { balanceMinor, postpaid, paymentMethod, holdReason } = billingOf(world, me._id);
  if (holdReason) refuse(403, holdReason, { reason: 'ACCOUNT_ON_HOLD' });
  // An advertiser who pays afterwards needs a saved payment method instead of a balance. Without
  // one they are measured by the balance like everybody else: 300 doesn't cover 500.
  if (balanceMinor < amountMinor && !(postpaid && paymentMethod))
    refuse(402, 'Your balance doesn’t cover this campaign. Add funds first.', { reason: 'INSUFFICIENT_FUNDS' });
}

/**
 * Builds the handler for one status change. A campaign outside the from list gets a 409, so
 * pausing or archiving twice is refused the second time.
 */
function change(from: Campaign['status'][], to: Campaign['status']) {
  return (call: SignedCall) => {
    const campaign = own(call);
    if (!from.includes(campaign.status)) refuse(409, 'This isn’t possible in the campaign’s present state');
    // Resuming asks for a single minor unit, not the whole budget: a balance of 0 is refused, 1 is
    // enough. It comes before the status is written, so a refused campaign stays paused.
    if (to === 'ACTIVE') needFunds(call, 1);
    campaign.status = to;
    return { success: true, campaign: listed(campaign) };
  };
}

const ctas = ['LEARN_MORE', 'SHOP_NOW', 'WATCH_MORE', 'SIGN_UP', 'DOWNLOAD', 'VIEW_PROFILE', 'SEND_MESSAGE'] as const;

const BUDGET_RULE = 'A budget of at least AED 5.00 is needed';
const DATES_RULE = 'The end has to come after the start';
/**
 * Zero passes here because two budgets can be sent and only the chosen kind counts. The ad set
 * route holds that one to the smallest budget.
 */
const budget = optional(integer(0, LARGEST_AMOUNT, BUDGET_RULE));
/**
 * Missing and null both become an empty list, so later code needs no check.
 */
const names = v.nullish(list(requiredText(), 100), []);
const age = v.nullish(integer(0, 120, 'An age can be 120 at most'));

const newAdSet = {
  name: text(),
  budgetType: v.picklist(['DAILY', 'LIFETIME'], 'Choose a kind of budget'),
  dailyBudget: budget,
  lifetimeBudget: budget,
  startAt: date(DATES_RULE),
  endAt: optional(date(DATES_RULE)),
  placementMode: text(),
  placements: optional(names),
  audienceMode: text(),
  audienceSpec: optional(v.object({ cities: names, interests: names, minAge: age, maxAge: age })),
};

/**
 * Whether a post or an uploaded file is needed depends on creativeType, which the route checks
 * after this shape has passed.
 */
const newAd = {
  name: text(),
  creativeType: v.picklist(['EXISTING_POST', 'EXISTING_REEL', 'VIDEO'], 'Choose what to advertise'),
  skipMode: v.picklist(['SKIPPABLE', 'NON_SKIPPABLE'], 'Choose whether the ad can be skipped'),
  existingContentId: optional(id),
  mediaPath: text(),
  headline: optional(text()),
  primaryText: optional(text(LONG_TEXT)),
  ctaType: v.picklist(ctas, 'Choose a button'),
  destinationType: v.picklist(
    ['INTERNAL_PROFILE', 'INTERNAL_POST', 'INTERNAL_REEL', 'EXTERNAL_URL'],
    'Choose where the ad leads',
  ),
  destinationValue: text(2000),
};

export const routes: Routes = asMyself({
  'GET /apis/ads/v2/account': ({ me }) => ({ adAccount: { owner: me._id, currency: CURRENCY } }),

  'GET /apis/ads/v2/promotable': ({ world, me }) => ({
    content: posts(world)
      .all.filter((post) => post.author === me._id && isPromotable(post))
      .map((post) => ({
        _id: post._id,
        type: post.kind.toUpperCase(),
        caption: post.caption,
        media: post.media,
        views: post.views,
      })),
  }),

  'GET /apis/ads/v2/estimate': withInput(
    // A total budget is spread over its days, so a day's part may be below the smallest budget.
    { dailyBudget: numberText(1, LARGEST_AMOUNT, BUDGET_RULE) },
    ({ query, input }) => {
      // Each choice adds its share up to the whole: three cities at 0.22 give 0.66, five are
      // capped at 1. Choosing nothing means no narrowing.
      const narrow = (chosen: string | undefined, share: number) =>
        chosen ? Math.min(1, chosen.split(',').length * share) : 1;
      // Without ages the span is 65 - 13 = 52 years, which makes the factor below exactly 1. Two
      // cities and ages 18 to 44 give 2,400,000 * 0.44 * 26 / 52 = 528,000. A minimum above the
      // maximum turns negative and is raised to 0.
      const years = (Number(query.maxAge) || 65) - (Number(query.minAge) || 13);
      const audienceSize = Math.max(
        0,
        Math.round(2_400_000 * narrow(query.cities, 0.22) * narrow(query.interests, 0.12) * (years / 52)),
      );
      const cpmMinor = 1200;
      // The price is for a thousand impressions: a budget of 5000 at 1200 buys 4167, unless the
      // audience is smaller.
      const most = Math.min(audienceSize, Math.round((input.dailyBudget / cpmMinor) * 1000));
      const disclaimer = 'Estimates are not a promise. What happens depends on the time, the place and the creative.';
      // A narrow audience has too little history for a daily range.
      if (query.interests) return { audienceSize, maximumImpressionsForBudget: most, cpmMinor, disclaimer };
      return { audienceSize, estimatedImpressionsPerDay: { low: Math.round(most * 0.6), high: most }, disclaimer };
    },
  ),

  'GET /apis/ads/v2/campaigns': ({ world, me, query }) => ({
    campaigns: campaignsOf(world)
      .filter((campaign) => campaign.owner === me._id)
      .filter(({ status }) => (query.status ? status === query.status : status !== 'ARCHIVED'))
      .map(listed),
    currency: CURRENCY,
  }),

  'GET /apis/ads/v2/campaigns/:id': (call) => {
    const campaign = own(call);
    const { adSets, ads, metrics, reviewHistory } = campaign;
    const { impressions, spendMinor } = metrics;
    // The first ad set speaks for the whole campaign. Without one there are no placements, and
    // everything counts as the feed.
    const chosen = adSets[0]?.placements ?? [];
    // The server doesn't keep where an ad was seen: where both are possible, most of it counts as the feed.
    const inReels = chosen.includes('REELS') && ads.some((ad) => ad.creativeType !== 'EXISTING_POST');
    // With both placements 0.3 goes to reels, with reels alone all of it.
    const part = !inReels ? 0 : chosen.includes('FEED') ? 0.3 : 1;
    const reels = { impressions: Math.round(impressions * part), spendMinor: Math.round(spendMinor * part) };
    // Each ad set shows the spend of the whole campaign, so these amounts must not be added up.
    // The feed row is what remains after rounding the reels part, so both rows sum to the total:
    // 1001 impressions split into 300 and 701. A row without impressions is dropped.
    return {
      campaign: listed(campaign),
      currency: CURRENCY,
      reviewHistory,
      adSets: adSets.map((adSet) => ({
        ...adSet,
        amountSpentMinor: metrics.spendMinor,
        dailySpentMinor: spentToday(campaign),
      })),
      ads: ads.map((ad) => ({
        ...ad,
        creative: { headline: ad.headline, contentSnapshot: { caption: creativeOf(call.world, ad)?.caption } },
      })),
      placements: [
        { placement: 'FEED', impressions: impressions - reels.impressions, spendMinor: spendMinor - reels.spendMinor },
        { placement: 'REELS', ...reels },
      ].filter((row) => row.impressions),
    };
  },

  'GET /apis/ads/v2/campaigns/:id/metrics': withInput({ days: v.optional(numberText(1, 3650), '14') }, (call) => {
    // The smallest number of days is 1 for a reason: slice(-0) would return the whole history
    // instead of none.
    const { metrics, days } = own(call);
    const { impressions, reach, clicks, spendMinor, videoStarts, videoCompletes } = metrics;
    // Rounds to two decimals and gives 0 where nothing has been counted yet. Percentages are
    // multiplied by 100 before the division to keep their decimals: 25 clicks on 2000 impressions
    // give 1.25, while rounding first would give 1.
    const ratio = (part: number, whole: number) => (whole ? Math.round((part / whole) * 100) / 100 : 0);
    return {
      totals: {
        spendMinor,
        impressions,
        reach,
        clicks,
        videoStarts,
        frequency: ratio(impressions, reach),
        ctr: ratio(clicks * 100, impressions),
        cpmMinor: Math.round(ratio(spendMinor * 1000, impressions)),
        completionRate: ratio(videoCompletes * 100, videoStarts),
      },
      daily: days.slice(-call.input.days),
    };
  }),

  'POST /apis/ads/v2/campaigns/:id/pause': change(['ACTIVE'], 'PAUSED'),
  'POST /apis/ads/v2/campaigns/:id/resume': change(['PAUSED'], 'ACTIVE'),
  'POST /apis/ads/v2/campaigns/:id/archive': change(
    ['DRAFT', 'PENDING_REVIEW', 'ACTIVE', 'PAUSED', 'COMPLETED', 'REJECTED', 'BILLING_HOLD'],
    'ARCHIVED',
  ),

  'POST /apis/ads/v2/campaigns': withInput(
    {
      name: requiredText('Give the campaign a name'),
      objective: v.picklist(['REACH', 'TRAFFIC', 'ENGAGEMENT', 'VIDEO_VIEWS'], 'Choose a goal'),
    },
    ({ world, me, input }) => {
      const campaign: Campaign = {
        _id: newId(),
        owner: me._id,
        ...input,
        status: 'DRAFT',
        adSets: [],
        ads: [],
        metrics: { spendMinor: 0, impressions: 0, reach: 0, clicks: 0, videoStarts: 0, videoCompletes: 0 },
        days: [],
        reviewHistory: [],
      };
      // Added at the front, so the list route shows the newest campaign first without sorting.
      advertising(world).campaigns.unshift(campaign);
      return { campaign: listed(campaign) };
    },
  ),

  'POST /apis/ads/v2/campaigns/:id/adsets': withInput(newAdSet, (call) => {
    const campaign = own(call);
    // Both budgets are taken out of what was sent, so the ad set stores just the one that applies,
    // under its own field name.
    const { dailyBudget, lifetimeBudget, placements, ...sent } = call.input;
    const daily = sent.budgetType === 'DAILY';
    // Only the chosen kind is looked at: a daily budget that is missing counts as 0 and is
    // refused, even if a lifetime budget came along.
    const amount = (daily ? dailyBudget : lifetimeBudget) ?? 0;
    if (amount < SMALLEST_BUDGET) refuse(400, BUDGET_RULE);
    // Equal times are refused too. Without an end the ad set is open-ended.
    if (sent.endAt && Date.parse(sent.endAt) <= Date.parse(sent.startAt)) refuse(400, DATES_RULE);
    const adSet: AdSet = {
      ...sent,
      _id: newId(),
      [daily ? 'dailyBudgetMinor' : 'lifetimeBudgetMinor']: amount,
      placements: sent.placementMode === 'MANUAL' && placements ? placements : ['FEED', 'REELS'],
    };
    // Added at the end, so the first ad set stays first; the campaign's detail route takes the
    // placements from it.
    campaign.adSets.push(adSet);
    return { adSet };
  }),

  'POST /apis/ads/v2/adsets/:id/ads': withInput(newAd, ({ world, me, params, input }) => {
    // The path names an ad set, but the ad is filed under the campaign and doesn't record which
    // set it came through.
    const campaign =
      campaignsOf(world).find((one) => one.owner === me._id && one.adSets.some((adSet) => adSet._id === params.id)) ??
      refuse(404, 'This ad set does not exist');
    const { creativeType, destinationType } = input;
    // Looked up among the caller's own posts, so another person's post counts as gone.
    const content = posts(world).all.find((post) => post._id === input.existingContentId && post.author === me._id);
    if (creativeType === 'VIDEO' ? !world.files.has(input.mediaPath) : !content)
      refuse(404, 'What you want to advertise is no longer there');
    if (content && !isPromotable(content)) refuse(403, 'Only your own public posts can be promoted');
    if (destinationType === 'EXTERNAL_URL' && !/^https?:\/\/\S+\.\S+/i.test(input.destinationValue))
      refuse(400, 'Enter a web address starting with http:// or https://');
    // The later fields override the input: an id that matched no post is dropped, and a media path
    // stays only on a video ad.
    const ad: Ad = {
      ...input,
      _id: newId(),
      status: 'DRAFT',
      existingContentId: content?._id,
      mediaPath: creativeType === 'VIDEO' ? input.mediaPath : undefined,
    };
    campaign.ads.push(ad);
    return { ad };
  }),

  'POST /apis/ads/v2/ads/:id/submit': (call) => {
    const { world, me, params } = call;
    const campaign =
      campaignsOf(world).find((one) => one.owner === me._id && one.ads.some((ad) => ad._id === params.id)) ??
      refuse(404, 'This ad does not exist');
    const ad = campaign.ads.find((one) => one._id === params.id)!;
    // A rejected ad can't be sent again. Comes before the next check, which would otherwise answer
    // it with success.
    if (ad.status === 'REJECTED') refuse(409, 'This ad was not approved');
    // Whoever never got the first answer asks again.
    if (ad.status !== 'DRAFT') return { success: true, ad };
    // The largest single budget has to be covered, not the sum: a daily 1000 and a lifetime 20000
    // ask for 20000. There is at least one ad set, because an ad can only be added through one.
    needFunds(
      call,
      Math.max(...campaign.adSets.map((adSet) => adSet.dailyBudgetMinor ?? adSet.lifetimeBudgetMinor ?? 0)),
    );
    ad.status = 'PENDING_REVIEW';
    // The campaign moves along with the ad. While it is in this state it can be archived, but
    // neither paused nor resumed.
    Object.assign(campaign, { status: 'PENDING_REVIEW', submittedAt: Date.now() });
    return { success: true, ad };
  },

  'POST /apis/ads/v2/media': ({ world, files }) => {
    // Only the first file is looked at. Its path goes back to the app, which sends it as mediaPath
    // when it creates a video ad.
    const [medium] = saveUploads(world, files);
    if (medium.type !== 'video') refuse(415, 'Please choose a video');
    return { success: true, mediaPath: medium.url };
  },
});
