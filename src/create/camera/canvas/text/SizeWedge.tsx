import { type GestureResponderEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { fixedColor } from '#/core/theme/nightColor';
import { t } from '#/i18n/t';

const HEIGHT = 250;
const KNOB = 20;
const [SMALLEST, LARGEST] = [12, 40];

/** A text's size: largest at the top. Its parent fills the window. */
export function SizeWedge({ size, onChange }: { size: number; onChange: (size: number) => void }) {
  const top = useWindowDimensions().height / 4;

  function follow({ nativeEvent }: GestureResponderEvent) {
    const down = Math.min(1, Math.max(0, (nativeEvent.pageY - top) / HEIGHT));
    onChange(LARGEST - down * (LARGEST - SMALLEST));
  }

  return (
    <View
      role="slider"
      aria-label={t('Text size')}
      aria-valuemin={SMALLEST}
      aria-valuemax={LARGEST}
      aria-valuenow={Math.round(size)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderMove={follow}
      style={[styles.strip, { top }]}
    >
      <Svg width={14} height={HEIGHT}>
        <Path d={`M0 0H14L7 ${HEIGHT}Z`} fill="rgba(255,255,255,0.45)" />
      </Svg>
      <View style={[styles.knob, { bottom: ((size - SMALLEST) / (LARGEST - SMALLEST)) * HEIGHT }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', start: 0, width: 40, height: HEIGHT, alignItems: 'center', userSelect: 'none' },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    backgroundColor: fixedColor('#fff'),
  },
});
