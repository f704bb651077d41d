/*
 * Adds Luca's older posts to the feed, with views and reactions that shrink with age. Each entry
 * of the list becomes one post, dated by its position and put where its date belongs among the
 * posts already there. An account for Luca must exist by then.
 */
import { dice } from '../core/dice';
import { type Clip, clips, type Picture } from '../core/pictures';
import { DAY } from '../core/time';
import type { World } from '../core/world';
import { blankPost } from '../feed/model';
import { posts } from '../feed/posts';
import { clipOf, pictureOf } from '../feed/seed';

/** The newest first, one every eight days. */
const kitchen: [Picture | Clip, string][] = [
  ['shakshuka', 'Six tomatoes, three eggs, and bread for the rest.'],
  ['campfire', 'The best oven I ever had was a hole in the sand.'],
  ['citrus', 'Lemon peel goes in at the end. Always at the end.'],
  ['pizza', 'Dough number 212. I think I am getting close.'],
  ['latte', 'No cappuccino after eleven. I don’t make the rules.'],
  ['karak-steam', 'Imran taught me karak. I taught him patience with risotto.'],
  ['dates', 'Dates, pecorino, black pepper. Try it before you argue.'],
  ['ice-cream', 'Pistachio gelato should be beige. Green is a warning.'],
  ['hummus', 'Peel the chickpeas. Yes, every one.'],
  ['cake', 'Nonna’s torta, 4,000 kilometres from her oven.'],
  ['sushi', 'A week of learning rice, and only rice.'],
  ['luqaimat', 'Luqaimat are zeppole that moved somewhere warm.'],
  ['macarons', 'Camille says mine are too honest. Hers are on the left.'],
  ['donuts', 'Bomboloni for the morning shift.'],
  ['palms', 'Met the farmer who grows my basil.'],
  ['beach', 'Sea salt, straight from the source.'],
  ['dhow', 'Fish market at five. Worth the alarm.'],
  ['pottery', 'New plates. The pasta has to live up to them now.'],
  ['books', 'Every cookbook I own opens at the same page.'],
];

/** Half a year of Luca's kitchen: his dashboard has 90 days, and 90 to compare with. */
export function seedCreator(world: World) {
  const roll = dice(17);
  const luca = world.findByLogin('luca@plendi.example')!;
  kitchen.forEach(([name, caption], index) => {
    // Older posts get fewer views: the roll is divided by 1 for the first entry, by 2 for the
    // seventh and by 4 for the nineteenth, so 12,000 rolled for the seventh gives 6,000.
    const views = Math.round(roll(6000, 16_000) / (1 + index / 6));
    // The first post is 12 days old and the nineteenth 12 + 18 * 8 = 156.
    const at = Date.now() - (12 + index * 8) * DAY;
    const { all } = posts(world);
    // The feed must stay sorted with the newest first, so the post goes right behind the last one
    // that is newer. If none is newer, the index is -1 and the post goes to the front.
    all.splice(all.findLastIndex((post) => post.at > at) + 1, 0, {
      ...blankPost(luca._id),
      caption,
      language: 'en',
      media: [name in clips ? clipOf(name as Clip) : pictureOf(name as Picture)],
      at,
      views,
      shares: Math.round(views / 400),
      otherReactions: { like: Math.round(views * roll(0.02, 0.05)), love: Math.round(views * roll(0.005, 0.02)) },
    });
  });
}
