import type { CountryFlags } from './countries.ts';

export const CUPS = 10;
export const MATCHES_PER_CUP = 6;

/** The player's next match on the tour. */
export interface TourPosition {
  /** Cups 0 to 9, or 10 when the player has won the whole tour. */
  cupId: number;
  /** Matches 0 to 5 of the cup, or 6 when the player has won the whole tour. */
  gameId: number;
}

/** Country codes of the opponents: one line for each cup, with its matches in order. */
export const aEnemyCountries = [
  'IS GL HW CU CA US',
  'VE CK WS CO GY CR',
  'PE AR UY BO CL BR',
  'DZ LY ET ZW KE ZA',
  'FR NO PT IT DE GB',
  'AT CZ PL TR HU GR',
  'IR BD MG IN PK AE',
  'PG NZ AU PH ID MY',
  'LA VN HK JP KR CN',
  'LV EE LT FI UZ RU',
].map((cup) => cup.split(' '));

/** The opponent if the player would otherwise meet their own country. */
export const spareEnemyCountry = 'CH';

/** Positions of the cups' markers on the map, as pixels from the map's centre. */
export const aMapMarkerPos: readonly (readonly [number, number])[] = [
  [-203, -115],
  [-150, -31],
  [-136, 98],
  [20, 57],
  [-36, -109],
  [50, -72],
  [101, -16],
  [170, 82],
  [192, -51],
  [143, -121],
];

export const isTourComplete = ({ cupId, gameId }: TourPosition) => cupId === CUPS && gameId === MATCHES_PER_CUP;

export const levelNumber = ({ cupId, gameId }: TourPosition) => MATCHES_PER_CUP * cupId + gameId;

/** Moves on to the next match. Returns whether the won match completed a cup. */
export function advanceTour(position: TourPosition): boolean {
  position.gameId += 1;
  if (position.gameId < MATCHES_PER_CUP) return false;
  position.cupId += 1;
  position.gameId = 0;
  if (position.cupId >= CUPS) {
    position.cupId = CUPS;
    position.gameId = MATCHES_PER_CUP;
  }
  return true;
}

/** Index of the opponent's country in the flag sheet. */
export function opponentOf(
  { cupId, gameId }: TourPosition,
  userId: number | undefined,
  countries: CountryFlags,
): number {
  const scheduled = countries.getIdFromISO(aEnemyCountries[cupId]![gameId]!);
  return scheduled === userId ? countries.getIdFromISO(spareEnemyCountry) : scheduled;
}

/** Skill of the computer from 0 to 1. It grows quickly during the first cup, then evenly up to the last match. */
export function skillOf({ cupId, gameId }: TourPosition): number {
  if (cupId === 0) return (gameId + 1) / 24;
  return 0.25 + (MATCHES_PER_CUP * (cupId - 1) + gameId + 1) / 72;
}
