import { settings } from '../globals.ts';
import type { KitSettings } from '../settings.ts';
import { sizeHandler } from '../sizing.ts';
import { Camera3D } from './Camera3D.ts';
import { type Vec3, vec } from './vectors.ts';

/** Settings of a game with a ball in 3D. */
export interface Settings3D extends KitSettings {
  FOV: number;
  NEAR: number;
  FAR: number;
  /** Default: the origin. */
  CAMERA_POSITION?: Vec3;
  /** In degrees. By default the camera looks along y. */
  CAMERA_TURN?: { x: number; y: number };
  /** 60 divided by the ticks per second. It keeps a rolling ball's frames at the same speed. */
  ROLL_BALL_RATE: number;
  /** Slowest spin, in radians per second, at which the ball's picture changes. */
  MIN_BALL_VEL_ROTATION: number;
}

export const settings3D = () => settings() as Settings3D;

/** Creates the camera from the game's settings. Despite the name of this function, it shows perspective. */
export function createOrthoGraphicCamera(): Camera3D {
  const { FOV, NEAR, FAR, CANVAS_WIDTH, CANVAS_HEIGHT, CAMERA_POSITION, CAMERA_TURN } = settings3D();
  return new Camera3D({
    fov: FOV,
    near: NEAR,
    far: FAR,
    width: CANVAS_WIDTH,
    height: CANVAS_HEIGHT,
    position: CAMERA_POSITION ?? vec(),
    turn: CAMERA_TURN ?? { x: 90, y: 0 },
  });
}

/** The 3D world has no canvas of its own, so this fits the game's canvas. */
export const resizeCanvas3D = (): void => sizeHandler();
