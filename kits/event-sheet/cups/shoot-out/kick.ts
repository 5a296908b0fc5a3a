import type { Point } from '../../geometry/angles.ts';
import type { Layer } from '../../scene/layer.ts';
import type { CupScreen } from '../parts/cup-screen.ts';
import type { Aim } from './aiming.ts';
import type { Keeper } from './keeper.ts';
import type { Scenery, ShootOutCup } from './match-screen.ts';

/** Everything that the player's turn needs, as shooter or as keeper. */
export interface Kick {
  cup: ShootOutCup;
  screen: CupScreen;
  /** The layer for aims and marks. */
  targets: Layer;
  aim: Aim;
  keeper: Keeper;
  scenery: Scenery;
  /** Shoots the ball. */
  kick(to: Point): void;
}

/** Seconds from the start of a kick until the computer's shooter begins to run, or shoots if there is no run-up. */
export const BEGINS = 1.5;
