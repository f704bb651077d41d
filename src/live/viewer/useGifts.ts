import { useState } from 'react';
import { navigationRef } from '#/core/navigation/navigationRef';
import { serverMessage } from '#/core/net/errors';
import { HttpError } from '#/core/net/http';
import { currentUserId } from '#/core/session/storedUser';
import { alert, alertFailure } from '#/core/tell';
import { useAction } from '#/core/useAction';
import type { Gift } from '#/dodovu/reels/giftsApi';
import { postGift } from './viewerApi';

/** The gift sheet of a room. A gift's line comes from the server, as for everybody else. */
export function useGifts(streamId?: string) {
  const [open, setOpen] = useState(false);

  const getCoins = () => {
    setOpen(false);
    // Also from an alert that has outlived the room.
    navigationRef.navigate('GetCoins');
  };

  const { run: sendGift, busy: sending } = useAction(
    async (gift: Gift) => {
      if (!streamId) return alert('Cannot send that', 'This stream is no longer available.');
      await postGift(streamId, await currentUserId(), gift._id);
      setOpen(false);
    },
    (error) => {
      if (!(error instanceof HttpError && error.status === 402))
        return alertFailure(error, 'Please try again.', 'Could not send that gift');
      alert('Not enough coins', serverMessage(error, 'You do not have enough coins for that gift.'), [
        { text: 'Not now', style: 'cancel' },
        { text: 'Get coins', onPress: getCoins },
      ]);
    },
  );

  return { open, handGift: () => setOpen(true), close: () => setOpen(false), getCoins, sendGift, sending };
}
