import { Matrix4, Quaternion, Vector3 } from 'three';
import type { LevelMain } from '../../kits/first-studio/levels/level-main.ts';
import { publishLevels } from '../../kits/first-studio/levels/page-names.ts';
import { publish, publishParts } from '../../platform/page-names.ts';
import { FunctionsForLevels } from './level-functions.ts';
import { BowlingMode } from './match/bowling-mode.ts';
import { choice, type Difficulty } from './match/choice.ts';
import { PhysicsEngine } from './physics/engine.ts';
import { aiBallOffsets, aiFailProbabilities, aiImpX, getPinsGroups, strikeProbabilities } from './rules/bowler.ts';
import { calculateResPins, calculateStrikeResLeftPins, type FrameRecord } from './rules/scoring.ts';
import { FollowCameraControler } from './scene/follow-camera.ts';
import { Game3D } from './scene/game-3d.ts';

/** The members of a match that scripts of the page can use, by the part of the match that has them. */
const PARTS: Partial<Record<keyof BowlingMode | 'buttons', string[]>> = {
  aiming: [
    ...['maxMouseBallXOffset', 'minSlideSpeedY', 'maxSlideSpeedY', 'minSlideSpeedX', 'maxSlideSpeedX'],
    ...['mdPoint', 'curMP', 'playerSlideSpeedX', 'playerSlideSpeedY', 'getCurMouseBallX', 'playerShootAction'],
  ],
  launch: [
    ...['minImpZ', 'maxImpZ', 'minImpX', 'maxImpX'],
    ...['isPlayingBallRollSound', 'playedHitSound', 'compCamActuator'],
  ],
  settling: ['initPhysic', 'checkThrowEnd', 'checkForStrike', 'checkPins', 'playerdSoundPins'],
  players: [
    ...['moveInformIcon', 'pPointsOffsetY', 'playersIconsTween'],
    ...['updatePlayersIcons', 'updatePlayersTFS', 'onTurnChange'],
  ],
  tables: ['fillFrame', 'calculateFrameResults', 'updateTablesHighlighters'],
  hints: ['tutorMC2'],
  buttons: ['pauseWindow', 'pauseBtn', 'onMDown', 'showPause', 'pauseClickFunction', 'resumePauseClick'],
  finish: ['fsAnimator', 'animateFSShow', 'onFSApeared', 'showHideFSBtns', 'fullMCHide'],
  computer: ['aiBallPosXEnd'],
};

/** Elements of the match's level. Scripts of the page find them on the match by these names. */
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

/** Values for scripts of the page that the match stores in another form. */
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

/** The members of the scene that scripts of the page can use, by the part of the scene that has them. */
const SCENE_PARTS = {
  expressions: ['smile', 'updateBlinkers', 'smileMeshes', 'isSmile', 'timeToEndSmile'],
  drag: ['wasMDown'],
  tutors: ['tutorsData'],
};

type Part = NonNullable<Parameters<typeof PhysicsEngine.addSphere>[2]>;

/**
 * Scripts of the page can pass a shape's properties one by one instead of as an object. The second one, a rotation, is
 * ignored.
 */
function partOf([first, ...others]: unknown[]): Part {
  if (first && !('x' in (first as object))) return first as Part;
  const [, density, friction, restitution, isStatic, bodyIndex] = others as [
    unknown,
    number,
    number,
    number,
    boolean,
    number,
  ];
  return { position: (first as Part['position']) ?? undefined, density, friction, restitution, isStatic, bodyIndex };
}

function publishPhysics(): void {
  const { addCube, addSphere, addShape } = PhysicsEngine;
  type Shown = Parameters<typeof addShape>[0];
  type Shape = Parameters<typeof addShape>[1];
  Object.assign(PhysicsEngine, {
    addCube: (shown: Shown, width: number, height: number, depth: number, ...part: unknown[]) =>
      addCube(shown, width, height, depth, partOf(part)),
    addSphere: (shown: Shown, radius: number, ...part: unknown[]) => addSphere(shown, radius, partOf(part)),
    addRigid: (shown: Shown, shape: Shape, position?: Part['position'], _turn?: unknown, isStatic?: boolean) =>
      addShape(shown, shape, { position, isStatic }),
    addToRigid: (bodyIndex: number, shown: Shown, shape: Shape) => addShape(shown, shape, { bodyIndex }),
    rigidPos: (index: number) => {
      const { position, turn } = PhysicsEngine._rigids[index]!;
      const place = new Vector3().copy(position).multiplyScalar(PhysicsEngine.SCALE);
      return new Matrix4().compose(place, new Quaternion(turn.x, turn.y, turn.z, turn.w), new Vector3(1, 1, 1));
    },
  });
}

function publishMatch(): void {
  const { prototype } = BowlingMode;
  publishParts(prototype, PARTS);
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
    aiBallPosXUpdate(this: BowlingMode, x: number, y: number, z: number) {
      this.launch.putBall(x, y, z);
    },
    showFSBtns(this: BowlingMode) {
      this.finish.showHideFSBtns(true);
    },
    getPinsGroups(this: BowlingMode, pins: BowlingMode['leftPins']) {
      const groups = getPinsGroups(
        pins.map((pin) => ({ pin, x: pin.position.x, z: pin.position.z })),
        this.pinsDist,
      );
      return groups.map((group) => group.map(({ pin }) => pin));
    },
  });
}

/** Lets scripts of the page read and change the game by the names of its classes. */
export function publishGame(main: LevelMain): void {
  publishLevels(main, 'cell');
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
  publishParts(Game3D.prototype, SCENE_PARTS);
  publishPhysics();
  const classes = { Game3D, FollowCameraControler, BowlingMode, PhysicsEngine, FunctionsForLevels };
  publish(classes, ['Game3D', 'FollowCameraControler', 'BowlingMode', 'PhysicsEngine', 'FunctionsForLevels']);
}
