import type { Kit, Who } from '../../who.ts';
import type { Growth } from '../growths.ts';
import type { Eyes } from './eyes.ts';
import type { Lump, Marks, Mouth } from './skull.ts';

/** A creature is data: the ovals that form its skull, a mouth, eyes, and horns, ears or hair. */
export interface Creature {
  skin: string;
  /** Muzzle, belly, inside of ears. */
  second?: string;
  hair?: string;
  /** Horns, claws, beaks. */
  horn?: string;
  hat?: string;
  /** Fins, hat bands, noses. */
  trim?: string;
  iris?: string;
  brow?: string;
  /** Inside of the mouth and tongue. */
  mouthColours?: readonly [string, string];
  head: readonly Lump[];
  /** Width of the smooth transitions between the ovals of the skull. */
  soft?: number;
  marks?: Marks;
  mouth?: Mouth;
  eyes: Eyes;
  grows?: readonly Growth[];
  /** Thickness of trunk and limbs: 1 is average. */
  bulk?: number;
  /**
   * Points along the tail from its root: x to the creature's left, y up, z forward. `thick`: its thickness at the root.
   */
  tail?: { way: readonly (readonly [number, number, number])[]; thick: number; tip?: 'arrow' | 'tuft' };
}

/** Moods that change a creature's usual face. */
export type CreatureMood = 'happy' | 'sad';

/** The colours of a creature and its kit, in the form that `paint` expects. */
export function colours(c: Creature, kit: Kit, shoes = false): Who {
  return {
    skin: c.skin,
    hair: c.hair ?? '#4a3550',
    browColour: c.brow ?? c.hair ?? '#3a2b46',
    iris: c.iris ?? '#3a2414',
    palm: c.second ?? c.skin,
    band: c.horn ?? '#fff0cf',
    accessory: c.hat ?? '#3a3f66',
    feather: c.trim ?? '#f4513f',
    ...kit,
    boots: shoes ? (kit.boots ?? ['#f4f5f8', '#2358dc']) : (c.mouthColours ?? ['#5b1220', '#ee5f70']),
  };
}
