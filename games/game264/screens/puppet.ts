import { cosine, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import joints from '../assets/tables/joints.json';
import { pictureOf } from '../creatures.ts';

type Part = keyof typeof joints;
const PARTS = Object.keys(joints) as Part[];
const OBJECTS: Partial<Record<Part, string>> = { tail: 'tail', nearArm: 'basketarm', farArm: 'basketarmback' };

export type Mood = 'usual' | 'happy' | 'sad';
const MOODS = { usual: 0, happy: 1, sad: 2 };

/**
 * A creature's pose, in degrees. A limb hangs down at 0, points forward at 90, and up at 180. The head nods forward.
 */
export interface Pose {
  /** How far the whole body leans forward. */
  lean: number;
  /** 0.9 is pressed together, 1.1 is stretched. */
  squash: number;
  head: number;
  tail: number;
  nearArm: number;
  farArm: number;
  nearLeg: number;
  farLeg: number;
  /** Which knees are bent. */
  nearKnee: boolean;
  farKnee: boolean;
  mood: Mood;
}

export const standing = (): Pose => ({
  lean: 0,
  squash: 1,
  head: 0,
  tail: 0,
  nearArm: 8,
  farArm: 12,
  nearLeg: 0,
  farLeg: 0,
  nearKnee: false,
  farKnee: false,
  mood: 'usual',
});

/** A creature that is put together from the pictures of its limbs. */
export class Puppet {
  private readonly things: Record<Part, Thing>;

  constructor(
    layer: Layer,
    team: number,
    private readonly isAway: boolean,
    private readonly size = 1,
  ) {
    const made = PARTS.map((part) => {
      const [w, h, x, y] = joints[part] as [number, number, number, number];
      const thing = new Thing(OBJECTS[part] ?? 'basketbody', 0, 0, {
        width: w * size,
        height: h * size,
        originX: x / w,
        originY: y / h,
        picture: pictureOf(team, part),
      });
      return [part, layer.add(thing)];
    });
    this.things = Object.fromEntries(made);
  }

  /** Shows the creature with its soles at x, y. With `face` 1 it looks to the right. */
  show(x: number, y: number, face: 1 | -1, pose: Pose, isSudden = false): void {
    const { size } = this;
    const turn = face * pose.lean;
    for (const part of PARTS) {
      const thing = this.things[part];
      const place = joints[part].slice(face > 0 ? 4 : 6) as [number, number];
      const right = place[0] * size * (2 - pose.squash);
      const down = -place[1] * size * pose.squash;
      const at = [x + right * cosine(turn) - down * sine(turn), y + right * sine(turn) + down * cosine(turn)] as const;
      const [frame, angle] = this.look(part, face, pose);
      thing.frame = frame;
      thing.angle = turn + face * angle;
      [thing.x, thing.y] = at;
      thing.stretch = pose.squash;
      if (isSudden) thing.place(...at);
    }
  }

  /** The frame of a part, and its angle if the creature looks to the right. */
  private look(part: Part, face: 1 | -1, pose: Pose): [frame: number, angle: number] {
    const side = face > 0 ? 0 : 1;
    const kit = 2 * side + (this.isAway ? 1 : 0);
    switch (part) {
      case 'head':
        return [3 * side + MOODS[pose.mood], pose.head];
      case 'trunk':
        return [kit, 0];
      case 'tail':
        return [side, -pose.tail];
      case 'nearLeg':
      case 'farLeg':
        return [2 * kit + (pose[part === 'nearLeg' ? 'nearKnee' : 'farKnee'] ? 1 : 0), -pose[part]];
      default: {
        // There are pictures of hanging and of raised arms. Use the one that is closer to the pose.
        const isRaised = pose[part] > 90;
        return [2 * side + (isRaised ? 1 : 0), isRaised ? 180 - pose[part] : -pose[part]];
      }
    }
  }
}
