import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { serverMessage } from '#/core/net/errors';
import {
  interactionGeneration,
  type PostReactions,
  publishInteraction,
  useInteraction,
} from '#/core/session/interactions';
import { alert, alertFailure, confirm, toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { deletePost, savePost } from '#/dodovu/feed/postApi';
import { countOf, type DodovuPost } from '#/dodovu/feed/records';
import { removePost } from '#/dodovu/feed/removedPosts';
import { useFollow } from '#/dodovu/profile/follow';
import { t } from '#/i18n/t';
import type { MenuEntry } from '#/ui/Menu';
import type { Gift } from '../giftsApi';
import { ownerOf } from './reel';
import { checkLiked, sendLike, sendReelGift } from './reelsApi';

const say = (type: 'success' | 'error' | 'info', title: string, time = 2000) => toast({ type, title, time });

/** The heart answers at once; what the server says shows on every card of the reel too. */
function useLike(reel: DodovuPost, viewerId?: string) {
  const known = reel.viewer === viewerId && typeof reel.liked === 'boolean';
  const { data: checked } = useServerData({
    name: ['reel liked', reel._id],
    load: () => checkLiked(reel._id, viewerId),
    enabled: !!viewerId && !known,
    gcTime: 0,
  });
  const published = useInteraction(viewerId, 'reactions', reel._id);
  const [expected, setExpected] = useState<PostReactions>();
  const tally = expected ?? published;
  const liked = tally ? !!tally.myReaction : !!(known ? reel.liked : (checked ?? reel.liked));
  const count = tally?.total ?? countOf(reel.likes);

  const { run: toggle } = useAction(
    async () => {
      if (!viewerId) return;
      const generation = interactionGeneration();
      const next = { total: Math.max(0, count + (liked ? -1 : 1)), counts: {}, myReaction: liked ? null : 'like' };
      setExpected(next);
      await sendLike(reel._id, next)
        .then((answer) => publishInteraction(viewerId, 'reactions', reel._id, answer, generation))
        .finally(() => setExpected(undefined));
    },
    () => say('error', "Couldn't update your like"),
  );
  return { liked, count, toggle };
}

function useOwnerMenu(reel: DodovuPost, viewerId?: string): MenuEntry[] {
  const navigation = useNavigation();
  const { run: remove } = useAction(
    async () => {
      if (!(await confirm('Delete reel?', "This removes it from your profile and from everyone's feed.", 'Delete')))
        return;
      await deletePost(reel._id, viewerId);
      say('success', 'Reel deleted');
      removePost(reel._id);
    },
    (error) => say('error', serverMessage(error, "Couldn't delete this reel"), 2500),
  );
  const promote = () =>
    navigation.navigate('AdsCreateCampaign', {
      content: { _id: reel._id, type: 'REEL', caption: reel.videoTitle || reel.caption || '', media: reel.media ?? [] },
    });
  return [
    { label: 'Promote reel', icon: 'megaphone-outline', onPress: promote },
    { label: 'Delete reel', icon: 'trash-outline', danger: true, onPress: remove },
  ];
}

type SheetName = 'comments' | 'share' | 'gift' | 'save';

/** All that the viewer can do with a reel, and which of its sheets is open. */
export function useReelActions(
  reel: DodovuPost,
  viewerId: string | undefined,
  onChange: (change: Partial<DodovuPost>) => void,
) {
  const own = viewerId ? ownerOf(reel) === viewerId : !!reel.isOwner;
  const like = useLike(reel, viewerId);
  const menu = useOwnerMenu(reel, viewerId);
  const follow = useFollow(ownerOf(reel), {
    known: reel.viewer === viewerId && reel.followStatus === 'follow' ? 'following' : 'none',
    optimistic: true,
    onDone: (state) => state === 'requested' && say('success', 'Follow request sent'),
    onFail: (message) => say('error', message || "Couldn't update follow"),
  });

  const [sheet, setSheet] = useState<SheetName>();
  /** A slow answer may close its own sheet, but none that was opened since. */
  const close = (one: SheetName) => setSheet((now) => (now === one ? undefined : now));
  function open(one: SheetName) {
    if (one === 'gift' && own) say('info', "You can't gift your own reel");
    else if (viewerId || one === 'share') setSheet(one);
    else if (one === 'comments') alert('Sign in required', 'Sign in to comment on this reel.');
  }

  const gift = useAction(
    async ({ _id, name, coinCost }: Gift) => {
      const { stars, coinsSpent = coinCost, senderCoins } = await sendReelGift(reel._id, _id, viewerId);
      if (stars !== undefined) onChange({ stars });
      close('gift');
      const detail = t('{{n}} coins — {{left}} left', { n: coinsSpent, left: senderCoins });
      toast({ type: 'success', title: t('Sent {{gift}}', { gift: name }), detail, time: 2500 });
    },
    (error) => say('error', serverMessage(error, "Couldn't send that gift"), 3000),
  );

  const { run: save } = useAction(
    async () => {
      const detail = await savePost(reel._id, viewerId ?? '').finally(() => close('save'));
      onChange({ saved: true });
      toast({ type: 'success', title: 'Save in Timeline', detail, time: 2000 });
    },
    (error) => alertFailure(error, 'Please try again.', 'Could not save'),
  );

  return { own, like, follow, menu: own ? menu : undefined, sheet, open, close, gift, save };
}

export type ReelActions = ReturnType<typeof useReelActions>;
