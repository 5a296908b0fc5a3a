import { publish } from '../../../platform/page-names.ts';
import type { Random } from '../../../platform/random.ts';
import { BallRecord, type TargetType } from './ball.ts';
import { type Spot, Vector2D } from './maths.ts';
import { billiardPhysics, type ContactEvent } from './physics.ts';
import { type FoulDisplays, type FoulMessage, NO_DISPLAYS } from './rulings.ts';
import type { Choice } from './search.ts';
import { lineArray, pocketArray, SCALE, setBallPositions, vertexArray } from './table.ts';
import type { Player } from './turns.ts';

export type RackName = 'solids' | 'stripes';

/** Values of the physics that scripts of the page find in `GameInfo`. */
const PHYSICS = [
  'ballRadius',
  'physScale',
  'friction',
  'pocketRadius',
  'minVelocity',
  'cushionRestitution',
  'ballRestitution',
] as const satisfies (keyof billiardPhysics)[];

/** Values at the beginning of each shot. */
const NEW_SHOT = {
  power: 0,
  cueSet: false,
  drawGuide: true,
  preventAim: false,
  preventSetPower: false,
  preventUpdateCue: false,
  settingPower: false,
  beginStrike: false,
  cueTweenComplete: false,
  firstTouch: false,
  startAim: false,
  placedInCenter: false,
  rulingsApplied: false,
  fouled: false,
  scratched: false,
  turnExtended: false,
  ballPotted: false,
  ballsPotted: 0,
  ballsPottedSameType: false,
  typesPotted: '',
  ...NO_DISPLAYS,
} satisfies Partial<GameInfo>;

/** The whole state of a match. Values that scripts of the page set here take effect at once. */
export class GameInfo implements FoulDisplays {
  adjustmentScale = SCALE;
  maxPower = 5000;
  readonly pocketArray = pocketArray;
  readonly lineArray = lineArray;
  readonly vertexArray = vertexArray;
  readonly ballArray: readonly BallRecord[];
  readonly phys: billiardPhysics;
  /** Number of balls on the table, including the cue ball. */
  numBalls = 16;
  /** Ids of the potted balls, in the order in which they dropped. */
  pottedBallArray: number[] = [];

  // The shot.
  gameRunning = false;
  /** Whether the table lies horizontally on the screen. */
  landscape = true;
  /** Whether a shot is being prepared: the player places the ball, aims or strikes. */
  shotReset = true;
  initVars = false;
  shotRunning = false;
  shotComplete = false;
  rulingsApplied = false;
  shotNum = 0;
  cueBallInHand = true;
  rerack = false;
  foulDisplayComplete = true;
  foulDisplay1 = NO_DISPLAYS.foulDisplay1;
  foulDisplay2 = NO_DISPLAYS.foulDisplay2;
  foulDisplay3 = NO_DISPLAYS.foulDisplay3;
  foulDisplay4 = NO_DISPLAYS.foulDisplay4;

  // Aim and cue.
  power = 0;
  cueSet = false;
  drawGuide = true;
  preventAim = false;
  preventSetPower = false;
  preventUpdateCue = false;
  settingPower = false;
  beginStrike = false;
  cueTweenComplete = false;
  firstTouch = false;
  /** Whether a finger is turning the cue. */
  startAim = false;
  settingSpin = false;
  placedInCenter = false;
  /** Where the pointer is, in pixels from the table's middle. */
  cursorLocal: Spot = { x: 0, y: 0 };

  /** The shot that the computer has chosen. */
  shotInfo: Choice | null = null;

  // The rules.
  turn: Player = 'p1';
  p1TargetType: TargetType = 'ANY';
  p2TargetType: TargetType = 'ANY';
  p1Rack: RackName | undefined;
  p2Rack: RackName | undefined;
  fouled = false;
  foulMessage: FoulMessage = '';
  scratched = false;
  turnExtended = false;
  ballPotted = false;
  ballsPotted = 0;
  ballsPottedSameType = false;
  typesPotted: '' | 'SOLIDS' | 'STRIPES' = '';
  scratchFoulShown = false;
  gameOver = false;
  winner: Player | undefined;

  // Points.
  multiplier = 1;
  /** The result counts up two bonuses: first for the time, then for the computer's strength. */
  allowTransferPoints = false;
  transfer1Complete = true;
  transfer2Complete = true;
  /** The player's time, in frames. */
  time = 0;
  timerStarted = false;

  private aim = new Vector2D(1, 0);

  /** `log` receives reports of unexpected cases in the physics, `trace` reports of rare but correct ones. */
  constructor(
    random: Random,
    contact: (event: ContactEvent) => void,
    log: (text: string) => void,
    trace?: (text: string) => void,
  ) {
    this.ballArray = setBallPositions(random).map((place, id) => new BallRecord(id, place));
    this.phys = new billiardPhysics(contact, this.ballArray, lineArray, vertexArray, pocketArray, log, trace);
    publish<billiardPhysics>(this.phys, PHYSICS, this);
  }

  /** The direction of the shot, as a vector of length 1. */
  get aimDirectionVector(): Vector2D {
    return this.aim;
  }
  set aimDirectionVector({ x, y }: Spot) {
    this.aim = new Vector2D(x, y);
  }

  get cueBall(): BallRecord {
    return this.ballArray[0]!;
  }

  /** Resets everything that belongs to the previous shot. */
  readyShot(): void {
    Object.assign(this, NEW_SHOT);
    for (const ball of this.ballArray) ball.contactArray = [];
    this.cueBall.deltaScrew = new Vector2D();
  }

  /** The balls that the player whose turn it is must play. */
  get target(): TargetType {
    return this.turn === 'p1' ? this.p1TargetType : this.p2TargetType;
  }
}
