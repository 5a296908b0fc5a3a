/** Size of the canvas in drawing pixels; the live record of the page, so it follows every resize. */
export interface View {
  width: number;
  height: number;
}

/** Camera offsets: `offsetX` shears and shifts the table sideways, `offsetY` stretches and lowers it. */
export interface Camera {
  offsetX: number;
  offsetY: number;
}

interface ScreenPoint {
  x: number;
  y: number;
  scale: number;
}

/** Height in pixels of the table picture; the view of the table is laid out around it. */
export const TABLE_HEIGHT = 234;
/** Pixels from the computer's end to the player's end with the camera at rest. */
const TABLE_DEPTH = 235;
/** Pixels of sideways shift for each unit of `offsetX`. */
export const SIDE_MULTIPLIER = 100;
/** Share of the table's depth, from the computer's end, at which the net stands in the picture. */
export const NET_DEPTH = 0.282;

/** Screen y of the computer's end of the table. */
export const farEndY = (view: View, camera: Camera) => view.height / 4 + 50 * camera.offsetY;

/** Pixels down the screen from the computer's end to the table position `tablePosY`. */
export const depthOf = (tablePosY: number, camera: Camera) => tablePosY ** 2 * TABLE_DEPTH * (1 + camera.offsetY / 2);

/** Sideways distance from the middle of the screen of a point `drop` pixels below a quarter of the screen. */
export const sidewaysOf = (tablePosX: number, drop: number, camera: Camera) =>
  drop * (camera.offsetX + 0.6 * tablePosX) * 1.28 * (1 + camera.offsetY / 2) + 116.5 * tablePosX;

/** Size of things that lie at this height of the screen. */
export const scaleAt = (screenY: number, view: View) => 0.27 + (screenY - view.height / 4) / 600;

/** Screen x of a table position that is drawn at `screenY`. */
export const screenXAt = (tablePosX: number, screenY: number, view: View, camera: Camera) =>
  view.width / 2 + sidewaysOf(tablePosX, screenY - view.height / 4, camera) + SIDE_MULTIPLIER * camera.offsetX;

/** Where a point of the table surface lies on the screen. */
export function project(tablePosX: number, tablePosY: number, view: View, camera: Camera): ScreenPoint {
  const y = farEndY(view, camera) + depthOf(tablePosY, camera);
  return { x: screenXAt(tablePosX, y, view, camera), y, scale: scaleAt(y, view) };
}

/** Screen y at which a ball is drawn that hovers `height` above the point `at`. */
export const liftedY = (at: { y: number; scale: number }, height: number) => at.y - height * 3 * at.scale - 16;

/** The line close to the net above which the player's bat never rises. */
export const highestBatY = (view: View, camera: Camera) =>
  farEndY(view, camera) + 0.28 * TABLE_HEIGHT * (1 + camera.offsetY / 3);
