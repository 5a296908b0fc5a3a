import type { Vec3 } from '../../base/maths.ts';

// A pose is data: joint angles in degrees. L and R are the figure's own left and right.

export interface Arm {
  forward?: number;
  out?: number;
  twist?: number;
  elbow?: number;
  /** Hand bent towards the palm, hand turned about the forearm, hand bent sideways. */
  wrist?: number;
  turn?: number;
  aside?: number;
}

export interface Leg {
  forward?: number;
  out?: number;
  twist?: number;
  knee?: number;
  /** Toes down. */
  ankle?: number;
  /** Toes bent up. */
  toe?: number;
}

/** Puts a hand somewhere instead of setting its arm's angles; places are measured from the hips, along the body. */
export interface Hold {
  at: Vec3;
  /** Direction of the bar the hand closes round. */
  along?: Vec3;
  /** For an open hand: where the fingers point and where the palm looks. */
  fingers?: Vec3;
  palm?: Vec3;
  /** Where the elbow points. */
  elbow?: Vec3;
  /** 0 to 1: how much of it counts while the hand is on its way there; the rest is left to the arm's angles. */
  hold?: number;
}

/** Plants a foot instead of leaving it to the leg's angles. */
export interface Stand {
  /** Where the ball of the foot is, seen from the spot the figure stands on: to its left, up, forward. */
  at: Vec3;
  /** Degrees: toes outwards, heel lifted over the toes. */
  turn?: number;
  heel?: number;
  /** Where the knee points. */
  knee?: Vec3;
  /** 0 to 1: how much of it counts while the foot comes down or leaves. */
  hold?: number;
}

export type Grip = 'relax' | 'fist' | 'open' | 'grip' | 'flat';

export interface Props {
  bat?: { at: Vec3; along: Vec3 };
  /** `at`: the trigger; `open`: degrees the barrels are tipped down for loading; `loaded`: cartridges show in them. */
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
  /** Where the hips are, seen from the spot the figure stands on. They sink as far as planted feet need it. */
  place?: Vec3;
  hands?: Grip | { L: Grip; R: Grip };
  /** Height of the lower foot above the ground. */
  air?: number;
  /** Height of the hips above the ground, for a body that doesn't stand on its feet. */
  lie?: number;
  props?: Props;
}
