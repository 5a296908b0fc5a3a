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

/** The goalkeeper's place in metres from the middle of the goal line: a step in front of the line. */
export const KEEPER_SPOT = [0, 0.35] as const;

/** RIGHT and LEFT are directions in the picture. The keeper faces the camera, so RIGHT is the keeper's own left. */
export const keeperMovements: Record<KeeperMove, Movement> = {
  IDLE: sway,
  RIGHT: diveHigh,
  LEFT: toOtherSide(diveHigh),
  CENTER_DOWN: scoop,
  CENTER_UP: jump,
  LEFT_DOWN: toOtherSide(diveLow),
  RIGHT_DOWN: diveLow,
};
