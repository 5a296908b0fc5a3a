import { bareBones } from '../../body/body.ts';
import type { Pose } from '../../body/pose.ts';
import type { Skeleton } from '../../body/skeleton.ts';
import { local, point } from '../../render/frame.ts';
import { type CutOut, type Stage, seen } from './cut-out.ts';
import type { Limb } from './limbs.ts';

type Name = 'L' | 'R';

/** The picture of a limb, and the bone to which it is attached. */
export interface LimbPicture {
  /** Name of the piece. For a left limb `_2` is added. */
  name: string;
  limb: Pick<Limb, 'bone' | 'from' | 'to'>;
  cut: CutOut;
  /** The left limb is the mirror image of the right one. */
  mirrored?: boolean;
  /** The picture keeps its length. Others get shorter when the limb points towards the viewer or away. */
  stiff?: boolean;
}

/** All pieces of a puppet. In each list, later pieces cover earlier ones. */
export interface Rig {
  /** Pieces behind the legs. */
  base?: LimbPicture[];
  arm: LimbPicture[];
  leg: LimbPicture[];
  trunk: LimbPicture[];
  /** Things in the hands, in front of everything else. */
  held?: LimbPicture[];
}

/** Where a piece is drawn: its upper left corner, its angle in degrees and its scale. */
interface Laid {
  part: string;
  piece: LimbPicture;
  x: number;
  y: number;
  angle: number;
  scaleX: number;
  scaleY: number;
}

/**
 * Places the pieces like the limbs of a posed body, sorted from back to front.
 * The origin is the figure's spot on the ground.
 */
export function lay(stage: Stage, { base = [], arm, leg, trunk, held = [] }: Rig, pose: Pose, yaw: number): Laid[] {
  const { joints } = bareBones(pose, yaw, {}, stage.build);
  const put = (pieces: readonly LimbPicture[], side?: Name) => pieces.map((piece) => laid(stage, joints, piece, side));
  const near = (joint: 'elbow' | 'knee', side: Name) => seen(stage, joints[side][joint].o).depth;
  const sides = (joint: 'elbow' | 'knee') => (['L', 'R'] as const).toSorted((a, b) => near(joint, a) - near(joint, b));
  // Arms that reach up are behind the head.
  const before = (side: Name) =>
    near('elbow', side) > seen(stage, joints.chest.o).depth && local(joints.chest, joints[side].elbow.o)[1] < 14;
  const arms = sides('elbow');
  return [
    ...arms.filter((side) => !before(side)).flatMap((side) => put(arm, side)),
    ...put(base),
    ...sides('knee').flatMap((side) => put(leg, side)),
    ...put(trunk),
    ...arms.filter(before).flatMap((side) => put(arm, side)),
    ...put(held),
  ];
}

function laid(stage: Stage, joints: Skeleton, piece: LimbPicture, side?: Name): Laid {
  const { limb, cut, stiff = false } = piece;
  const bone = limb.bone(joints, side ?? 'R');
  const [from, to] = [limb.from, limb.to].map((end) => seen(stage, point(bone, ...end)).spot) as [
    [number, number],
    [number, number],
  ];
  const flip = piece.mirrored && side === 'L' ? -1 : 1;
  const own = [(cut.to[0] - cut.from[0]) * flip, cut.to[1] - cut.from[1]] as const;
  const wanted = [to[0] - from[0], to[1] - from[1]] as const;
  const angle = Math.atan2(wanted[1], wanted[0]) - Math.atan2(own[1], own[0]);
  const share = Math.hypot(...wanted) / (Math.hypot(...own) * cut.scale);
  const along = cut.scale * (stiff ? 1 : Math.max(0.45, Math.min(1.12, share)));
  const upright = Math.abs(own[1]) > Math.abs(own[0]);
  const scaleX = (upright ? cut.scale : along) * flip;
  const scaleY = upright ? along : cut.scale;
  // The middle of the limb is on the middle of the bone, so that it covers both joints equally.
  const x = ((cut.from[0] + cut.to[0]) / 2) * scaleX;
  const y = ((cut.from[1] + cut.to[1]) / 2) * scaleY;
  const c = Math.cos(angle);
  const s = Math.sin(angle);
  return {
    part: side === 'L' ? `${piece.name}_2` : piece.name,
    piece,
    x: (from[0] + to[0]) / 2 - x * c + y * s,
    y: (from[1] + to[1]) / 2 - x * s - y * c,
    angle: (angle * 180) / Math.PI,
    scaleX,
    scaleY,
  };
}
