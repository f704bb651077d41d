/*
 * Keeps each person's favourites and viewing history as two lists of marks in the room's state.
 * Both are written through `mark` and read through `marksOf`, which leaves out ads that aren't
 * live. Opening an ad also raises its view count.
 */
import { id, text, withInput } from '../core/input';
import { asMyself, pageOf, type Routes } from '../core/request';
import { newId, roomState, type World } from '../core/world';
import { type Ad, liveAds, showAd, visibleAd } from './ads';

/**
 * Points to the stored ad, so later changes to it show up in the lists.
 */
interface Mark {
  _id: string;
  userid: string;
  ad: Ad;
}

/** Who saved and who opened which ad, the latest first. */
const marks = roomState(() => ({ favourites: [] as Mark[], views: [] as Mark[] }));

/** One mark for each person and ad. True when there was one already. */
function mark(list: Mark[], userid: string, ad: Ad) {
  // The old mark is removed and a new one put in front: opening A, B, A leaves A, B. The mark gets
  // a new id each time.
  const at = list.findIndex((one) => one.userid === userid && one.ad === ad);
  if (at >= 0) list.splice(at, 1);
  list.unshift({ _id: newId(), userid, ad });
  return at >= 0;
}

function marksOf(world: World, list: Mark[], userid: string) {
  // Marks of ads that aren't live are only hidden, and show again once the ad is live.
  const live = new Set(liveAds(world));
  return list.filter((one) => one.userid === userid && live.has(one.ad));
}

export const routes: Routes = asMyself(
  {
    // The copy that the app sends as `details` isn't kept: the list shows the ad as it is now.
    'POST /apis/property/addpropertyfaviourites': withInput({ property_id: id }, ({ world, me, input }) => {
      const again = mark(marks(world).favourites, me._id, visibleAd(world, me, input.property_id));
      return { message: again ? 'Already in your favourites' : 'Added to your favourites' };
    }),

    'GET /apis/property/propertyfaviouriteslist': ({ world, me, query }) => {
      const { rows, ...page } = pageOf(marksOf(world, marks(world).favourites, me._id), query, 10);
      const data = rows.map(({ _id, userid, ad }) => ({
        _id,
        userid,
        property_id: ad._id,
        details: showAd(world, ad),
      }));
      return { data, ...page };
    },

    'POST /apis/property/updatepropertyhistory': withInput({ id }, ({ world, me, input }) => {
      const ad = visibleAd(world, me, input.id);
      mark(marks(world).views, me._id, ad);
      // Owners don't raise their own count; anybody else does with each opening, repeats included.
      if (ad.userid !== me._id) ad.viewsCount += 1;
      return { success: true };
    }),

    'GET /apis/property/viewuserviewhistory': withInput({ addpost: text() }, ({ world, me, query, input }) => {
      const seen = marksOf(world, marks(world).views, me._id).map(({ ad }) => ad);
      // Filtered before paging, so the pages count only the chosen vertical.
      const { rows, ...page } = pageOf(
        seen.filter((ad) => !input.addpost || ad.add_post === input.addpost),
        query,
        10,
      );
      return { data: rows.map((ad) => showAd(world, ad)), ...page };
    }),
  },
  'userid',
);
