// What play and pictures share: the frames of kicker and goalkeeper, and where they lie on the canvas.

/** A movement as pictures `name` 0, 1 … */
export interface Frames {
  name: string;
  /** Pictures; the last one stays until `count` frames are over. */
  drawn: number;
  count: number;
  /** The piece of the canvas that each of them shows. */
  part: readonly [left: number, top: number, w: number, h: number];
}

/** Seconds of a frame. */
export const FRAME = 1 / 30;

export const KICKER: Frames = { name: 'player_', drawn: 24, count: 24, part: [330, 40, 640, 560] };
/** The frame in which the foot meets the ball. */
export const SHOOT_FRAME = 13;

/** In the order of the animations' numbers. Left and right are the kicker's. */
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
