// The road consists of 600 rows in perspective. Row 0 is at the horizon, row 599 nearest to the player.

export const ROWS = 600;
/** Height of the road's picture, after which it repeats, and its width. */
export const PERIOD = 500;
export const ROAD_WIDTH = 500;

/** Share of the road's height that is above a row. The row can be a fraction. */
export const depth = (row: number): number => {
  const share = row / ROWS;
  const fourth = share * share * share * share;
  return fourth * fourth * fourth * fourth;
};

/** Values that determine the perspective. */
export interface Eye {
  /** Width of the canvas. */
  width: number;
  horizon: number;
  roadHeight: number;
  steerX: number;
  curve: number;
}

/** Left edge, top and width of a row on the canvas. */
export interface Row {
  x: number;
  y: number;
  scale: number;
}

/** Writes the place of a row into `to`. The row can be a fraction. */
export function layRow(row: number, { width, horizon, roadHeight, steerX, curve }: Eye, to: Row): Row {
  const far = depth(row);
  const near = depth(row + 1);
  to.x = steerX * far + width / 2 - near * ROAD_WIDTH - 25 + (ROWS - row) * curve;
  to.y = horizon + far * roadHeight;
  to.scale = 8 * near * ROAD_WIDTH + 50;
  return to;
}
