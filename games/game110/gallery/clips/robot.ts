import type { ClipSource, FrameSource, PictureSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { hung, smooth } from './motion.ts';

/** A robot's pose, facing right. Angles are clockwise, in degrees. The origin is at the robot's feet. */
interface Pose {
  x: number;
  y: number;
  lean: number;
  head: number;
  /** The arm on the viewer's side: 0 points ahead, 90 down. */
  near: number;
  far: number;
  step: number;
}

const STAND: Pose = { x: 0, y: 0, lean: 0, head: 0, near: 48, far: 24, step: 0 };

/** The joints between the robot's parts, measured from its feet. */
export const JOINTS = {
  hip: -116,
  torso: -160,
  neck: -224,
  near: [-48, -182],
  far: [56, -188],
  legs: [-38, 42],
} as const;
const PIVOT = { arm: [-50, 0], leg: [-4, -56], head: [0, 58] } as const;

/** `more`: pictures in front of the robot, such as its shield or a ball that it throws. */
function standing(kind: string, change: Partial<Pose>, more: readonly PictureSource[] = []): FrameSource {
  const { x, y, lean, head, near, far, step } = { ...STAND, ...change };
  const turn = (lean * Math.PI) / 180;
  const above = (px: number, py: number): [number, number] => {
    const [dx, dy] = [px, py - JOINTS.hip];
    return [x + Math.cos(turn) * dx - Math.sin(turn) * dy, y + JOINTS.hip + Math.sin(turn) * dx + Math.cos(turn) * dy];
  };
  const [farLeg, nearLeg] = JOINTS.legs;
  const [torsoX, torsoY] = above(0, JOINTS.torso);
  return [
    hung(`${kind}_arm`, PIVOT.arm, above(...JOINTS.far), far + lean),
    hung(`${kind}_leg`, PIVOT.leg, [x + nearLeg, y + JOINTS.hip], -step),
    hung(`${kind}_leg`, PIVOT.leg, [x + farLeg, y + JOINTS.hip], step),
    { image: `${kind}_torso`, x: torsoX, y: torsoY, angle: lean },
    hung(`${kind}_head`, PIVOT.head, above(6, JOINTS.neck), lean + head),
    hung(`${kind}_arm`, PIVOT.arm, above(...JOINTS.near), near + lean),
    ...more,
  ];
}

type Key = readonly [frame: number, pose: Partial<Pose>];

/** The frames of an animation. The robot moves smoothly from one pose in `keys` to the next. */
function film(kind: string, keys: readonly Key[], more?: (frame: number) => PictureSource[]): FrameSource[] {
  const last = keys[keys.length - 1]![0];
  return Array.from({ length: last + 1 }, (_, frame) => {
    const next = Math.max(
      1,
      keys.findIndex(([at]) => at >= frame),
    );
    const [from, a] = keys[next - 1]!;
    const [to, b] = keys[next]!;
    const part = smooth((frame - from) / (to - from));
    const pose = { ...STAND };
    for (const key of Object.keys(STAND) as (keyof Pose)[]) {
      const [start, end] = [a[key] ?? STAND[key], b[key] ?? STAND[key]];
      pose[key] = start + (end - start) * part;
    }
    return standing(kind, pose, more?.(frame));
  });
}

const JAB = { x: 70, lean: 10, near: -4, far: 50, step: 14 };
const HOOK = { x: 84, lean: 2, near: -62, far: 60, step: 16, y: -12 };
const THROW = { x: 16, lean: 8, near: 4, far: 40, step: 8 };
/** How far a thrown ball flies, which is the distance to the other robot. */
const FLIGHT = 330;
const ball = (x: number, y: number): PictureSource => ({ image: 'shot', x, y });
const bubble = (scale: number, alpha: number): PictureSource => ({
  image: 'bubble',
  x: 4,
  y: -168,
  scale: 2 * scale,
  alpha,
});

type Film = readonly [name: string, frames: FrameSource[], way?: 'loop'];

function films(kind: string): readonly Film[] {
  const hurt = (by: number): Key[] => [
    [0, {}],
    [3, { x: -by, lean: -by / 2.4, head: -by / 2, near: 80, far: 70, step: -8 }],
    [9, {}],
  ];
  return [
    [
      'idlle1',
      film(kind, [
        [0, {}],
        [11, { y: 4, near: 54, far: 18, head: 2 }],
        [23, {}],
      ]),
      'loop',
    ],
    [
      'attack1',
      film(kind, [
        [0, {}],
        [3, { x: -12, lean: -6, near: 70 }],
        [7, JAB],
      ]),
    ],
    [
      'attack1revers',
      film(kind, [
        [0, JAB],
        [6, {}],
      ]),
    ],
    [
      'attack2',
      film(kind, [
        [0, {}],
        [6, { x: -16, lean: 12, near: 112, y: 8 }],
        [11, HOOK],
      ]),
    ],
    [
      'attack2revers',
      film(kind, [
        [0, HOOK],
        [8, {}],
      ]),
    ],
    [
      'attack3',
      film(
        kind,
        [
          [0, {}],
          [7, { x: -18, lean: -14, near: -150 }],
          [11, THROW],
          [19, THROW],
        ],
        (frame) => {
          if (frame < 11) return frame > 1 ? [ball(-92 + frame * 1.4, -250 - frame * 3)] : [];
          const part = (frame - 11) / 8;
          return [ball(90 + FLIGHT * part, -196 - 40 * Math.sin(part * Math.PI))];
        },
      ),
    ],
    [
      'attack3revers',
      film(kind, [
        [0, THROW],
        [7, {}],
      ]),
    ],
    [
      'attack4',
      film(
        kind,
        [
          [0, {}],
          [5, { y: 6, near: 8, far: -8, lean: -3 }],
          [36, { y: 6, near: 8, far: -8, lean: -3 }],
          [40, {}],
        ],
        (frame) => [
          bubble(Math.min(1, 0.4 + frame * 0.12) + 0.02 * Math.sin(frame / 2), Math.min(1, (40 - frame) / 5)),
        ],
      ),
    ],
    ['dammage1', film(kind, hurt(24))],
    ['dammage2', film(kind, hurt(40))],
    ['dammage3', film(kind, hurt(54))],
    [
      'dead',
      film(kind, [
        [0, {}],
        [5, { lean: -16, head: -20, near: 100, far: 96 }],
        [14, { x: -40, y: 74, lean: -38, head: -34, near: 118, far: 100, step: 58 }],
      ]),
    ],
    [
      'winner1',
      film(kind, [
        [0, {}],
        [4, { y: 10, near: 90, far: 90 }],
        [9, { y: -70, near: -96, far: -82 }],
        [14, { near: -80, far: -70 }],
      ]),
    ],
    [
      'winner2',
      film(kind, [
        [0, { near: -80, far: -70 }],
        [6, { x: -14, lean: -8, near: -40, far: -110, y: -10, step: 10 }],
        [12, { near: -80, far: -70 }],
        [18, { x: 14, lean: 8, near: -110, far: -40, y: -10, step: -10 }],
        [24, { near: -80, far: -70 }],
      ]),
      'loop',
    ],
  ];
}

/** Puts several animations into one clip, one after the other. Each one has its own label. */
function together(all: readonly Film[]): ClipSource {
  const labels: NonNullable<ClipSource['labels']> = {};
  const frames: FrameSource[] = [];
  for (const [name, shown, way] of all) {
    const from = frames.length;
    frames.push(...shown);
    labels[name] = way ? [from, frames.length - 1, way] : [from, frames.length - 1];
  }
  return { frames, labels };
}

const named = (kind: string, names: readonly string[]) =>
  together(films(kind).filter(([name]) => names.includes(name)));

export const ROBOT_CLIPS: Record<string, ClipSource> = {
  rollo: together(films('rollo')),
  spike: together(films('spike')),
  rolloIdle: named('rollo', ['idlle1']),
  spikeIdle: named('spike', ['idlle1']),
  rolloDance: named('rollo', ['winner2']),
};
