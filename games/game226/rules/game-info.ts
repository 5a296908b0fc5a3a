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

/** What the page finds here of the balls' physics. */
const PHYSICS = [
  'ballRadius',
  'physScale',
  'friction',
  'pocketRadius',
  'minVelocity',
  'cushionRestitution',
  'ballRestitution',
] as const satisfies (keyof billiardPhysics)[];

/** How every shot begins. */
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

/** Everything about the game that is being played. What the page sets here counts at once. */
export class GameInfo implements FoulDisplays {
  adjustmentScale = SCALE;
  maxPower = 5000;
  readonly pocketArray = pocketArray;
  readonly lineArray = lineArray;
  readonly vertexArray = vertexArray;
  readonly ballArray: readonly BallRecord[];
  readonly phys: billiardPhysics;
  /** Still on the table, with the cue ball. */
  numBalls = 16;
  /** In the order in which they dropped. */
  pottedBallArray: number[] = [];

  // The shot.
  gameRunning = false;
  /** The table lies across the screen. */
  landscape = true;
  /** Before a shot: placing, aiming, striking. */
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
  /** A finger is turning the cue. */
  startAim = false;
  settingSpin = false;
  placedInCenter = false;
  /** The pointer on the table, in pixels from its middle. */
  cursorLocal: Spot = { x: 0, y: 0 };

  /** The computer's choice in its turn. */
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
  /** The result counts up: first what the time has earned, then the rating. */
  allowTransferPoints = false;
  transfer1Complete = true;
  transfer2Complete = true;
  /** The human's playing time in frames. */
  time = 0;
  timerStarted = false;

  private aim = new Vector2D(1, 0);

  /** `log` and `trace` hear what the physics finds strange, and what it finds rare. */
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

  /** The direction of the shot, of length 1. */
  get aimDirectionVector(): Vector2D {
    return this.aim;
  }
  set aimDirectionVector({ x, y }: Spot) {
    this.aim = new Vector2D(x, y);
  }

  get cueBall(): BallRecord {
    return this.ballArray[0]!;
  }

  /** Forgets the last shot. */
  readyShot(): void {
    Object.assign(this, NEW_SHOT);
    for (const ball of this.ballArray) ball.contactArray = [];
    this.cueBall.deltaScrew = new Vector2D();
  }

  /** What the player whose turn it is must play. */
  get target(): TargetType {
    return this.turn === 'p1' ? this.p1TargetType : this.p2TargetType;
  }
}
