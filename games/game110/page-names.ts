import type { LevelMain } from '../../kits/first-studio/levels/level-main.ts';
import { publishLevels } from '../../kits/first-studio/levels/page-names.ts';
import { publish } from '../../platform/page-names.ts';
import { FunctionsForLevels } from './level-functions.ts';
import { BowlingMode } from './match/bowling-mode.ts';
import { PhysicsEngine } from './physics/engine.ts';
import { aiBallOffsets, aiFailProbabilities, aiImpX, strikeProbabilities } from './rules/bowler.ts';
import { Game3D } from './scene/game-3d.ts';

/** What the page finds on a match, by the part of the match that has it. */
const PARTS = {
  aiming: ['maxMouseBallXOffset', 'mdPoint', 'curMP', 'playerSlideSpeedX', 'playerSlideSpeedY', 'getCurMouseBallX'],
  settling: ['initPhysic', 'checkThrowEnd', 'checkForStrike', 'checkPins'],
  players: ['moveInformIcon', 'pPointsOffsetY', 'updatePlayersIcons', 'updatePlayersTFS'],
  tables: ['updateTablesHighlighters'],
  hints: ['tutorMC2'],
} satisfies Partial<Record<keyof BowlingMode, string[]>>;

/** Lets the page read and set the game by the names of its classes. */
export function publishGame(main: LevelMain): void {
  publishLevels(main);
  Object.assign(BowlingMode, {
    aiFailProbabilities,
    strikeProbabilities,
    aiBallOffsets,
    aiImpX,
    get_selectedDifficulty: () => BowlingMode.selectedDifficulty,
    set_selectedDifficulty: (difficulty: 0 | 1 | 2) => {
      BowlingMode.selectedDifficulty = difficulty;
    },
  });
  for (const [part, names] of Object.entries(PARTS))
    for (const name of names)
      Object.defineProperty(BowlingMode.prototype, name, {
        get(this: Record<string, Record<string, unknown>>) {
          const owner = this[part]!;
          const value = owner[name];
          return typeof value === 'function' ? value.bind(owner) : value;
        },
        set(this: Record<string, Record<string, unknown>>, value) {
          this[part]![name] = value;
        },
      });
  const classes = { Game3D, BowlingMode, PhysicsEngine, FunctionsForLevels };
  publish(classes, ['Game3D', 'BowlingMode', 'PhysicsEngine', 'FunctionsForLevels']);
}
