import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { flushAdEvents } from '#/dodovu/feed/adDelivery';
import { flushFeedEvents, useForeground } from '#/dodovu/feed/exposure';
import { Button } from '#/ui/form/Button';
import { Pages } from '#/ui/Pages';
import { Spinner } from '#/ui/Spinner';
import { ReelHeader } from './ReelHeader';
import { ReelItem } from './ReelItem';
import { useReels } from './useReels';

/** The next page is asked for so many reels before the end, so that quick swipes don't run into it. */
const AHEAD = 3;

/** Reels one screen at a time: those it was opened with, then the feed's. */
export default function ReelPager({ route }: ScreenProps<'SingleReel' | 'ShowReel'>) {
  const viewerId = useUser().user?._id;
  const focused = useIsFocused();
  const inFront = useForeground();
  const reels = useReels([route.params?.reel ?? []].flat(), viewerId);
  const { rows, pages, loading, failed } = reels;
  const [reached, setReached] = useState(0);
  const [breakOn, setBreakOn] = useState<string>();

  const ids = rows.map(({ item }) => item._id);
  // Until the feed's first page is there, a page after the opening reels says how it fares.
  if (!rows.length || !pages) ids.push('none');
  const index = Math.min(reached, ids.length - 1);
  // After the last reel was deleted, the next page must not move the one on screen.
  if (reached !== index) setReached(index);
  const nearEnd = index >= rows.length - AHEAD;
  const more = useEffectEvent(reels.more);
  useEffect(() => {
    if (nearEnd && pages) more();
  }, [nearEnd, pages]);

  useEffect(
    () => () => {
      void flushFeedEvents();
      void flushAdEvents();
    },
    [],
  );

  const renderReel = (at: number) => {
    const { item: reel, ad } = rows[at];
    return (
      <ReelItem
        reel={reel}
        viewerId={viewerId}
        isActive={at === index && focused && inFront}
        inStreamAd={ad}
        onAdBreakChange={(on) => setBreakOn((now) => (on ? reel._id : now === reel._id ? undefined : now))}
        onAdFinished={reels.finishAd}
        onChange={(change) => reels.change(reel._id, change)}
      />
    );
  };

  return (
    <View style={styles.ground}>
      <View style={styles.column}>
        <Pages
          ids={ids}
          index={index}
          onIndex={setReached}
          renderPage={(at) =>
            at < rows.length ? renderReel(at) : <NoReels loading={loading} failed={failed} onRetry={reels.retry} />
          }
          focused={focused}
          locked={!!breakOn && breakOn === rows[index]?.item._id}
          onSwipe={() => failed && index < rows.length && reels.retry()}
          onRefresh={reels.refresh}
        />
        {loading && index === rows.length - 1 ? <Spinner color={V.text} style={styles.more} /> : null}
      </View>
    </View>
  );
}

function NoReels({ loading, failed, onRetry }: { loading: boolean; failed: boolean; onRetry: () => void }) {
  return (
    <View style={styles.none}>
      {loading ? (
        <Spinner size="large" color={V.text} />
      ) : failed ? (
        <>
          <Ionicons name="cloud-offline-outline" size={48} color={V.textSecondary} />
          <Text style={styles.title}>{"Couldn't load reels"}</Text>
          <Text style={styles.hint}>{CHECK_CONNECTION}</Text>
          <Button title="Try again" onPress={onRetry} style={styles.retry} />
        </>
      ) : (
        <>
          <Ionicons name="videocam-outline" size={48} color={V.textSecondary} />
          <Text style={styles.hint}>No reels to show. Pull down to refresh.</Text>
        </>
      )}
      <ReelHeader />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: V.background },
  column: { flex: 1, width: '100%', maxWidth: D.column.wide, alignSelf: 'center' },
  more: { position: 'absolute', bottom: 2, alignSelf: 'center', pointerEvents: 'none' },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: V.space.sm, paddingHorizontal: 32 },
  title: { ...D.font.title, color: V.text, textAlign: 'center' },
  hint: { ...D.font.body, color: V.textSecondary, textAlign: 'center' },
  retry: { marginTop: V.space.md, minWidth: 140 },
});
