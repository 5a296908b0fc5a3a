import { type Body, isUp } from '../rules/body.ts';
import { type Mood, type Pose, standing } from './puppet.ts';

const STRIDE = 0.084;
const SOFTNESS = 0.34;
const ANGLES = ['lean', 'head', 'tail', 'nearArm', 'farArm', 'nearLeg', 'farLeg'] as const;

interface Seen {
  hasBall: boolean;
  /** Seconds since the last throw. */
  thrown: number;
  mood: Mood;
  /** Whether the match is over, and this creature dances. */
  dances: boolean;
}

/** Computes the pose of a creature from the movement of its body. */
export class Moves {
  readonly pose = standing();
  private stride = 0;
  private time = 0;
  private speed = 0;

  /** Presses the creature together if `by` is below 0, otherwise stretches it. */
  push(by: number): void {
    this.speed += by;
  }

  step(body: Body, seen: Seen, seconds: number): Pose {
    const { pose } = this;
    this.time += seconds;
    this.stride += Math.abs(body.vx) * seconds * STRIDE;
    this.speed += ((1 - pose.squash) * 260 - this.speed * 15) * seconds;
    pose.squash = Math.min(1.14, Math.max(0.82, pose.squash + this.speed * seconds));
    const wanted = this.wanted(body, seen);
    for (const angle of ANGLES) pose[angle] += (wanted[angle] - pose[angle]) * SOFTNESS;
    pose.nearKnee = wanted.nearKnee;
    pose.farKnee = wanted.farKnee;
    pose.mood = seen.mood;
    return pose;
  }

  private wanted(body: Body, seen: Seen): Pose {
    const pose = standing();
    const { time, stride } = this;
    const ahead = body.vx * body.face;
    if (seen.dances) {
      const beat = Math.sin(time * 11);
      return { ...pose, lean: 7 * beat, nearArm: 165 + 20 * beat, farArm: 165 - 20 * beat, head: -8 };
    }
    if (seen.mood === 'sad') return { ...pose, head: 16, lean: 5, nearArm: 4, farArm: 4 };
    if (isUp(body)) {
      const hasHands = seen.hasBall || seen.thrown < 0.3;
      return {
        ...pose,
        lean: ahead * 0.03,
        head: -10,
        tail: -20,
        // The arm that is further away throws, because the nearer arm would hide the face.
        nearArm: hasHands ? 64 : 172,
        farArm: seen.hasBall ? 152 : hasHands ? 118 : 160,
        nearLeg: -16,
        nearKnee: true,
        farLeg: 14,
      };
    }
    if (body.swipe >= 0) return { ...pose, lean: 16, nearArm: 82, farArm: 70 };
    if (body.wait > 0.25) return { ...pose, lean: 14 * Math.sin(time * 14), head: 12, nearArm: 60, farArm: 70 };
    if (Math.abs(body.vx) > 25) {
      const swing = Math.sin(stride);
      return {
        ...pose,
        lean: ahead > 0 ? 8 : -5,
        tail: 10 * Math.sin(2 * stride),
        nearLeg: 38 * swing,
        farLeg: -38 * swing,
        nearKnee: Math.cos(stride) > 0.25,
        farKnee: Math.cos(stride) < -0.25,
        nearArm: seen.hasBall ? 52 - 22 * Math.sin(2 * Math.PI * body.beat) : -34 * swing,
        farArm: 34 * swing + 14,
      };
    }
    const breath = Math.sin(time * 3.4);
    if (seen.hasBall) return { ...pose, nearArm: 62, farArm: 58, head: 2 * breath };
    return { ...pose, nearArm: 34 + 5 * breath, farArm: 42 - 5 * breath, head: 2 * breath, tail: 8 * breath };
  }
}
