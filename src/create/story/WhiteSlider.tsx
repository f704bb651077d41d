import Slider, { type SliderProps } from '@react-native-community/slider';
import { fixedColor } from '#/core/theme/nightColor';
import { t } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';

const WHITE = fixedColor('#FFFFFF');

/** Takes the width that is left in its row. */
export const WhiteSlider = ({ label, ...slider }: Omit<SliderProps, 'ref'> & { label: string }) => (
  <LeftToRight style={{ flex: 1 }}>
    <Slider
      accessibilityLabel={t(label)}
      minimumTrackTintColor={WHITE}
      maximumTrackTintColor="rgba(255,255,255,0.35)"
      thumbTintColor={WHITE}
      style={{ height: 40 }}
      {...slider}
    />
  </LeftToRight>
);
