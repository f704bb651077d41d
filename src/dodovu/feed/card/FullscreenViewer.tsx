import { Image } from 'expo-image';
import { useState } from 'react';
import { Animated, PanResponder, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { useLanguage } from '#/i18n/TranslationProvider';
import { Video } from '#/platform/Video';
import { IconButton, type IconName } from '#/ui/IconButton';
import { Overlay } from '#/ui/Overlay';
import { mediaAddress } from '../post/mediaAddress';
import { isClip, type Picture } from './pictures';

interface FullscreenViewerProps {
  pictures: Picture[];
  /** The index that it opens at. */
  first: number;
  onClose: () => void;
}

/** Pictures in full, one after the other, by finger or with the arrows. */
export function FullscreenViewer({ pictures, first, onClose }: FullscreenViewerProps) {
  const { width } = useWindowDimensions();
  const { isRTL } = useLanguage();
  const [index, setIndex] = useState(first);
  // Counted in pictures: between two whole numbers both are in view.
  const [position] = useState(() => new Animated.Value(first));
  const pageWidth = isRTL ? width : -width;
  const last = pictures.length - 1;

  const show = (wanted: number) => {
    const next = Math.min(Math.max(wanted, 0), last);
    setIndex(next);
    Animated.spring(position, { toValue: next, bounciness: 0, speed: 16, useNativeDriver: true }).start();
  };

  const swipes = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
    onPanResponderMove: (_event, { dx }) => position.setValue(index + dx / pageWidth),
    onPanResponderRelease: (_event, { dx, vx }) => {
      const moved = (dx + vx * 150) / pageWidth;
      show(index + (Math.abs(moved) > 0.3 ? Math.sign(moved) : 0));
    },
    onPanResponderTerminate: () => show(index),
  });

  return (
    <Overlay onBack={onClose}>
      <View style={styles.backdrop} {...swipes.panHandlers}>
        <Animated.View
          style={[StyleSheet.absoluteFill, { transform: [{ translateX: Animated.multiply(position, pageWidth) }] }]}
        >
          {pictures.map(
            ({ url }, at) =>
              Math.abs(at - index) < 2 && (
                <View key={at} style={[styles.page, { width, start: at * width }]}>
                  <Medium uri={mediaAddress(url) ?? ''} shown={at === index} />
                </View>
              ),
          )}
        </Animated.View>
        <View style={styles.top}>
          <Text notranslate style={styles.position}>
            {last > 0 ? `${index + 1} / ${last + 1}` : ''}
          </Text>
          <IconButton icon="close" label="Close" size={28} color={V.text} onPress={onClose} />
        </View>
        {index > 0 ? (
          <Arrow label="Previous" icon="chevron-back" style={{ start: V.space.md }} onPress={() => show(index - 1)} />
        ) : null}
        {index < last ? (
          <Arrow label="Next" icon="chevron-forward" style={{ end: V.space.md }} onPress={() => show(index + 1)} />
        ) : null}
      </View>
    </Overlay>
  );
}

/** A clip plays while it is the one shown, each time from its beginning. */
const Medium = ({ uri, shown }: { uri: string; shown: boolean }) => {
  if (!isClip(uri)) return <Image source={{ uri }} contentFit="contain" draggable={false} style={styles.picture} />;
  return shown ? <Video source={{ uri }} controls repeat style={styles.picture} /> : null;
};

interface ArrowProps {
  label: string;
  icon: IconName;
  style: { start: number } | { end: number };
  onPress: () => void;
}

const Arrow = ({ label, icon, style, onPress }: ArrowProps) => (
  <View pointerEvents="box-none" style={[styles.side, style]}>
    <IconButton icon={icon} label={label} color={V.text} disc={44} fill={V.scrimStrong} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  backdrop: { flex: 1, overflow: 'hidden', userSelect: 'none', backgroundColor: V.background },
  page: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  picture: { width: '100%', height: '70%' },
  top: {
    position: 'absolute',
    top: 40,
    start: 16,
    end: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  position: { fontSize: 16, fontWeight: '600', color: V.text },
  side: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
});
