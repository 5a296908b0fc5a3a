import type { Point } from '../../geometry/angles.ts';
import type { Layer } from '../../scene/layer.ts';
import type { CupScreen } from '../parts/cup-screen.ts';
import type { Aim } from './aiming.ts';
import type { Keeper } from './keeper.ts';
import type { Scenery, ShootOutCup } from './match-screen.ts';

/** What the player has to do with in one kick. */
export interface Kick {
  cup: ShootOutCup;
  screen: CupScreen;
  /** Where aims and marks lie. */
  targets: Layer;
  aim: Aim;
  keeper: Keeper;
  scenery: Scenery;
  /** Sends the ball off. */
  kick(to: Point): void;
}

/** Seconds from the start of a kick until the computer's shooter begins. */
export const BEGINS = 1.5;
