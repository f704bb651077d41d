import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { Image as SvgImage } from 'react-native-svg';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { STORY_FILTERS, storyFilterStyle } from '#/dodovu/reels/storyLooks';
import { LeftToRight } from '#/platform/LeftToRight';
import { Video } from '#/platform/Video';
import { adjustFilters } from './adjust';
import { isPhoto, isVideo, STORY_GRADIENTS, type StoryDraft } from './draft';
import { Filtered } from './Filtered';
import { TextLayer } from './TextLayer';
import type { StoryEditing } from './useStoryEditor';
import { PHOTO, type Transforms, useTransformStyle } from './useTransform';

/** What becomes the story; `ref` is the view to flatten. It looks the same by night and in every language. */
export function StoryCanvas({ editing, ref }: { editing: StoryEditing; ref: Ref<View> }) {
  const { draft, transform, sharing, videoPaused, edit, onLoad, onError } = editing;
  const { media, layers, look, track } = draft;
  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      {/* A drawing doesn't say whether its picture could be read. */}
      {media && isPhoto(draft) ? (
        <Image source={{ uri: media.uri }} onLoad={() => onLoad()} onError={onError} style={styles.probe} />
      ) : null}
      <GestureDetector gesture={transform.gesture}>
        <View collapsable={false} style={styles.whole}>
          <View ref={ref} testID="story canvas" collapsable={false} style={styles.canvas}>
            <LeftToRight style={styles.whole}>
              {media ? null : (
                <LinearGradient
                  colors={STORY_GRADIENTS[draft.gradient].map(fixedColor) as [string, string]}
                  style={StyleSheet.absoluteFill}
                />
              )}
              {isPhoto(draft) ? <Photo draft={draft} transforms={transform.state} /> : null}
              {media && isVideo(draft) ? (
                <Video
                  source={{ uri: media.uri }}
                  repeat
                  muted={!!track}
                  paused={videoPaused}
                  onLoad={onLoad}
                  onError={onError}
                  style={[styles.video, storyFilterStyle(look)]}
                />
              ) : null}
              {layers.map((layer) => (
                <TextLayer
                  key={layer.id}
                  layer={layer}
                  transforms={transform.state}
                  onBox={(box) => transform.setBox(layer.id, box)}
                  onEdit={sharing ? undefined : () => edit(layer)}
                />
              ))}
            </LeftToRight>
          </View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

function Photo({ draft: { media, look, adjust }, transforms }: { draft: StoryDraft; transforms: Transforms }) {
  const moved = useTransformStyle(transforms, PHOTO);
  const steps = [...STORY_FILTERS.find(({ id }) => id === look)!.filter, ...adjustFilters(adjust)];
  return (
    <Animated.View style={[StyleSheet.absoluteFill, moved]}>
      <Filtered steps={steps}>
        <SvgImage href={{ uri: media!.uri }} width="100%" height="100%" preserveAspectRatio="xMidYMid meet" />
      </Filtered>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  canvas: { flex: 1, overflow: 'hidden', backgroundColor: fixedColor('#111') },
  // Under a filter a browser leaves the frame's round corners unpainted, unless the video has them too.
  video: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: V.radius.lg },
  probe: { position: 'absolute', width: 40, height: 40 },
});
