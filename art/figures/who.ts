import type { Pattern } from './patterns.ts';
import type { Part } from './render/part.ts';

// A `Who` is a person (shape and colours of head and body) in a kit. All data is optional.

/** Adds shapes to a head. */
type OnHead = (head: Part) => void;

/** Sizes are factors: 1 is average. */
export interface Person {
  /** One of `HAIR`, or your own function. */
  style?: OnHead;
  /** One of `HATS`, or your own function. */
  hat?: OnHead;
  skin?: string;
  hair?: string;
  browColour?: string;
  iris?: string;
  lips?: string;
  /** Colour of the cheeks, with its strength as alpha: '#rrggbbaa'. */
  blush?: string;
  freckles?: boolean;
  lashes?: boolean;
  glasses?: boolean;
  earrings?: boolean;
  headband?: boolean;
  eyePatch?: boolean;
  /** Protection against noise, in the colours of `accessory` and `band`. */
  earmuffs?: boolean;
  /** Colour of glasses, caps and hats. */
  accessory?: string;
  /** Colour of headband, hair ties, the peak of a cap, and earrings. */
  band?: string;
  jaw?: number;
  chin?: number;
  nose?: number;
  /** Size of the ears. 0 if hair covers them. */
  ears?: number;
  eyes?: number;
  /** Thickness of the brows. */
  brows?: number;
  mouth?: number;
  /** 0 or left out: no beard. */
  beard?: number;
  moustache?: number;
  cheeks?: number;
  headSize?: number;
  bulk?: number;
  waist?: number;
}

type Pair = readonly [string, string];

export interface Kit {
  /** Main colour, second colour, accent. */
  shirt?: readonly [string, string, string?];
  /** One of `PATTERNS`, or your own. */
  pattern?: Pattern;
  /** Colour of the collar. */
  collar?: string;
  /** Index of the shirt's colour at the ends of the sleeves. Default: the second colour. */
  cuffs?: 0 | 1 | 2;
  /** Colours of the cloth and of the side stripe. With the same colour twice there is no stripe. */
  shorts?: Pair;
  /** Colours of the cloth, and of its top and hoop. */
  socks?: Pair;
  sockHoop?: boolean;
  /** Colours of the leather, and of its marks and the sole. */
  boots?: Pair;
  /** Colours of a goalkeeper's gloves and of their marks. */
  gloves?: Pair;
  palm?: string;
  number?: number | string;
  numberColour?: string;
  numberEdge?: string;
  /** Whether the chest also has a small number. Default: yes. */
  chestNumber?: boolean;
  /**
   * Lengths of sleeves, legs and socks. With sleeves of 0 the shirt is a vest. Sleeves over 40 are long, legs over 40
   * are trousers.
   */
  cut?: { sleeve?: number; legs?: number; sock?: number };
  wood?: string;
  /** Colour of a fielder's glove and of straps. */
  leather?: string;
  feather?: string;
  /** Colours of a ball and of its lines. */
  ball?: Pair;
}

export type Who = Person & Kit;

export interface Mood {
  /** −1 (sad) to 1 (happy). */
  smile?: number;
  /** How far the mouth is open, 0 to 1. */
  mouth?: number;
  teeth?: boolean;
  /** How much higher one corner of the mouth is than the other. */
  smirk?: number;
  /** Slant of the brows: positive looks angry, negative sad. */
  brow?: number;
  browLift?: number;
  /** How far the eyes are open: 1 is wide open. `lidTilt` slants the lids, in degrees. */
  eyes?: number;
  lidTilt?: number;
  lowerLid?: number;
  lookX?: number;
  lookY?: number;
  tears?: 1 | 2;
}
