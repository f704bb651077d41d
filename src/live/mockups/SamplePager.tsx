/*
 * Pages through the built-in samples for the mock-up screens, which supply just what lies over the
 * picture.
 */
import { useIsFocused } from '@react-navigation/native';
import { Image } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { VideoPalette as V } from '#/core/theme/palette';
import { Pages } from '#/ui/Pages';
import { Stage } from '../room/Stage';
import { type Sample, samples } from './samples';

/** The built-in broadcasts, each over its picture. */
export function SamplePager({ renderPage }: { renderPage: (sample: Sample) => ReactNode }) {
  // Needs no clamping, unlike in LivePager, because the samples never change in number.
  const [index, setIndex] = useState(0);
  const focused = useIsFocused();
  return (
    <Stage>
      <Pages
        ids={samples.map(({ id }) => id)}
        index={index}
        onIndex={setIndex}
        focused={focused}
        renderPage={(at) => (
          <>
            <Image source={{ uri: mediaUrl(samples[at].thumbnail) }} style={StyleSheet.absoluteFill} />
            <View style={styles.veil}>{renderPage(samples[at])}</View>
          </>
        )}
      />
    </Stage>
  );
}

/**
 * Spreads the blocks that `renderPage` returns from top to bottom. A fragment adds no view, so its
 * children count one by one.
 */
const styles = StyleSheet.create({ veil: { flex: 1, justifyContent: 'space-between', backgroundColor: V.scrim } });
