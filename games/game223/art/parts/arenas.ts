import { coast, harbour, type RoadsideLook } from '../../../../art/world/places/roadside.ts';

const WORDS = ['BIG AIR', 'MUD DAY', 'GO!', 'FULL SPEED'];

/** The arenas of the races: red rocks, a fairground by day, and the same fairground at night. */
export const ARENAS: readonly RoadsideLook[] = [
  {
    ...coast,
    sky: ['#3a7fe0', '#8dbdf2', '#ffe2b8', '#ffd09a'],
    haze: '#ffdcb0',
    rows: ['#e8b08c', '#cf8560', '#a85c44'],
    lit: '#ffe9c0',
    wall: '#6e3a2c',
    words: WORDS,
  },
  { ...coast, words: WORDS },
  { ...harbour, outline: 'hills', words: WORDS },
];
