import type { Vec3 } from '../../base/maths.ts';

// A pose is data: joint angles in degrees. L and R are the figure's own left and right.

export interface Arm {
  forward?: number;
  out?: number;
  twist?: number;
  elbow?: number;
  /**
   * Rotation of the hand: `wrist` bends it towards the palm, `turn` turns it about the forearm, `aside` to the side.
   */
  wrist?: number;
  turn?: number;
  aside?: number;
}

export interface Leg {
  forward?: number;
  out?: number;
  twist?: number;
  knee?: number;
  /** Tilts the whole foot, with the toes down. */
  ankle?: number;
  /** Bends only the toes, upwards. */
  toe?: number;
}

/**
 * Puts a hand at a place, whatever the angles of its arm.
 * All positions and directions start at the hips: x to the figure's left, y up, z forward.
 */
export interface Hold {
  at: Vec3;
  /** Direction of the bar that the hand is closed around. */
  along?: Vec3;
  /** Directions of the fingers and of the palm, for an open hand. */
  fingers?: Vec3;
  palm?: Vec3;
  /** Direction in which the elbow points. */
  elbow?: Vec3;
  /** 0 to 1, for a hand on its way to `at`. 0 leaves the arm at its own angles. */
  hold?: number;
}

/** Keeps a foot at a place, whatever the angles of its leg. */
export interface Stand {
  /** Position of the ball of the foot, relative to the figure's spot on the ground: to its left, up, forward. */
  at: Vec3;
  /** In degrees. `turn` turns the toes outwards, `heel` lifts the heel. */
  turn?: number;
  heel?: number;
  /** Direction in which the knee points. */
  knee?: Vec3;
  /** 0 to 1, for a foot that comes down or leaves the ground. 0 leaves the leg at its own angles. */
  hold?: number;
}

export type Grip = 'relax' | 'fist' | 'open' | 'grip' | 'flat';

export interface Props {
  bat?: { at: Vec3; along: Vec3 };
  /**
   * `at`: position of the trigger. `open`: degrees by which the barrels are tipped down for loading.
   * `loaded`: cartridges are visible in the barrels.
   */
  gun?: { at: Vec3; along: Vec3; open?: number; loaded?: boolean };
  /** The hand that wears a fielder's glove. */
  mitt?: 'L' | 'R';
  ball?: { r: number; kind: 'football' | 'basketball' | 'baseball'; at: Vec3; hand?: 'L' | 'R' };
}

export interface Pose {
  hips?: { roll?: number; lean?: number; tilt?: number; twist?: number };
  spine?: { bend?: number; side?: number; twist?: number };
  head?: { roll?: number; turn?: number; nod?: number; tilt?: number };
  armL?: Arm;
  armR?: Arm;
  legL?: Leg;
  legR?: Leg;
  holdL?: Hold;
  holdR?: Hold;
  standL?: Stand;
  standR?: Stand;
  /** Position of the hips relative to the figure's spot on the ground. They sink if a planted foot is out of reach. */
  place?: Vec3;
  hands?: Grip | { L: Grip; R: Grip };
  /** Height of the lower foot above the ground. */
  air?: number;
  /** Height of the hips above the ground, for a body that doesn't stand on its feet. */
  lie?: number;
  props?: Props;
}
