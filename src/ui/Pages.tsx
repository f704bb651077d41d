import { type ReactNode, startTransition, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { usePaging } from '#/platform/paging';
import { RefreshControl } from '#/platform/RefreshControl';

/** How much of a page may be off the screen while it counts as the one shown. */
const HIDDEN = 0.2;
/** Milliseconds until the page that comes into reach is drawn: the one that has arrived begins to play first. */
const SETTLE = 350;

interface PagesProps {
  /** Names the pages, in order. */
  ids: string[];
  index: number;
  onIndex: (index: number) => void;
  renderPage: (index: number) => ReactNode;
  /** Its screen is on top. */
  focused: boolean;
  locked?: boolean;
  onSwipe?: () => void;
  /** Gives it pull to refresh. */
  onRefresh?: () => void;
}

/** Pages as high as the space they get, one above the other. A swipe moves by one; only the nearest are drawn. */
export function Pages({ ids, index, onIndex, renderPage, focused, locked = false, onSwipe, onRefresh }: PagesProps) {
  const scroll = useRef<ScrollView>(null);
  const [height, setHeight] = useState(useWindowDimensions().height);
  const alignedFor = useRef(height);
  const paging = usePaging({ scroll, pageHeight: height, enabled: focused && !locked, onSwipe: () => onSwipe?.() });
  const [settled, setSettled] = useState(index);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setSettled(index)), SETTLE);
    return () => clearTimeout(timer);
  }, [index]);

  const align = (animated: boolean) => void scroll.current?.scrollTo({ y: index * height, animated });
  // The lock, or another screen, may come while a page is halfway.
  const realign = useEffectEvent(align);
  useEffect(() => realign(locked), [locked, focused]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // An offset among pages of another height says nothing.
    if (alignedFor.current !== height || !focused || locked) return;
    const position = nativeEvent.contentOffset.y / height;
    const nearest = Math.max(0, Math.min(Math.round(position), ids.length - 1));
    if (nearest !== index && Math.abs(position - nearest) <= HIDDEN) onIndex(nearest);
  };

  return (
    <View style={styles.whole} onLayout={({ nativeEvent: { layout } }) => layout.height && setHeight(layout.height)}>
      <ScrollView
        ref={scroll}
        {...paging}
        scrollEnabled={!locked}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={1}
        onScroll={follow}
        contentContainerStyle={{ height: ids.length * height }}
        onContentSizeChange={() => {
          // The height changes when the window does, and when the keyboard hides the bottom bar.
          if (alignedFor.current !== height) align(false);
          alignedFor.current = height;
        }}
        refreshControl={
          onRefresh && <RefreshControl refreshing={false} onRefresh={() => locked || onRefresh()} color={V.accent} />
        }
      >
        {ids.map((id, at) =>
          at === index || (Math.abs(at - settled) <= 1 && Math.abs(at - index) <= 2) ? (
            <View key={id} aria-hidden={at !== index} style={[styles.page, { top: at * height, height }]}>
              {renderPage(at)}
            </View>
          ) : null,
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  page: { position: 'absolute', start: 0, end: 0, overflow: 'hidden' },
});
