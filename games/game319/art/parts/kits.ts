import { PATTERNS, PEOPLE, type Who } from '../../../../art/figures/index.ts';

export const STRIKER: Who = {
  ...PEOPLE.zola,
  shirt: ['#ff7a1a', '#ffffff', '#1c2440'],
  pattern: PATTERNS.band,
  shorts: ['#1c2440', '#ff7a1a'],
  socks: ['#ff7a1a', '#ffffff'],
  boots: ['#ffffff', '#ff4f8b'],
  number: 9,
};

/** The goalkeeper, whose gloves the player moves. */
export const KEEPER: Who = {
  ...PEOPLE.rusty,
  shirt: ['#ffc21f', '#1c2440', '#ffffff'],
  shorts: ['#1c2440', '#ffc21f'],
  socks: ['#ffc21f', '#1c2440'],
  gloves: ['#ff4f8b', '#ffffff'],
  palm: '#fff6e0',
};
