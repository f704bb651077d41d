import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { fitContainer, Gallery, type GalleryRefType, type VerticalPullOptions } from 'react-native-zoom-toolkit';
import { VideoPalette as V } from '#/core/theme/palette';
import { direction } from '#/platform/direction';
import { Spinner } from '../Spinner';

interface ZoomPagesProps {
  /** A page without an address stays empty. */
  addresses: (string | undefined)[];
  index: number;
  onIndex: (index: number) => void;
  onTap: () => void;
  onPulledDown: () => void;
}

/** How far a picture is pulled down before the viewer closes. */
const PULL = 110;

export default function ZoomPages({ addresses, index, onIndex, onTap, onPulledDown }: ZoomPagesProps) {
  const gallery = useRef<GalleryRefType>(null);
  const reached = useRef(index);
  const pulled = useSharedValue(0);
  const closing = useSharedValue(false);
  const backdrop = useAnimatedStyle(() => ({ opacity: Math.max(0.3, 1 - pulled.get() / 400) }));

  // The arrows turn the page from outside.
  useEffect(() => {
    if (index !== reached.current) gallery.current?.setIndex(index);
  }, [index]);

  const onVerticalPull = ({ translateY, velocityY, released }: VerticalPullOptions) => {
    'worklet';
    pulled.set(Math.max(0, translateY));
    // It is told of every frame on the picture's way back, too.
    if (!released || closing.get() || translateY + velocityY / 10 < PULL) return;
    closing.set(true);
    scheduleOnRN(onPulledDown);
  };

  // The gallery tells a pull by the finger's first speed, which a browser may give as 0.
  const closeUnlessZoomed = () => {
    if (closing.get() || gallery.current?.getState().scale !== 1) return;
    closing.set(true);
    onPulledDown();
  };

  return (
    // On Android a modal is a window of its own, which needs its own root for gestures.
    <GestureHandlerRootView style={styles.root}>
      <Animated.View style={[styles.backdrop, backdrop]} />
      <Gallery
        ref={gallery}
        data={addresses}
        renderItem={(address) => (address === undefined ? <View /> : <Page key={address} address={address} />)}
        initialIndex={index}
        windowSize={3}
        gap={16}
        maxScale={4}
        rtl={direction.isRTL}
        tapOnEdgeToItem={false}
        onIndexChange={(next) => {
          reached.current = next;
          onIndex(next);
        }}
        onTap={onTap}
        onVerticalPull={onVerticalPull}
        onSwipe={(way) => way === 'down' && closeUnlessZoomed()}
        onPanEnd={({ translationX, translationY }) =>
          translationY > Math.max(PULL, Math.abs(translationX)) && closeUnlessZoomed()
        }
      />
    </GestureHandlerRootView>
  );
}

/** As large as the picture itself is shown, so that a zoomed one can't be dragged off the screen. */
function Page({ address }: { address: string }) {
  const { width, height } = useWindowDimensions();
  const [ratio, setRatio] = useState<number>();
  const [failed, setFailed] = useState(false);
  if (failed)
    return (
      <View style={styles.centre}>
        <Ionicons name="image-outline" size={48} color={V.textTertiary} />
        <Text style={V.font.body}>{"Couldn't load this"}</Text>
      </View>
    );
  return (
    <View style={[styles.centre, fitContainer(ratio || width / height, { width, height })]}>
      {ratio ? null : <Spinner color={V.text} />}
      <Image
        source={{ uri: address }}
        contentFit="contain"
        style={styles.picture}
        onLoad={({ source }) => setRatio(source.width / source.height)}
        onError={() => setFailed(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  root: { flex: 1, userSelect: 'none' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: V.background },
  // A phone decodes a picture at the size of its view: twice that stays sharp in the zoom, and a huge one fits in memory.
  picture: { position: 'absolute', width: '200%', height: '200%', transform: [{ scale: 0.5 }] },
  centre: { alignItems: 'center', justifyContent: 'center', gap: V.space.sm },
});
