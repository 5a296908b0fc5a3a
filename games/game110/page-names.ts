import type { LevelMain } from '../../kits/first-studio/levels/level-main.ts';
import { publishLevels } from '../../kits/first-studio/levels/page-names.ts';
import { publish } from '../../platform/page-names.ts';
import { FunctionsForLevels } from './level-functions.ts';
import { BowlingMode } from './match/bowling-mode.ts';
import { PhysicsEngine } from './physics/engine.ts';
import { Game3D } from './scene/game-3d.ts';

export function publishGame(main: LevelMain): void {
  publishLevels(main);
  publish({ Game3D, BowlingMode, PhysicsEngine, FunctionsForLevels }, [
    'Game3D',
    'BowlingMode',
    'PhysicsEngine',
    'FunctionsForLevels',
  ]);
}
