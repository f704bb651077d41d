import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { type ComponentProps, useState } from 'react';
import { Animated, Modal, PanResponder, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { useLanguage } from '#/i18n/TranslationProvider';
import { Video } from '#/platform/Video';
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
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="fade" onRequestClose={onClose}>
      <View style={styles.ground} {...swipes.panHandlers}>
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
          <Pressable accessibilityRole="button" accessibilityLabel={t('Close')} hitSlop={12} onPress={onClose}>
            <Ionicons name="close" size={28} color={V.text} />
          </Pressable>
        </View>
        {index > 0 ? (
          <Arrow label="Previous" icon="chevron-back" style={{ start: 12 }} onPress={() => show(index - 1)} />
        ) : null}
        {index < last ? (
          <Arrow label="Next" icon="chevron-forward" style={{ end: 12 }} onPress={() => show(index + 1)} />
        ) : null}
      </View>
    </Modal>
  );
}

/** A clip plays while it is the one shown, each time from its beginning. */
const Medium = ({ uri, shown }: { uri: string; shown: boolean }) => {
  if (!isClip(uri)) return <Image source={{ uri }} contentFit="contain" draggable={false} style={styles.picture} />;
  return shown ? <Video source={{ uri }} controls repeat style={styles.picture} /> : null;
};

interface ArrowProps {
  label: string;
  icon: ComponentProps<typeof Ionicons>['name'];
  style: { start: number } | { end: number };
  onPress: () => void;
}

const Arrow = ({ label, icon, style, onPress }: ArrowProps) => (
  <View pointerEvents="box-none" style={[styles.side, style]}>
    <Pressable accessibilityRole="button" accessibilityLabel={t(label)} onPress={onPress} style={styles.arrow}>
      <Ionicons name={icon} size={24} color={V.text} />
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden', userSelect: 'none', backgroundColor: V.background },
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
  arrow: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.scrimStrong,
  },
});
