import { Thing } from '../../../kits/event-sheet/scene/thing.ts';

/** The inner faces of the side walls. */
export const LEFT = 32;
export const RIGHT = 688;
export const MIDDLE = 640;
/** A puck is in a goal when its centre is above `TOP_GOAL` or below `BOTTOM_GOAL`. */
export const TOP_GOAL = 78;
export const BOTTOM_GOAL = 1216;

/** Left, top, width and height of each wall, and its rotation about its top left corner in degrees. */
const BLOCKS = [
  [-144, 0, 176, 1280, 0],
  [688, 0, 128, 1280, 0],
  [-25, 32, 240, 96, 0],
  [506, 32, 224, 96, 0],
  [-10, 1152, 224, 96, 0],
  [506, 1152, 208, 96, 0],
  [727, 1084, 112, 128, 45],
  [7, 1101, 112, 128, 45],
] as const;

/** The walls that the puck bounces off. */
export const walls = (): Thing[] =>
  BLOCKS.map(
    ([x, y, width, height, angle]) =>
      new Thing('solid', x, y, { width, height, angle, originX: 0, originY: 0, visible: false }),
  );

/** Thickness of the lines along the walls, as a share of their picture's width and height. */
const THICK = [0.1, 0.04] as const;

/** The lines along the side wall and the end wall of each quarter: top left, top right, bottom left, bottom right. */
export const cornerLines = (): Thing[] =>
  (
    [
      [126, 378],
      [593, 376],
      [123, 896],
      [598, 900],
    ] as const
  ).map(([x, y], frame) => {
    const side = frame % 2 === 0 ? 1 : -1;
    const end = frame < 2 ? 1 : -1;
    const [across, along] = THICK;
    const corners = [
      [-0.5, -0.5],
      [0.5, -0.5],
      [0.5, -0.5 + along],
      [-0.5 + across, -0.5 + along],
      [-0.5 + across, 0.5],
      [-0.5, 0.5],
    ].map(([u, v]) => [u! * side, v! * end] as const);
    return new Thing('xline', x, y, { width: 198, height: 516, frame, visible: false, outline: { corners } });
  });
