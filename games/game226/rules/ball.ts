import { type Spot, Vector2D } from './maths.ts';

/** What a player must play: anything but the 8-ball, his group, or the 8-ball. */
export type TargetType = 'ANY' | 'SOLIDS' | 'STRIPES' | '8 BALL';
export type Group = 'SOLIDS' | 'STRIPES';
export type ContactKind = 'ball' | 'line' | 'vertex' | 'pocket';

/** What a ball met in the current shot. */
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
/** What the page sets may be any pair of numbers. */
const vector = (value: Spot): Vector2D => (value instanceof Vector2D ? value : new Vector2D(value.x, value.y));

export class BallRecord {
  readonly targetType: TargetType | undefined;
  /** On the table. */
  active = true;
  /** Of the cue ball: draw (above 0) or follow, and side. */
  screw = 0;
  english = 0;
  /** Spin about the upright axis. */
  ySpin = 0;
  /** How far the ball rolls with its motion: 0 while it slides after a hard hit. */
  grip = 1;
  contactArray: ContactRecord[] = [];
  /** False while it drops into a pocket. */
  pocketTweenComplete = true;
  private at: Vector2D;
  private speed = new Vector2D();
  private pull = new Vector2D();

  constructor(
    /** 0 is the cue ball, 1 to 7 are solid, 9 to 15 striped. */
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
  /** Units a frame. */
  get velocity(): Vector2D {
    return this.speed;
  }
  set velocity(value: Spot) {
    this.speed = vector(value);
  }
  /** What is left of the draw after a hit. */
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

/** Whether a ball may be played by whoever has this target. */
export const isTarget = ({ targetType }: BallRecord, target: TargetType): boolean =>
  targetType !== undefined && (targetType === target || (target === 'ANY' && targetType !== '8 BALL'));
