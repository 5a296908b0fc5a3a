import { earn, levelOf, racesInStage, timeBonus } from '../../../kits/canvas-studio/race/career.ts';
import { isLost, type RaceProgress } from '../../../kits/canvas-studio/race/race-progress.ts';
import type { Random } from '../../../platform/random.ts';
import { type Journey, updateMapPins } from './map.ts';
import type { RaceType } from './opponents.ts';
import type { Player } from './player.ts';

/** The money for a race, and its ramps. */
interface Prize {
  reward: number;
  background: number;
  timeBonus: number;
  /** Points of the player's best jump. */
  jumpBonus: number;
  totalReward: number;
  newLevel: boolean;
  /**
   * Positions of the ramps. For each truck: whether its ramp is on the road now, and the index of its next ramp.
   * Scripts of hosts' pages use the names as they are spelled.
   */
  aJumpPos: number[];
  userJumpTiggered: boolean;
  enemyJumpTiggered: boolean;
  userJumpNum: number;
  enemyJumpNum: number;
}

export type TruckProgress = RaceProgress & Prize;
type Times = Pick<RaceProgress, 'userFinishTime' | 'enemyFinishTime'>;

export const newPrize = (race: Pick<Prize, 'reward' | 'background' | 'aJumpPos'>): Prize => ({
  ...race,
  timeBonus: 0,
  jumpBonus: 0,
  totalReward: 0,
  newLevel: false,
  userJumpTiggered: false,
  enemyJumpTiggered: false,
  userJumpNum: 0,
  enemyJumpNum: 0,
});

export const levelBonus = (levelNum: number): number => 50 * levelOf(levelNum);

/** Counts a race that was won on the map. */
function advance(player: Player): void {
  const career = player.oUserCareerData;
  career.careerRace += 1;
  if (career.careerRace <= racesInStage(career.careerStage)) return;
  career.careerStage += 1;
  career.careerRace = 1;
}

/** Pays for a race. After a win it also updates the career and the map. */
export function settleRace(
  player: Player & Journey,
  type: RaceType,
  race: Prize & Times & Pick<RaceProgress, 'raceLength'>,
  random: Random,
): void {
  const career = player.oUserCareerData;
  race.timeBonus = timeBonus(race.reward, race.enemyFinishTime - race.userFinishTime);
  if (isLost(race)) race.reward = Math.round(race.reward / 4);
  else {
    if (type === 'career') advance(player);
    updateMapPins(player, type, career, random);
    career.racesWon += 1;
  }
  career.totalDistance += Math.round(1000 * race.raceLength);
  race.totalReward = Math.round(race.reward + race.timeBonus + race.jumpBonus + levelBonus(career.levelNum));
  race.newLevel = earn(career, race.totalReward);
}
