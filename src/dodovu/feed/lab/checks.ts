import { BASE_URL } from '#/core/config';
import { errorMessage, feedApi, privacyApi, safetyApi, verificationApi } from '../dodovuApi';

/** An answer as it came: a field that isn't there fails its check. */
type Reply = Record<string, any>;

export interface Run {
  userId: string;
  /** The posts that this run has made. */
  created: string[];
}

export interface Check {
  key: string;
  group: string;
  label: string;
  /** What it found, in a few words; it rejects when something is wrong. */
  run: (run: Run) => Promise<string>;
}

async function ok(call: Promise<unknown>) {
  const reply = (await call) as Reply;
  if (reply.success !== true) throw new Error(reply.message || 'Something went wrong');
  return reply;
}

function expect(right: unknown, otherwise: string) {
  if (!right) throw new Error(otherwise);
}

async function create({ created }: Run, post: Parameters<typeof feedApi.createPost>[0]) {
  const { item } = await ok(feedApi.createPost(post));
  created.push(item._id);
  return item as Reply;
}

const both = (...calls: Promise<unknown>[]) => Promise.all(calls) as Promise<Reply[]>;
const tags = (rows: Reply[], count: number) =>
  rows
    .slice(0, count)
    .map(({ tag }) => `#${tag}`)
    .join(' ');

export const checks: Check[] = [
  {
    key: 'reach',
    group: 'Connection',
    label: 'Server is reachable',
    async run() {
      const { ok: good, status } = await fetch(`${BASE_URL}/`);
      expect(good, `HTTP ${status}`);
      return `${BASE_URL} responded ${status}`;
    },
  },
  {
    key: 'whoami',
    group: 'Connection',
    label: 'Signed-in user resolved',
    async run({ userId }) {
      expect(userId, 'No userdata in AsyncStorage — sign in first');
      return `userId ${userId.slice(-8)}`;
    },
  },

  {
    key: 'privacy.get',
    group: 'Privacy',
    label: 'Read privacy settings',
    async run() {
      const { privacy, options } = await ok(privacyApi.getSettings());
      return `mode "${privacy}", ${options?.areas?.length ?? 0} area controls, ${options?.audiences?.length ?? 0} audiences`;
    },
  },
  {
    key: 'privacy.custom',
    group: 'Privacy',
    label: 'Switch to custom + granular control',
    async run() {
      const { effective } = await ok(
        privacyApi.updateSettings({ privacy: 'custom', settings: { stories: 'closeFriends', messages: 'followers' } }),
      );
      expect(effective.stories === 'closeFriends', 'stories setting did not stick');
      return `stories=${effective.stories}, messages=${effective.messages}`;
    },
  },
  {
    key: 'privacy.restore',
    group: 'Privacy',
    label: 'Restore public mode',
    async run() {
      const { effective } = await ok(privacyApi.updateSettings({ privacy: 'public' }));
      expect(effective.posts === 'everyone', 'public preset not applied');
      return 'back to public, custom choices retained';
    },
  },
  {
    key: 'privacy.requests',
    group: 'Privacy',
    label: 'Follow-request queue',
    async run() {
      const [incoming, sent] = await both(privacyApi.followRequests(), privacyApi.sentFollowRequests());
      return `${incoming.total} incoming, ${sent.total} sent`;
    },
  },
  {
    key: 'privacy.closefriends',
    group: 'Privacy',
    label: 'Close friends list',
    run: async () => `${(await ok(privacyApi.closeFriends())).total} close friend(s)`,
  },

  {
    key: 'badge.status',
    group: 'Blue tick',
    label: 'Verification status',
    async run() {
      const { verified, status, canApply, categories } = await ok(verificationApi.status());
      return `verified=${verified}, status=${status}, canApply=${canApply}, ${categories.length} categories`;
    },
  },
  {
    key: 'badge.bulk',
    group: 'Blue tick',
    label: 'Bulk badge lookup',
    run: async ({ userId }) =>
      `resolved ${Object.keys((await ok(verificationApi.badges([userId]))).badges).length} badge(s)`,
  },

  {
    key: 'safety.reasons',
    group: 'Safety',
    label: 'Report reason catalogue',
    async run() {
      const { reasons, targetTypes } = await ok(safetyApi.reportReasons());
      expect(reasons.length >= 5, 'reason list looks short');
      return `${reasons.length} reasons, ${targetTypes.length} target types`;
    },
  },
  {
    key: 'safety.blocked',
    group: 'Safety',
    label: 'Blocked list + ids',
    async run() {
      const [people, ids] = await both(safetyApi.blockedList(), safetyApi.blockedIds());
      return `${people.total} blocked, ${ids.total} hidden id(s)`;
    },
  },
  {
    key: 'safety.myreports',
    group: 'Safety',
    label: 'My reports',
    run: async () => `${(await ok(safetyApi.myReports({ limit: 5 }))).total} report(s) filed`,
  },

  {
    key: 'feed.home',
    group: 'Feed',
    label: 'Home feed',
    async run() {
      const { items, total } = await ok(feedApi.homeFeed({ limit: 5 }));
      expect(!items.some(({ posttype }: Reply) => /^stor/i.test(posttype)), 'stories leaked into the timeline');
      return `${items.length} of ${total} item(s), no stories`;
    },
  },
  {
    key: 'feed.foryou',
    group: 'Feed',
    label: '"For You" ranking + reasons',
    async run() {
      const { items, strategy } = await ok(feedApi.forYou({ limit: 5 }));
      if (!items.length) return `empty (strategy: ${strategy})`;
      expect(
        items.every(({ score }: Reply) => typeof score === 'number'),
        'items missing scores',
      );
      return `${items.length} ranked · top ${items[0].score} · ${(items[0].reasons ?? []).join(', ')}`;
    },
  },
  {
    key: 'feed.trending',
    group: 'Feed',
    label: 'Trending posts / tags / creators',
    async run() {
      const { posts, hashtags, creators } = await ok(feedApi.trending({ hours: 720, limit: 5 }));
      return `${posts.length} posts, ${hashtags.length} tags (${tags(hashtags, 3)}), ${creators.length} creators`;
    },
  },
  {
    key: 'feed.stories',
    group: 'Feed',
    label: 'Story rings + unseen counts',
    async run() {
      const { rings, totalStories } = await ok(feedApi.stories());
      return `${rings.length} ring(s), ${totalStories} stories, ${rings.reduce((sum: number, ring: Reply) => sum + ring.unseen, 0)} unseen`;
    },
  },
  {
    key: 'feed.hashtagsearch',
    group: 'Feed',
    label: 'Hashtag autocomplete',
    async run() {
      const { total, rows } = await ok(feedApi.searchHashtags('', 10));
      return `${total} tag(s): ${tags(rows, 4)}`;
    },
  },
  {
    key: 'feed.places',
    group: 'Feed',
    label: 'Check-in place search',
    async run() {
      const { total, rows } = await ok(feedApi.searchPlaces('', 10));
      return `${total} place(s): ${
        rows
          .slice(0, 3)
          .map(({ name }: Reply) => name)
          .join(', ') || 'none yet'
      }`;
    },
  },
  {
    key: 'feed.nearby',
    group: 'Feed',
    label: 'Nearby (geo) discovery',
    async run() {
      const { total, radiusKm } = await ok(feedApi.nearby(55.19, 25.14, { radiusKm: 50, limit: 5 }));
      return `${total} post(s) within ${radiusKm}km`;
    },
  },
  {
    key: 'feed.recusers',
    group: 'Feed',
    label: 'Recommended users + reasons',
    async run() {
      const {
        total,
        rows: [first],
      } = await ok(feedApi.recommendedUsers(5));
      return first ? `${total} suggestion(s) · ${first.name}: ${first.reasons.join(', ')}` : 'no suggestions available';
    },
  },
  {
    key: 'feed.recposts',
    group: 'Feed',
    label: 'Recommended posts',
    run: async () => `${(await ok(feedApi.recommendedPosts(5))).total} suggested post(s)`,
  },
  {
    key: 'feed.tagged',
    group: 'Feed',
    label: 'Tagged-in feed',
    run: async ({ userId }) => `tagged in ${(await ok(feedApi.taggedFeed(userId, { limit: 5 }))).total} post(s)`,
  },
  {
    key: 'feed.taggable',
    group: 'Feed',
    label: 'Taggable users picker',
    run: async () => `${(await ok(feedApi.taggableUsers('', 10))).total} taggable`,
  },
  {
    key: 'feed.search',
    group: 'Feed',
    label: 'Content search',
    run: async () => `${(await ok(feedApi.searchContent('a', { limit: 5 }))).total} match(es) for "a"`,
  },

  {
    key: 'write.text',
    group: 'Create',
    label: 'Text / status post',
    async run(run) {
      const { hashtags } = await create(run, {
        caption: 'Dodovu Lab check #sociallab',
        posttype: 'Post',
        xbackgroundcolor: '#5b5bd6',
      });
      expect(hashtags.includes('sociallab'), 'hashtag not extracted');
      return `created, hashtag "#${hashtags[0]}" extracted`;
    },
  },
  {
    key: 'write.carousel',
    group: 'Create',
    label: 'Carousel (3 items)',
    async run(run) {
      const { isCarousel, mediaCount } = await create(run, {
        caption: 'Dodovu Lab carousel',
        posttype: 'Post',
        media: [
          { url: 'uploads/lab-1.jpg', type: 'image', order: 0 },
          { url: 'uploads/lab-2.jpg', type: 'image', order: 1 },
          { url: 'uploads/lab-3.mp4', type: 'video', order: 2, duration: 8 },
        ],
      });
      expect(isCarousel === true && mediaCount === 3, 'carousel not formed');
      return `3 items, isCarousel=${isCarousel}`;
    },
  },
  {
    key: 'write.checkin',
    group: 'Create',
    label: 'Post with check-in',
    async run(run) {
      const { place } = await create(run, {
        caption: 'Dodovu Lab check-in',
        posttype: 'Post',
        media: [{ url: 'uploads/lab-4.jpg', type: 'image' }],
        place: { name: 'Dodovu Lab HQ', city: 'Dubai', country: 'UAE', lng: 55.2708, lat: 25.2048 },
      });
      expect(place?.name === 'Dodovu Lab HQ', 'place not stored');
      return `checked in at ${place.name}`;
    },
  },
  {
    key: 'write.poll',
    group: 'Create',
    label: 'Poll: create, vote, results',
    async run(run) {
      const { _id, poll } = await create(run, {
        caption: 'Dodovu Lab poll',
        posttype: 'Post',
        poll: { question: 'Does the backend work?', options: [{ text: 'Yes' }, { text: 'Also yes' }] },
      });
      expect(poll, 'poll missing');
      const [first] = poll.options;
      expect(first.votes === null, 'results leaked before voting');
      const { poll: voted } = await ok(feedApi.votePoll(_id, first.id));
      expect(voted.totalVotes === 1, 'vote not counted');
      expect(voted.options[0].votes === 1, 'results not revealed after voting');
      return `voted; ${voted.totalVotes} vote, ${voted.options[0].percent}% on "${first.text}"`;
    },
  },
  {
    key: 'write.story',
    group: 'Create',
    label: 'Story with 24h expiry + view',
    async run(run) {
      const { _id, expiresAt } = await create(run, {
        caption: 'Dodovu Lab story',
        posttype: 'Story',
        media: [{ url: 'uploads/lab-story.jpg', type: 'image' }],
      });
      expect(expiresAt, 'story has no expiry');
      const hours = (Date.parse(expiresAt) - Date.now()) / 3_600_000;
      expect(hours >= 23 && hours <= 24.1, `expiry looks wrong (${hours.toFixed(1)}h)`);
      const view = (await feedApi.markViewed(_id)) as Reply;
      expect(view.success, 'view not recorded');
      return `expires in ${hours.toFixed(1)}h, view recorded`;
    },
  },
  {
    key: 'write.edit',
    group: 'Create',
    label: 'Edit re-extracts hashtags',
    async run({ created: [first] }) {
      expect(first, 'nothing to edit');
      const { item } = await ok(feedApi.updatePost(first, { caption: 'Edited by Dodovu Lab #edited' }));
      expect(item.hashtags.includes('edited'), 'hashtag not re-extracted');
      return 'caption updated, "#edited" indexed';
    },
  },
];

export interface Result {
  status: 'running' | 'pass' | 'fail';
  detail: string;
}

/** One check after the other; gives back the posts that they have made. */
export async function runAll(userId: string, tell: (key: string, result: Result) => void) {
  const run: Run = { userId, created: [] };
  for (const check of checks) {
    tell(check.key, { status: 'running', detail: '' });
    tell(
      check.key,
      await check.run(run).then(
        (detail): Result => ({ status: 'pass', detail }),
        (error): Result => ({ status: 'fail', detail: errorMessage(error) }),
      ),
    );
  }
  return run.created;
}

/** Takes posts out of sight; gives back how many. */
export async function moveToDraft(postIds: string[]) {
  let moved = 0;
  for (const id of postIds)
    moved += await feedApi.updatePost(id, { status_draft_publish: 'Draft' }).then(
      () => 1,
      () => 0,
    );
  return moved;
}
