import { settings } from '../globals.ts';
import type { KitSettings } from '../settings.ts';
import { sizeHandler } from '../sizing.ts';
import { Camera3D } from './Camera3D.ts';
import { type Vec3, vec } from './vectors.ts';

/** What a game with a ball in 3D has among its settings. */
export interface Settings3D extends KitSettings {
  FOV: number;
  NEAR: number;
  FAR: number;
  /** The origin unless given. */
  CAMERA_POSITION?: Vec3;
  /** In degrees; it looks along y unless given. */
  CAMERA_TURN?: { x: number; y: number };
  /** Against 60 ticks a second, for the frames of a rolling ball. */
  ROLL_BALL_RATE: number;
  /** A ball that spins more slowly shows no other frame. */
  MIN_BALL_VEL_ROTATION: number;
}

export const settings3D = () => settings() as Settings3D;

/** The camera of the game's settings. It sees in perspective, whatever its name says. */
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

/** There is no canvas of its own for 3D: the one that there is gets fitted. */
export const resizeCanvas3D = (): void => sizeHandler();
