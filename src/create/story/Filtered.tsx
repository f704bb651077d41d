import { type PropsWithChildren, useId } from 'react';
import { type FilterFunction, StyleSheet } from 'react-native';
import Svg, { Defs, FeColorMatrix, Filter, G } from 'react-native-svg';
import { colorMatrices } from './colorMatrix';

// A browser would work on linear colours, where phones take them as they are.
const plainColors = { colorInterpolationFilters: 'sRGB' };

/**
 * A drawing through a list of filters, as large as its parent. The `filter` style won't do for a photo: iOS draws few of
 * them, and they may be missing from a snapshot.
 */
export function Filtered({ steps, children }: PropsWithChildren<{ steps: FilterFunction[] }>) {
  const id = `look${useId().replace(/\W/g, '')}`;
  return (
    <Svg width="100%" height="100%" pointerEvents="none" style={StyleSheet.absoluteFill}>
      {steps.length ? (
        <Defs>
          <Filter id={id} x="0%" y="0%" width="100%" height="100%" {...plainColors}>
            {colorMatrices(steps).map((values, index) => (
              <FeColorMatrix key={index} type="matrix" values={values.map((value) => value.toFixed(4)).join(' ')} />
            ))}
          </Filter>
        </Defs>
      ) : null}
      <G filter={steps.length ? `url(#${id})` : undefined}>{children}</G>
    </Svg>
  );
}
