import type { Row } from '../bench';
import { newId, type World } from '../../localserver/core/world';
import { feedOf, posts } from '../../localserver/feed/posts';
import { seededGroup } from '../../localserver/groups/seed';
import { buildWeb } from '../web';
import { percent, scrollThrough } from './timeline';

const POSTS = 300;
const groupId = seededGroup('Street Photography');

/** The same posts, as many as are wanted, in the timeline and in one group. */
function fill(world: World) {
  const { all } = posts(world);
  const seeded = feedOf(world, world.people[0]);
  const copies = (group?: { id: string }) =>
    Array.from({ length: POSTS }, (_, index) => ({
      ...seeded[index % seeded.length],
      _id: newId(),
      at: Date.now() - index * 60_000,
      group,
    }));
  const others = all.filter((post) => post.kind !== 'Post');
  all.splice(0, all.length, ...copies(), ...copies({ id: groupId }), ...others);
}

export async function measureGroups(): Promise<Row[]> {
  const web = buildWeb();
  const measure = (name: string, params?: object) =>
    scrollThrough(web, 'Like', (world) => {
      fill(world);
      return { name, params };
    });
  const timeline = await measure('HomeDodovu');
  const group = await measure('GroupScreen', { groupId });
  const aim = 'at most 1.2';
  return [
    {
      what: 'a group’s discussion against the timeline, time to its first posts',
      value: `${Math.round(group.time)} ms`,
      times: group.time / timeline.time,
      aim,
    },
    {
      what: 'frames dropped while scrolling through the discussion',
      value: `${percent(group.dropped)}, timeline ${percent(timeline.dropped)}`,
      aim: 'at most 1.2 times',
    },
    {
      what: `memory after ${POSTS} of its posts`,
      value: `${Math.round(group.memory / 1e6)} MB`,
      times: group.memory / timeline.memory,
      aim,
    },
  ];
}
