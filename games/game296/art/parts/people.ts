import {
  diveHigh,
  diveLow,
  jump,
  type Movement,
  PATTERNS,
  PEOPLE,
  scoop,
  sway,
  toOtherSide,
  type Who,
} from '../../../../art/figures/index.ts';
import type { KeeperMove } from '../../rules/frames.ts';

export const striker: Who = {
  ...PEOPLE.rusty,
  shirt: ['#e8323c', '#ffffff', '#ffd02a'],
  pattern: PATTERNS.sides,
  shorts: ['#ffffff', '#e8323c'],
  socks: ['#e8323c', '#ffffff'],
  boots: ['#22306e', '#ffe14a'],
  number: 10,
  numberEdge: '#8f1420',
  numberColour: '#ffffff',
};
export const goalkeeper: Who = {
  ...PEOPLE.mia,
  bulk: 0.95,
  waist: 0.9,
  shirt: ['#ffc21f', '#1c2440'],
  shorts: ['#1c2440', '#ffc21f'],
  socks: ['#ffc21f', '#1c2440'],
  boots: ['#1c2440', '#ffffff'],
  gloves: ['#ff4f8b', '#ffffff'],
  palm: '#fff6e0',
  cut: { sleeve: 48 },
};

/** Where the goalkeeper stands: a step before the line. */
export const KEEPER_SPOT = [0, 0.35] as const;

/** The keeper looks at us: a dive to the keeper's own left goes to the right of the picture. */
export const keeperMovements: Record<KeeperMove, Movement> = {
  IDLE: sway,
  RIGHT: diveHigh,
  LEFT: toOtherSide(diveHigh),
  CENTER_DOWN: scoop,
  CENTER_UP: jump,
  LEFT_DOWN: toOtherSide(diveLow),
  RIGHT_DOWN: diveLow,
};
