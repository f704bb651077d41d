import { type ReactElement, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { fitTiles, type Size, TILE_GAP } from './tiles';

interface CohostTilesProps {
  /** Each with a key; it fills its tile. */
  tiles: ReactElement[];
  size: Size;
  style?: StyleProp<ViewStyle>;
}

/** Takes the free space of its column, and fills it from the top at the end of the line. */
export function CohostTiles({ tiles, size, style }: CohostTilesProps) {
  const [area, setArea] = useState<Size>({ width: 300, height: 400 });
  const { rows, width, height } = fitTiles(tiles.length, size, area);
  return (
    <View
      pointerEvents="box-none"
      style={[styles.area, style]}
      onLayout={({ nativeEvent: { layout } }) => layout.width && setArea(layout)}
    >
      {tiles.map((tile, index) => {
        // Placed by hand: a video that moved to another parent would start anew.
        const place = { top: (index % rows) * (height + TILE_GAP), end: Math.floor(index / rows) * (width + TILE_GAP) };
        return (
          <View key={tile.key} style={[styles.tile, place, { width, height }]}>
            {tile}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, marginTop: V.space.md },
  tile: { position: 'absolute', overflow: 'hidden', borderRadius: V.radius.md, backgroundColor: V.scrimStrong },
});
