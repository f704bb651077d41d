/*
 * Mixes live data with built-in samples: LivePager supplies the broadcasts for the header, while
 * the request boxes and the chat line are the same on every page. Each page is a LiveItem with its
 * own gift sheet, opened from the footer.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { VideoPalette as V } from '#/core/theme/palette';
import { GiftModal } from '#/dodovu/reels/GiftModal';
import { Avatar } from '#/ui/Avatar';
import { UserText } from '#/ui/UserText';
import { LivePager } from '../list/LivePager';
import { ChatLine } from '../room/ChatLine';
import type { LiveStream } from '../room/records';
import { Stage } from '../room/Stage';
import { MockFooter, MockHeader } from './MockParts';
import { samples } from './samples';

/**
 * The least number of boxes; more requests would add more.
 */
const BOXES = 6;
/**
 * Needs at least three samples. With two, `talker` would be undefined and reading its image would
 * throw.
 */
const [first, second, talker] = samples.map(({ hoster }) => hoster);
const sampleLine = { _id: '1', sender: talker, text: 'Hello everyone 👋' };

/**
 * Leaves out the pager's `isActive`, as no page here joins a channel.
 */
export default function LiveScrollingstream({ navigation }: ScreenProps<'LiveScrollingstream'>) {
  return (
    <Stage>
      <LivePager renderPage={(item) => <LiveItem item={item} onClose={() => navigation.goBack()} />} />
    </Stage>
  );
}

/**
 * `giftsOpen` belongs to the page, so opening the sheet on one doesn't open it on its neighbours.
 */
function LiveItem({ item, onClose }: { item: LiveStream; onClose: () => void }) {
  const [giftsOpen, setGiftsOpen] = useState(false);
  // Serves for closing and for sending alike: either way the sheet is just hidden.
  const close = () => setGiftsOpen(false);
  return (
    <>
      <MockHeader stream={item} follow="+ Follow" onClose={onClose} />
      <RequestBoxGrid requests={[first, second]} />
      <View style={styles.chat}>
        <Avatar image={talker.image} size={32} />
        <View style={styles.line}>
          <ChatLine line={sampleLine} />
        </View>
      </View>
      <MockFooter smiley onGift={() => setGiftsOpen(true)} />
      <GiftModal visible={giftsOpen} onClose={close} onSendGift={close} />
    </>
  );
}

/**
 * Requests fill the first boxes and a plus marks the rest. Two requests give max(6, 2) = 6 boxes,
 * two with a face and four with a plus.
 */
const RequestBoxGrid = ({ requests }: { requests: { name: string; image: string }[] }) => (
  <View style={styles.grid}>
    {Array.from({ length: Math.max(BOXES, requests.length) }, (_, index) => (
      <View key={index} style={styles.box}>
        {index < requests.length ? (
          <>
            <Avatar image={requests[index].image} size={50} />
            <UserText numberOfLines={1} style={styles.name}>
              {requests[index].name}
            </UserText>
          </>
        ) : (
          <Text style={styles.plus}>+</Text>
        )}
      </View>
    ))}
  </View>
);

/**
 * Three boxes of 30% fill a row to 90% and a fourth wraps, so six make two rows; `space-evenly`
 * shares out what is left. `chat` takes the height between grid and footer, and its line sits at
 * the bottom of it.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: V.space.sm,
    margin: V.space.md,
    paddingVertical: V.space.sm,
    borderRadius: V.radius.lg,
    borderWidth: 1,
    borderColor: V.textTertiary,
  },
  box: {
    width: '30%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: V.space.xs,
    borderRadius: V.radius.md,
    borderWidth: 1,
    borderColor: V.glass,
  },
  name: { ...V.font.meta, maxWidth: '90%' },
  plus: { fontSize: 28, color: V.textSecondary },
  chat: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: V.space.md },
  line: { flex: 1 },
});
