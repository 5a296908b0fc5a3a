import type { Model, Spot } from '../render/model.ts';
import type { Bones } from './bones.ts';
import type { Build } from './build.ts';
import type { Skeleton } from './skeleton.ts';

/** Data that the functions for all parts of a body share. */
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

/** Texture coordinates for skin without a painted face. */
export const bare = (): Spot => [9, 9, -1];
