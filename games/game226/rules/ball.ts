import { type Spot, Vector2D } from './maths.ts';

/** The balls that a player must play: any except the 8-ball, the player's own group, or the 8-ball. */
export type TargetType = 'ANY' | 'SOLIDS' | 'STRIPES' | '8 BALL';
export type Group = 'SOLIDS' | 'STRIPES';
export type ContactKind = 'ball' | 'line' | 'vertex' | 'pocket';

/** A contact of a ball in the current shot. */
export interface ContactRecord {
  type: ContactKind;
  collisionType: ContactKind;
  position: Vector2D;
  velocity: Vector2D;
  screw: number;
  targetPosition?: Vector2D;
  target?: BallRecord;
  targetVelocity?: Vector2D;
  deltaScrew?: Vector2D;
}

const typeOf = (id: number): TargetType => (id < 8 ? 'SOLIDS' : id > 8 ? 'STRIPES' : '8 BALL');
/** Scripts of the page may set any object with two numbers. */
const vector = (value: Spot): Vector2D => (value instanceof Vector2D ? value : new Vector2D(value.x, value.y));

export class BallRecord {
  readonly targetType: TargetType | undefined;
  /** Whether the ball is on the table. */
  active = true;
  /** Spin of the cue ball: `screw` is draw (above 0) or follow (below 0), `english` is side spin. */
  screw = 0;
  english = 0;
  /** Spin about the vertical axis. */
  ySpin = 0;
  /** How much the ball rolls: 1 is fully, 0 is sliding, as after a hard hit. */
  grip = 1;
  contactArray: ContactRecord[] = [];
  /** False while the ball drops into a pocket. */
  pocketTweenComplete = true;
  private at: Vector2D;
  private speed = new Vector2D();
  private pull = new Vector2D();

  constructor(
    /** 0 is the cue ball, 1 to 7 are solids, 9 to 15 are stripes. */
    readonly id: number,
    position: Spot,
  ) {
    this.at = vector(position);
    if (id) this.targetType = typeOf(id);
  }

  get position(): Vector2D {
    return this.at;
  }
  set position(value: Spot) {
    this.at = vector(value);
  }
  /** In table units per frame. */
  get velocity(): Vector2D {
    return this.speed;
  }
  set velocity(value: Spot) {
    this.speed = vector(value);
  }
  /** The pull of draw or follow after a hit, in table units per frame. */
  get deltaScrew(): Vector2D {
    return this.pull;
  }
  set deltaScrew(value: Spot) {
    this.pull = vector(value);
  }

  get moves(): boolean {
    return this.speed.x !== 0 || this.speed.y !== 0;
  }
}

/** Whether a player with this target may play this ball. */
export const isTarget = ({ targetType }: BallRecord, target: TargetType): boolean =>
  targetType !== undefined && (targetType === target || (target === 'ANY' && targetType !== '8 BALL'));
