import { type CareerRecord, racesInStage } from '../../../kits/canvas-studio/race/career.ts';
import { currentVehicle, type Looks, type Owner } from '../../../kits/canvas-studio/race/garage.ts';
import { getRating, type Machine, type Stats } from '../../../kits/canvas-studio/race/machine.ts';
import { UPGRADES, type UpgradeTab } from '../../../kits/canvas-studio/race/upgrades.ts';
import { clamp } from '../../../platform/numbers.ts';
import { type Random, seeded } from '../../../platform/random.ts';
import { aCarBaseData, aUpgradeData, LAST_MODEL } from './catalogue.ts';

export const QUICK_RACES = ['quickRaceEasy', 'quickRaceMedium', 'quickRaceHard'] as const;
export type QuickRace = (typeof QUICK_RACES)[number];
export type RaceType = 'career' | QuickRace;

type Opponent = Machine & Looks;

export interface RaceData {
  reward: number;
  /** Rating of the opponent's car. */
  rating: number;
  /** In metres. */
  distance: number;
  /** Which of the three places the race uses. */
  background: number;
}

/** `body`: difference between the opponent's model and the player's. `upgraded`: share of all upgrades that it has. */
const QUICK = {
  quickRaceEasy: { reward: 75, distance: 250, body: (r: number) => -2 * r, upgraded: 0 },
  quickRaceMedium: { reward: 100, distance: 500, body: (r: number) => 2 * r - 1, upgraded: 0.5 },
  quickRaceHard: { reward: 150, distance: 750, body: (r: number) => 2 * r, upgraded: 1 },
} as const;

export const getMaxRaces = ({ careerStage }: CareerRecord): number => racesInStage(careerStage);
const isFinal = (career: CareerRecord) => career.careerRace === getMaxRaces(career);
const model = (number: number) => clamp(number, 0, LAST_MODEL);

/** Seed for the random numbers of the career. With this seed, the races don't stay at one place for long. */
const CAREER = 40718;

/**
 * Random numbers for a race. A career race that the player repeats has the same opponent. Quick races change with the
 * player's money.
 */
const chanceOf = ({ careerStage, careerRace, cash }: CareerRecord, type: RaceType): Random =>
  seeded(type === 'career' ? `${CAREER} ${careerStage + careerRace}` : cash);

function looks(random: Random, body: number): Looks & { body: number; gearNum: number } {
  const colour = Math.floor(4 * random());
  const rims = Math.floor(15 * random());
  const shadow = Math.floor(5 * random());
  return { body, colour, rims, shadow, gearNum: aCarBaseData[body]!.gearNum };
}

/**
 * An opponent in the career. Opponents get better with each stage, whatever car the player drives. In the last race of
 * a stage, they are half a stage ahead.
 */
function careerOpponent(random: Random, career: CareerRecord): Opponent {
  const { careerStage } = career;
  const usual = Math.round(0.5 * (careerStage - 1)) + Math.round(3 * random() - 1);
  const nitro = careerStage === 1 ? 0 : Math.min(0.85, Math.floor(random() * careerStage * 7.5) / 100);
  const t = careerStage - (isFinal(career) ? 0.5 : 1);
  const noise = () => 0.04 * random() - 0.02;
  return {
    ...looks(random, model(isFinal(career) ? careerStage + 1 : usual)),
    engine: Math.min(0.99, 0.25 + 0.063 * t + noise()),
    gearBox: Math.min(0.99, 0.15 + 0.073 * t + noise()),
    grip: Math.min(0.99, 0.2 + 0.068 * t + noise()),
    nitro,
    weight: Math.max(0.15, 0.59 - 0.033 * t + noise()),
  };
}

/**
 * An opponent with the values of the player's own model: without upgrades, or with half or all of them. The car can
 * look like another model.
 */
function quickOpponent(random: Random, player: Owner, type: QuickRace): Opponent {
  const own = currentVehicle(player).body;
  const { body, upgraded } = QUICK[type];
  const outside = looks(random, model(own + Math.round(body(random()))));
  const noise = () => 0.08 * random() - 0.04;
  const stat = (tab: UpgradeTab) => {
    const base = aCarBaseData[own]![UPGRADES[tab].stat];
    return base + upgraded * (aUpgradeData[own]![tab].maxUpgradeLevel - base) + noise();
  };
  const stats: Stats = { engine: stat('engine'), gearBox: stat('acc'), grip: stat('wheels'), nitro: 0, weight: 0 };
  // The easiest opponents have no nitro. `stat` is called in any case, so that the random numbers after it stay the
  // same.
  stats.nitro = Math.max(0, stat('nitro')) * Math.sign(upgraded);
  stats.weight = stat('weight');
  return { ...outside, ...stats };
}

const makeOpponent = (random: Random, player: Owner, type: RaceType): Opponent =>
  type === 'career' ? careerOpponent(random, player.oUserCareerData) : quickOpponent(random, player, type);

export const getEnemy = (player: Owner, type: RaceType): Opponent =>
  makeOpponent(chanceOf(player.oUserCareerData, type), player, type);

function prize(player: Owner, type: RaceType): Pick<RaceData, 'reward' | 'distance'> {
  const career = player.oUserCareerData;
  if (type !== 'career') {
    const { reward, distance } = QUICK[type];
    return { reward: reward * (currentVehicle(player).body + 1), distance };
  }
  const reward = 100 + Math.round((career.careerStage / 1.3) * 100);
  const longest = Math.min(5, career.careerStage / 2);
  if (isFinal(career)) return { reward: Math.round(1.5 * reward), distance: 250 + 250 * Math.round(longest) };
  return { reward, distance: 250 + 250 * Math.round(chanceOf(career, type)() * longest) };
}

/** Prize, distance and place of the next race, and the rating of the opponent. */
export function getRaceData(player: Owner, type: RaceType): RaceData {
  const random = chanceOf(player.oUserCareerData, type);
  const rating = getRating(makeOpponent(random, player, type));
  return { ...prize(player, type), rating, background: Math.floor(3 * random()) };
}
