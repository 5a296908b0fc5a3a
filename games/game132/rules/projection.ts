/** Size of the canvas in pixels. This object is the canvas itself, so it changes when the window is resized. */
export interface View {
  width: number;
  height: number;
}

/** Camera position: `offsetX` shears the table and moves it sideways, `offsetY` stretches it and moves it down. */
export interface Camera {
  offsetX: number;
  offsetY: number;
}

interface ScreenPoint {
  x: number;
  y: number;
  scale: number;
}

/** Height in pixels of the table's picture. The positions of the table depend on it. */
export const TABLE_HEIGHT = 234;
/** Pixels from the computer's end to the player's end while the camera is at rest. */
const TABLE_DEPTH = 235;
/** Pixels by which one unit of `offsetX` moves the table sideways. */
export const SIDE_MULTIPLIER = 100;
/** Where the net stands in the picture, as a share of the table's height from the computer's end. */
export const NET_DEPTH = 0.282;

/** Screen y of the computer's end of the table. */
export const farEndY = (view: View, camera: Camera) => view.height / 4 + 50 * camera.offsetY;

/** Pixels from the computer's end of the table down to the position `tablePosY`. */
export const depthOf = (tablePosY: number, camera: Camera) => tablePosY ** 2 * TABLE_DEPTH * (1 + camera.offsetY / 2);

/**
 * Pixels from the middle of the screen to a point of the table. `drop` is how far the point is below a quarter of the
 * screen's height.
 */
export const sidewaysOf = (tablePosX: number, drop: number, camera: Camera) =>
  drop * (camera.offsetX + 0.6 * tablePosX) * 1.28 * (1 + camera.offsetY / 2) + 116.5 * tablePosX;

/** Scale of objects at this y of the screen. */
export const scaleAt = (screenY: number, view: View) => 0.27 + (screenY - view.height / 4) / 600;

/** Screen x of a table position whose screen y is known. */
export const screenXAt = (tablePosX: number, screenY: number, view: View, camera: Camera) =>
  view.width / 2 + sidewaysOf(tablePosX, screenY - view.height / 4, camera) + SIDE_MULTIPLIER * camera.offsetX;

/** Converts a position on the table to a point on the screen. */
export function project(tablePosX: number, tablePosY: number, view: View, camera: Camera): ScreenPoint {
  const y = farEndY(view, camera) + depthOf(tablePosY, camera);
  return { x: screenXAt(tablePosX, y, view, camera), y, scale: scaleAt(y, view) };
}

/** Screen y at which a ball is drawn that is `height` above the point `at`. */
export const liftedY = (at: { y: number; scale: number }, height: number) => at.y - height * 3 * at.scale - 16;

/** The smallest screen y of the player's bat, which can't go beyond this line near the net. */
export const highestBatY = (view: View, camera: Camera) =>
  farEndY(view, camera) + 0.28 * TABLE_HEIGHT * (1 + camera.offsetY / 3);
