import type { LevelMain } from '../../kits/first-studio/levels/level-main.ts';
import { publishLevels } from '../../kits/first-studio/levels/page-names.ts';
import { publish } from '../../platform/page-names.ts';
import { FunctionsForLevels } from './level-functions.ts';
import { BowlingMode } from './match/bowling-mode.ts';
import { choice, type Difficulty } from './match/choice.ts';
import { PhysicsEngine } from './physics/engine.ts';
import { aiBallOffsets, aiFailProbabilities, aiImpX, getPinsGroups, strikeProbabilities } from './rules/bowler.ts';
import { calculateResPins, calculateStrikeResLeftPins, type FrameRecord } from './rules/scoring.ts';
import { Game3D } from './scene/game-3d.ts';

/** What the page finds on a match, by the part of the match that has it. */
const PARTS: Partial<Record<keyof BowlingMode | 'buttons', string[]>> = {
  aiming: [
    ...['maxMouseBallXOffset', 'minSlideSpeedY', 'maxSlideSpeedY', 'maxSlideSpeedX'],
    ...['mdPoint', 'curMP', 'playerSlideSpeedX', 'playerSlideSpeedY', 'getCurMouseBallX', 'playerShootAction'],
  ],
  launch: ['minImpZ', 'maxImpZ', 'maxImpX', 'isPlayingBallRollSound', 'playedHitSound', 'compCamActuator'],
  settling: ['initPhysic', 'checkThrowEnd', 'checkForStrike', 'checkPins', 'playerdSoundPins'],
  players: [
    ...['moveInformIcon', 'pPointsOffsetY', 'playersIconsTween'],
    ...['updatePlayersIcons', 'updatePlayersTFS', 'animateChangeTurn'],
  ],
  tables: ['fillFrame', 'calculateFrameResults', 'updateTablesHighlighters'],
  hints: ['tutorMC2'],
  buttons: ['pauseWindow', 'pauseBtn', 'showPause', 'resumePauseClick'],
  finish: ['fsAnimator', 'showHideFSBtns'],
};

/** Elements of the match's level, by their names on a match. */
const ELEMENTS = {
  shootResultInform: 'shootResultInform',
  pauseResumeBtn: 'pauseResumeBtn',
  pauseHomeBtn: 'pauseHomeBtn',
  restBtn: 'restartFS',
  homeBtn: 'homeBtnFS',
  winnerMC: 'winnerMC',
  p1Icon: 'p1Icon',
  p2Icon: 'p2Icon',
};

const frames = ({ numFrames }: BowlingMode) => Array.from({ length: numFrames }, (_, frame) => frame);

/** What the match keeps in another order. */
const VIEWS: Record<string, (match: BowlingMode) => unknown> = {
  p1PointsTxt: ({ players }) => players.pointsTxts[0],
  p2PointsTxt: ({ players }) => players.pointsTxts[1],
  tablesHiglers: ({ tables }) => tables.tables.map(({ light }) => light),
  tablesFramesHiglers: ({ tables }) => tables.tables.map((table) => table.frames.map(({ light }) => light)),
  framesTFS1: (match) => frames(match).map((i) => match.tables.tables.map((table) => table.frames[i]!.balls)),
  framesTFS2: (match) => frames(match).map((i) => match.tables.tables.map((table) => table.frames[i]!.total)),
};

const define = (target: object, name: string, accessors: PropertyDescriptor) =>
  Object.defineProperty(target, name, { configurable: true, ...accessors });

function publishMatch(): void {
  const { prototype } = BowlingMode;
  for (const [part, names] of Object.entries(PARTS))
    for (const name of names)
      define(prototype, name, {
        get(this: Record<string, Record<string, unknown>>) {
          const owner = this[part]!;
          const value = owner[name];
          return typeof value === 'function' ? value.bind(owner) : value;
        },
        set(this: Record<string, Record<string, unknown>>, value) {
          this[part]![name] = value;
        },
      });
  for (const [name, element] of Object.entries(ELEMENTS))
    define(prototype, name, {
      get(this: BowlingMode) {
        return this.desk.getElementByName(element);
      },
    });
  for (const [name, view] of Object.entries(VIEWS))
    define(prototype, name, {
      get(this: BowlingMode) {
        return view(this);
      },
    });
  Object.assign(prototype, {
    calculateResPins,
    calculateStrikeResLeftPins,
    calculateResLeftPins: (record: FrameRecord) => 10 - calculateResPins(record),
    getPinsGroups(this: BowlingMode, pins: BowlingMode['leftPins']) {
      const groups = getPinsGroups(
        pins.map((pin) => ({ pin, x: pin.position.x, z: pin.position.z })),
        this.pinsDist,
      );
      return groups.map((group) => group.map(({ pin }) => pin));
    },
  });
}

/** Lets the page read and set the game by the names of its classes. */
export function publishGame(main: LevelMain): void {
  publishLevels(main);
  for (const [name, table] of Object.entries({ aiFailProbabilities, strikeProbabilities, aiBallOffsets, aiImpX }))
    define(BowlingMode, name, {
      get: () => table,
      set: (values: number[]) => table.splice(0, table.length, ...values),
    });
  publish(
    choice,
    [
      ...(['scoreMode', 'scoresModesValues', 'isTwoPlayersMode', 'isSinglePlayerMode', 'playerTypes'] as const),
      'selectedDifficulty',
    ],
    BowlingMode,
  );
  Object.assign(BowlingMode, {
    get_levelName: () => choice.levelName,
    get_selectedDifficulty: () => choice.selectedDifficulty,
    set_selectedDifficulty: (difficulty: Difficulty) => {
      choice.selectedDifficulty = difficulty;
    },
  });
  publishMatch();
  const classes = { Game3D, BowlingMode, PhysicsEngine, FunctionsForLevels };
  publish(classes, ['Game3D', 'BowlingMode', 'PhysicsEngine', 'FunctionsForLevels']);
}
