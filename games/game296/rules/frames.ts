// Frames of the kicker and the goalkeeper, and their places on the canvas. The game and the picture recipes share them.

/** A movement. The names of its pictures are `name` and a number from 0. */
export interface Frames {
  name: string;
  /** Number of pictures. The last one stays visible until `count` frames have passed. */
  drawn: number;
  count: number;
  /** The part of the canvas that each picture covers. */
  part: readonly [left: number, top: number, w: number, h: number];
}

/** Seconds per frame. */
export const FRAME = 1 / 30;

export const KICKER: Frames = { name: 'player_', drawn: 24, count: 24, part: [330, 40, 640, 560] };
/** The frame in which the foot meets the ball. */
export const SHOOT_FRAME = 13;

/** The goalkeeper's movements, in the order of the numbers in `settings.ts`. Left and right as the kicker sees them. */
export const KEEPER = {
  IDLE: { name: 'gk_idle_', drawn: 36, count: 36, part: [580, 130, 250, 280] },
  RIGHT: { name: 'gk_save_right_', drawn: 28, count: 40, part: [580, 50, 530, 360] },
  LEFT: { name: 'gk_save_left_', drawn: 28, count: 40, part: [300, 50, 530, 360] },
  CENTER_DOWN: { name: 'gk_save_center_down_', drawn: 22, count: 36, part: [580, 130, 250, 280] },
  CENTER_UP: { name: 'gk_save_center_up_', drawn: 30, count: 38, part: [580, 20, 250, 390] },
  LEFT_DOWN: { name: 'gk_save_down_left_', drawn: 22, count: 38, part: [360, 110, 470, 300] },
  RIGHT_DOWN: { name: 'gk_save_down_right_', drawn: 22, count: 38, part: [580, 110, 470, 300] },
} satisfies Record<string, Frames>;
export type KeeperMove = keyof typeof KEEPER;
