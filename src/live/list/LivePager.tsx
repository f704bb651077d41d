/*
 * Pages through the broadcasts on air and loads further ones as the reader nears the end. The
 * paged list supplies the rows, `index` says which one is in view, and reaching the last row asks
 * for more. The caller draws each page and learns whether it is the active one. Without rows, a
 * waiting text or NoLives takes the place of the pages.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { VideoPalette as V } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { Button } from '#/ui/form/Button';
import { Pages } from '#/ui/Pages';
import { Spinner } from '#/ui/Spinner';
import { darkColors, look } from '../room/look';
import type { LiveStream } from '../room/records';
import { Waiting } from '../room/Stage';
import { fetchLiveStreams } from './listApi';

/** The broadcasts that are on air, one to a page. They are loaded anew whenever the screen comes to the front. */
export function LivePager({ renderPage }: { renderPage: (item: LiveStream, isActive: boolean) => ReactNode }) {
  // Used twice: the list is loaded only in front, and no page is active behind another screen.
  const focused = useIsFocused();
  const list = usePagedList({
    name: ['live streams'],
    load: fetchLiveStreams,
    // Rows are told apart by this id, which also keys the pages below.
    idOf: ({ _id }) => _id,
    enabled: focused,
    gcTime: 0,
  });
  const { rows, loadedAt } = list;
  const [index, setIndex] = useState(0);
  // Never below 0, even without rows. With four rows and `index` 3, a reload that gives two makes
  // `last` 1, and `index` follows to 1 before a missing row can be drawn.
  const last = Math.max(0, rows.length - 1);
  // A list that has become shorter has scrolled back, and stays there when it grows again.
  if (index > last) setIndex(last);

  // Reads the newest `list.more` without making it a dependency, so a new function on a later
  // render doesn't ask again.
  const more = useEffectEvent(list.more);
  // `loadedAt` is listed so that a load which leaves `last` unchanged still asks for the next
  // page. A single row is first and last at once, so more is asked for without a swipe.
  useEffect(() => {
    if (index === last) more();
  }, [index, last, loadedAt]);

  if (list.status === 'loading' || (list.refreshing && !rows.length))
    return <Waiting text="Looking for live streams…" />;
  // An error gets this far only without rows. With rows, the pages stay and a swipe retries a
  // failed further load.
  if (!rows.length) return <NoLives failed={!!list.error} onRefresh={list.refresh} />;
  return (
    <>
      <Pages
        ids={rows.map(({ _id }) => _id)}
        index={index}
        onIndex={setIndex}
        focused={focused}
        onSwipe={() => list.moreFailed && list.retry()}
        renderPage={(at) => renderPage(rows[at], focused && at === index)}
      />
      {list.loadingMore ? <Spinner color={V.text} style={styles.more} /> : null}
    </>
  );
}

/**
 * `onPress` is wrapped so that the press event isn't passed to `onRefresh` as an argument.
 */
const NoLives = ({ failed, onRefresh }: { failed: boolean; onRefresh: () => void }) => (
  <View style={styles.none}>
    <Ionicons name={failed ? 'cloud-offline-outline' : 'tv-outline'} size={56} color={V.textTertiary} />
    <Text style={[look.status, styles.title]}>{failed ? "Couldn't load live streams" : 'No Live Streams'}</Text>
    <Text style={styles.hint}>
      {failed ? CHECK_CONNECTION : 'There are no active broadcasts right now. Check back later!'}
    </Text>
    <Button title="Refresh" variant="plain" colors={darkColors} onPress={() => onRefresh()} style={styles.refresh} />
  </View>
);

const styles = StyleSheet.create({
  more: { position: 'absolute', bottom: V.space.md, alignSelf: 'center', pointerEvents: 'none' },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: V.space.sm, paddingHorizontal: 32 },
  title: { fontSize: 19, fontWeight: '700' },
  hint: { ...V.font.body, color: V.textSecondary, textAlign: 'center' },
  refresh: { marginTop: V.space.md, minWidth: 140 },
});
