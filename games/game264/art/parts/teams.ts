import { KIT_COLOURS } from '../../../../art/cups/kit-colours.ts';
import type { Kit } from '../../../../art/figures/index.ts';
import { kitOf } from '../../../../art/figures/kit-layers.ts';

/**
 * A team of the tournament, which is one creature. `home` and `away` are codes of its kits, and `shirt` is the number
 * on them. The game doesn't use `sixth` and `ninth`, columns of the team file. A price of 0 means that the team is
 * unlocked.
 */
type Team = readonly [
  name: string,
  strength: number,
  home: string,
  away: string,
  short: string,
  sixth: number,
  ninth: number,
  kind: 'male' | 'female',
  shirt: number,
  price: number,
];

export const TEAMS: readonly Team[] = [
  ['Frankie', 95, '03000000', '03111111', 'Frnk', 20, 32, 'male', 16, 9900],
  ['Ogre', 95, '01020101', '03000010', 'Ogre', 80, 54, 'male', 58, 9500],
  ['Gorak', 95, '01121010', '07040710', 'Grak', 21, 48, 'male', 36, 9900],
  ['Cyclop', 90, '01000102', '12020110', 'Cycp', 23, 19, 'male', 33, 6500],
  ['Werewolf', 90, '03020002', '03110511', 'Wrwl', 2, 14, 'male', 20, 6500],
  ['Mega Ant', 85, '03141400', '03111100', 'MAnt', 147, 37, 'male', 5, 6000],
  ['Mask', 85, '11100100', '08100110', 'Mask', 62, 4, 'male', 21, 5500],
  ['Dracula', 80, '03030311', '03110303', 'Drac', 82, 42, 'male', 38, 5500],
  ['Unicorn', 80, '01001111', '03000000', 'Uncr', 40, 52, 'male', 51, 5000],
  ['Bogeyman', 75, '03010100', '03181010', 'Bgmn', 120, 31, 'male', 49, 5000],
  ['Swamp Dragon', 75, '06000100', '03030312', 'SwDr', 1, 46, 'male', 63, 5500],
  ['Plant', 70, '03141400', '03151515', 'Plnt', 9, 59, 'male', 56, 6000],
  ['Jester', 70, '03000011', '03050500', 'Jstr', 22, 17, 'female', 50, 5000],
  ['Boarman', 85, '03020200', '03111111', 'Brmn', 83, 10, 'male', 45, 4500],
  ['Three Eyed', 90, '03011100', '03000111', 'Teye', 0, 60, 'male', 47, 4000],
  ['Anglerfish', 80, '01020002', '03030311', 'AnFs', 121, 28, 'male', 62, 3500],
  ['Croc', 85, '03000100', '03010001', 'Croc', 142, 25, 'male', 22, 0],
  ['Tripod', 80, '03040400', '03000004', 'Trpd', 63, 39, 'male', 24, 0],
  ['Demon Lord', 80, '03040404', '03000000', 'Demn', 141, 8, 'male', 29, 0],
  ['Flying Dutchman', 75, '05110111', '03000000', 'Dutc', 81, 35, 'male', 26, 0],
  ['Bigfoot', 75, '01110511', '05000511', 'Bgft', 143, 57, 'male', 11, 0],
  ['Skeleton', 75, '01011100', '03000000', 'Sklt', 41, 1, 'male', 13, 0],
  ['Witch', 75, '01021111', '03000000', 'Wtch', 42, 23, 'female', 43, 0],
  ['Tracker', 70, '07000200', '03121212', 'Trkr', 60, 44, 'male', 2, 0],
  ['Satan Himself', 70, '06000100', '03100310', 'Satn', 100, 53, 'male', 18, 0],
  ['Sleepy', 65, '01000101', '03000000', 'Slpy', 146, 6, 'male', 34, 0],
  ['The Clown', 65, '01000111', '04020000', 'Clwn', 101, 9, 'male', 30, 0],
  ['Pterosaur', 60, '03030303', '03111111', 'Ptrs', 43, 41, 'male', 55, 0],
  ['Fairy', 55, '03001010', '03141414', 'Fairy', 144, 15, 'female', 27, 0],
  ['Fishman', 55, '03000200', '03020202', 'Fishm', 61, 0, 'male', 3, 0],
  ['Zombie', 50, '01010202', '03161111', 'Zmbi', 145, 40, 'male', 12, 0],
  ['Mummy', 50, '04010300', '03150001', 'Mummy', 140, 61, 'male', 7, 0],
];

const BRIGHT = 150;
const brightness = (colour: string) => {
  const [r = 0, g = 0, b = 0] = [1, 3, 5].map((i) => Number.parseInt(colour.slice(i, i + 2), 16));
  return 0.3 * r + 0.6 * g + 0.1 * b;
};

/** The clothes of a team, at home or away. */
export function kitFor(team: number, isAway = false): Kit {
  const [, , home, away, , , , , number] = TEAMS[team]!;
  const kit = kitOf(isAway ? away : home, KIT_COLOURS);
  const isLight = brightness(kit.shirt![0]) > BRIGHT;
  return {
    ...kit,
    boots: ['#f4f5f8', '#e5303a'],
    number,
    numberColour: isLight ? '#23275f' : '#ffffff',
    numberEdge: isLight ? '#ffffff' : '#23275f',
  };
}
