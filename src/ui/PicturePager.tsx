import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { type PropsWithChildren, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { direction } from '#/platform/direction';
import { PictureViewer, ViewerButton } from './PictureViewer';

/** `children` lie over the pictures. */
interface PicturePagerProps extends PropsWithChildren {
  /** Addresses; a page without one stays empty. */
  pictures: (string | undefined)[];
  /** Without it the pages are square. */
  height?: number;
  onBack: () => void;
  /** Each page says which of how many it is. */
  counts?: boolean;
  /** For a screen that chooses a picture too: the one that the dots mark and the viewer opens at. */
  current?: number;
  onCurrent?: (index: number) => void;
}

function pageInView({ contentOffset, contentSize }: NativeScrollEvent, width: number) {
  const range = contentSize.width - width;
  const fromLeft = contentOffset.x - direction.scrollX(0, range);
  return Math.round((direction.isRTL ? range - fromLeft : fromLeft) / width);
}

/** The pictures at the top of a screen, with the way back: one to a page, and in full at a tap. */
export function PicturePager({ pictures, height, onBack, counts, current, onCurrent, children }: PicturePagerProps) {
  const width = Math.min(useWindowDimensions().width, D.column.wide);
  const [swipedTo, setSwipedTo] = useState(0);
  const [viewed, setViewed] = useState<number>();
  const index = current ?? swipedTo;
  const size = { width, height: height ?? width };
  const scroll = useRef<ScrollView>(null);
  const alignedFor = useRef(width);

  const align = () => {
    // An unfolded phone keeps the offset, which lies between two of the wider pages.
    if (alignedFor.current === width) return;
    alignedFor.current = width;
    const range = (pictures.length - 1) * width;
    const fromStart = swipedTo * width;
    scroll.current?.scrollTo({
      x: direction.scrollX(direction.isRTL ? range - fromStart : fromStart, range),
      animated: false,
    });
  };

  const follow = (event: NativeScrollEvent) => {
    if (alignedFor.current !== width) return;
    const page = Math.max(0, Math.min(pageInView(event, width), pictures.length - 1));
    if (page === swipedTo) return;
    setSwipedTo(page);
    onCurrent?.(page);
  };

  return (
    <View style={[styles.frame, size]}>
      <View style={styles.nothing}>
        <Ionicons name="image-outline" size={56} color={D.textTertiary} />
      </View>
      <ScrollView
        ref={scroll}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
        onContentSizeChange={align}
      >
        {pictures.map((uri, page) => (
          <Pressable
            key={page}
            accessibilityRole="button"
            accessibilityLabel={t('Picture {{n}} of {{total}}', { n: page + 1, total: pictures.length })}
            onPress={() => setViewed(current ?? page)}
            style={size}
          >
            {uri ? <Image source={{ uri }} contentFit="cover" transition={120} style={size} /> : null}
            {counts ? <Text notranslate style={styles.count}>{`${page + 1} / ${pictures.length}`}</Text> : null}
          </Pressable>
        ))}
      </ScrollView>
      {pictures.length ? (
        <Pressable accessible={false} tabIndex={-1} onPress={() => setViewed(current ?? 0)} style={styles.dots}>
          {pictures.map((_, page) => (
            <View key={page} style={[styles.dot, page === index && styles.currentDot]} />
          ))}
        </Pressable>
      ) : null}
      <View style={styles.back}>
        <ViewerButton icon="arrow-back" label="Back" onPress={onBack} />
      </View>
      {children}
      {viewed === undefined ? null : (
        <PictureViewer
          pictures={pictures.map((uri, page) => uri ?? <View key={page} />)}
          first={viewed}
          onClose={() => setViewed(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: D.fill },
  nothing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  back: { position: 'absolute', top: D.space.md, start: D.space.md },
  count: {
    ...V.font.railCount,
    position: 'absolute',
    top: D.space.xl,
    end: D.space.md,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: D.radius.lg,
    overflow: 'hidden',
    writingDirection: 'ltr',
    backgroundColor: V.scrimStrong,
  },
  dots: {
    position: 'absolute',
    bottom: 22,
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    maxWidth: '60%',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: D.space.sm,
    paddingVertical: 6,
    borderRadius: D.radius.lg,
    backgroundColor: V.scrim,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: fixedColor('#B9BCC2') },
  currentDot: { width: 10, height: 10, borderRadius: 5, backgroundColor: fixedColor('#FFFFFF') },
});
