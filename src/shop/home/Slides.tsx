import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Carousel, type CarouselPanGesture } from 'react-native-reanimated-carousel';
import { Picture } from '../Picture';

interface SlidesProps {
  pictures: (string | undefined)[];
  size: { width: number; height: number };
  playing: boolean;
}

/** A finger that moves up or down scrolls the home. */
function sidewaysOnly(gesture: CarouselPanGesture) {
  gesture.activeOffsetX([-10, 10]).failOffsetY([-10, 10]);
  gesture.config.touchAction = 'pan-y';
}

export default function Slides({ pictures, size, playing }: SlidesProps) {
  return (
    <GestureHandlerRootView style={size}>
      <Carousel
        data={pictures}
        style={size}
        itemSize={size.width}
        loop
        autoplay={playing}
        autoplayInterval={4000}
        animation={{ type: 'timing', duration: 1000 }}
        onConfigurePanGesture={sidewaysOnly}
        renderItem={({ item }) => <Picture uri={item} style={size} />}
      />
    </GestureHandlerRootView>
  );
}
