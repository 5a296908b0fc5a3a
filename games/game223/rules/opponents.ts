import type { Looks } from '../../../kits/canvas-studio/race/garage.ts';
import { getRating, type Machine } from '../../../kits/canvas-studio/race/machine.ts';
import { clamp } from '../../../platform/numbers.ts';
import { type Random, seeded } from '../../../platform/random.ts';
import { aCarBaseData, defaultConfig, LAST_MODEL, LOOKS } from './catalogue.ts';
import { type CareerData, isBeginner } from './player.ts';

/** An open race on the map, or one that the player has already won. */
export type RaceType = 'career' | 'prevCareer';

/** The values that identify a race. */
export interface RacePlace {
  careerStage: number;
  careerRace: number;
  posId: number;
}

type Opponent = Machine & Looks;

export interface RaceData {
  reward: number;
  /** Rating of the opponent's truck. */
  rating: number;
  /** In metres. */
  distance: number;
  /** Index of the arena. */
  background: number;
}

/** Random numbers that depend only on the pin, so that its race is always the same. */
const chanceOf = ({ careerStage, careerRace, posId }: RacePlace): Random => seeded(careerStage + careerRace + posId);

/** Model and looks of the first opponent. `FIRST_ON_MAP` is used only for the difficulty that the map shows. */
const FIRST = { body: 1, colour: 1, rims: 2, shadow: 1 };
const FIRST_ON_MAP = { ...FIRST, body: 0, shadow: 3 };

function makeOpponent(
  random: Random,
  { careerStage, careerRace }: RacePlace,
  first: (Looks & { body: number }) | null,
) {
  const t = careerStage - 1 + careerRace / 10;
  const m = defaultConfig.enemyDifficultyMultiplier;
  const hasNitro = careerStage > 1 || careerRace > 1;
  const nitro = hasNitro ? Math.min(0.85, Math.floor(random() * careerStage * 7.5) / 100) * m : 0;
  const looks = first ?? {
    body: clamp(Math.round(0.5 * (careerStage - 1)) + Math.round(3 * random() - 1), 0, LAST_MODEL),
    colour: Math.floor(LOOKS.colour * random()),
    rims: Math.floor(LOOKS.rims * random()),
    shadow: Math.floor(LOOKS.shadow * random()),
  };
  const noise = () => (first ? 0 : 0.1 * random() - 0.05);
  return {
    ...looks,
    gearNum: aCarBaseData[first ? 0 : looks.body]!.gearNum,
    engine: Math.min(0.99, 0.25 + 0.063 * t + noise()) * m,
    gearBox: Math.min(0.99, 0.15 + 0.073 * t + noise()) * m,
    grip: Math.min(0.99, 0.2 + 0.068 * t + noise()) * m,
    nitro,
    weight: Math.max(0.15, 0.59 - 0.033 * t + noise()) * (2 - m),
  };
}

const meetsFirst = (career: CareerData, type: RaceType) => type === 'career' && isBeginner(career);

/** The opponent of a race, and the random numbers that then decide its distance and ramps. */
function opponentAndChance(career: CareerData, type: RaceType, place: RacePlace): [Opponent, Random] {
  const random = chanceOf(place);
  return [makeOpponent(random, place, meetsFirst(career, type) ? FIRST : null), random];
}

export const getEnemy = (career: CareerData, type: RaceType, place: RacePlace): Opponent =>
  opponentAndChance(career, type, place)[0];

/** Prize, distance and arena of the next race. */
export function getRaceData(career: CareerData, type: RaceType, place: RacePlace): RaceData {
  const [enemy, random] = opponentAndChance(career, type, place);
  const rating = getRating(enemy);
  const { careerStage } = place;
  const reward = 30 + Math.round((careerStage / 1.3) * 100) + Math.round(rating / 2);
  const draw = random();
  return {
    reward: Math.round(reward * defaultConfig.raceRewardMultiplier),
    rating,
    distance: 250 + 250 * Math.round(draw * Math.min(5, careerStage / 3)),
    background: Math.floor(3 * draw),
  };
}

/** Positions of the ramps, as shares of the race's distance. */
export function getJumpArray(career: CareerData, type: RaceType, place: RacePlace): number[] {
  const [, random] = opponentAndChance(career, type, place);
  const ramps: number[] = [];
  for (let at = 0.3 * random() + 0.1; at < 1; at += 0.3 * random() + 0.25) ramps.push(at);
  return ramps;
}

/** The opponent from which the map calculates the difficulty of a race. */
export function getPrevEnemy(type: RaceType, place: RacePlace): Opponent {
  const isFirst = type === 'career' && place.careerStage === 1 && place.careerRace === 1;
  return makeOpponent(chanceOf(place), place, isFirst ? FIRST_ON_MAP : null);
}

/** Difficulty of a race from 0 to 3, which its pin shows. */
export function getDifficulty(type: RaceType, place: RacePlace): number {
  const rating = getRating(getPrevEnemy(type, place));
  return clamp(Math.floor((rating - 200) / 150), 0, 3);
}
