import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { later } from '#/ui/later';
import type { Home } from '../browse/catalogueApi';
import { Picture } from '../Picture';

// Gestures and animations weigh more than the rest of the home: the first slide stands still until they are there.
const Slides = later(() => import('./Slides'));

export function Slider({ sliderdata, playing }: { sliderdata: Home['sliders']; playing: boolean }) {
  const size = { width: Math.min(useWindowDimensions().width, D.column.wide) - 20, height: 200 };
  const pictures = sliderdata.map(({ image: [name] }) => mediaUrl(name, '/uploads/slider/optimized/'));
  return (
    <View style={[styles.frame, size]}>
      <Picture uri={pictures[0]} style={StyleSheet.absoluteFill} />
      {pictures.length > 1 ? <Slides pictures={pictures} size={size} playing={playing} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { alignSelf: 'center', borderRadius: D.radius.xl, overflow: 'hidden' } });
