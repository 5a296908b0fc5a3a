import type { Pattern } from './patterns.ts';
import type { Part } from './render/part.ts';

// Who stands in the picture: a person (shape and colours of head and body) in a kit. All of it is optional data.

/** Built on the head's frame. */
type OnHead = (head: Part) => void;

/** Sizes are factors: 1 is average. */
export interface Person {
  /** One of `HAIR`, or your own. */
  style?: OnHead;
  /** One of `HATS`, or your own. */
  hat?: OnHead;
  skin?: string;
  hair?: string;
  browColour?: string;
  iris?: string;
  lips?: string;
  /** With its strength as alpha: '#rrggbbaa'. */
  blush?: string;
  freckles?: boolean;
  lashes?: boolean;
  glasses?: boolean;
  earrings?: boolean;
  headband?: boolean;
  eyePatch?: boolean;
  /** Against noise; in the colours of `accessory` and `band`. */
  earmuffs?: boolean;
  /** Colour of glasses, caps and hats. */
  accessory?: string;
  /** Colour of headband, hair ties, peak of the cap, earrings. */
  band?: string;
  jaw?: number;
  chin?: number;
  nose?: number;
  /** 0: hidden by the hair. */
  ears?: number;
  eyes?: number;
  /** Thickness of the brows. */
  brows?: number;
  mouth?: number;
  /** 0 or left out: none. */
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
  /** One of `PATTERNS`. */
  pattern?: Pattern;
  /** Neck. */
  collar?: string;
  /** Which of the shirt's colours ends the sleeves (default the second). */
  cuffs?: 0 | 1 | 2;
  /** Cloth, side stripe (the same colour twice: none). */
  shorts?: Pair;
  /** Cloth, top and hoop. */
  socks?: Pair;
  sockHoop?: boolean;
  /** Leather, marks and sole. */
  boots?: Pair;
  /** Goalkeeper's gloves: colour, marks. */
  gloves?: Pair;
  palm?: string;
  number?: number | string;
  numberColour?: string;
  numberEdge?: string;
  /** A small number on the chest as well (default yes). */
  chestNumber?: boolean;
  /** Lengths of sleeves, trouser legs and socks. 0: a vest; sleeves over 40 are long, legs over 40 trousers. */
  cut?: { sleeve?: number; legs?: number; sock?: number };
  wood?: string;
  /** Fielder's glove; straps. */
  leather?: string;
  feather?: string;
  /** Colour and lines of a ball in the hand. */
  ball?: Pair;
}

export type Who = Person & Kit;

export interface Mood {
  /** −1 to 1. */
  smile?: number;
  /** How far the mouth is open. */
  mouth?: number;
  teeth?: boolean;
  /** One corner of the mouth higher. */
  smirk?: number;
  /** Inner ends down (angry) or up (sad, negative). */
  brow?: number;
  browLift?: number;
  /** 1 wide open; smaller lets the lids down, tilted by `lidTilt` degrees. */
  eyes?: number;
  lidTilt?: number;
  lowerLid?: number;
  lookX?: number;
  lookY?: number;
  tears?: 1 | 2;
}
