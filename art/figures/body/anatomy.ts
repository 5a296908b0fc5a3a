import type { Model, Spot } from '../render/model.ts';
import type { Bones } from './bones.ts';
import type { Build } from './build.ts';
import type { Skeleton } from './skeleton.ts';

/** Everything the parts of a body need to know of each other. */
export interface Body {
  model: Model;
  bones: Bones;
  joints: Skeleton;
  build: Build;
  /** Thickness of the trunk and of the limbs. */
  bulk: number;
  limb: number;
  cut: { sleeve: number; legs: number; sock: number };
}

/** Skin that no face is painted on. */
export const bare = (): Spot => [9, 9, -1];
