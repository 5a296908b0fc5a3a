/**
 * The twenty clubs in alphabetical order: name, strength from 4 to 10, and whether home matches are at night. No two
 * names begin with the same seven letters.
 */
export const CLUBS: readonly (readonly [name: string, rating: number, night: 0 | 1])[] = [
  ['AMBERLY', 9, 1],
  ['BRACKEN', 4, 1],
  ['COPPICE', 5, 0],
  ['DRAKELY', 10, 1],
  ['ELMGATE', 6, 1],
  ['FOXMOOR', 7, 1],
  ['GULLBAY', 5, 0],
  ['HAZELBY', 4, 1],
  ['IRONFEN', 8, 0],
  ['JADEWYN', 9, 0],
  ['KINGSEY', 9, 1],
  ['LARKDEN', 6, 1],
  ['MARBECK', 7, 1],
  ['NOXWELL', 6, 1],
  ['ORCHID', 6, 0],
  ['PINEDEN', 7, 1],
  ['QUARRY', 7, 0],
  ['REDQUAY', 6, 1],
  ['STORMBY', 6, 1],
  ['TIDEWAY', 7, 0],
];
