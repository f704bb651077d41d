import type { ReactElement } from 'react';
import { View } from 'react-native';
import { COLUMNS } from './tiles';

interface TileRowProps {
  gap: number;
  /** Height by width. */
  shape?: number;
  children: ReactElement[];
}

/** One row of a grid. Its tiles keep their width in a last row that isn't full. */
export const TileRow = ({ gap, shape = 1, children }: TileRowProps) => (
  <View style={{ flexDirection: 'row', gap, marginBottom: gap }}>
    {Array.from({ length: COLUMNS }, (_, column) => (
      <View key={column} style={{ flex: 1, aspectRatio: 1 / shape }}>
        {children[column]}
      </View>
    ))}
  </View>
);
