export interface Size {
  width: number;
  height: number;
}

export const TILE_GAP = 8;

/**
 * How co-hosts share the room that is left for them, so that none is hidden: one column while they shrink only a little,
 * otherwise as many as make them largest.
 */
export function fitTiles(count: number, tile: Size, area: Size) {
  let best = { rows: count, scale: 0 };
  for (let columns = 1; columns <= count && best.scale < 0.8; columns += 1) {
    const rows = Math.ceil(count / columns);
    const scale = Math.min(
      1,
      (area.height / rows - TILE_GAP) / tile.height,
      (area.width / columns - TILE_GAP) / tile.width,
    );
    if (scale > best.scale) best = { rows, scale };
  }
  return { rows: best.rows, width: tile.width * best.scale, height: tile.height * best.scale };
}
