import type { GameData } from './race.ts';
import { MOST } from './record.ts';

interface Totals {
  totalScore: number;
  totalCoins: number;
}

/** Score and coins that a race earns, and the player's new totals. `curTime`: hundredths of a second that were left. */
export function reward(
  { overtakes, speedSecs, coins }: GameData,
  curTime: number,
  won: boolean,
  { totalScore, totalCoins }: Totals,
): Totals & { score: number; coins: number } {
  const tenths = won ? curTime / 10 : 0;
  const score = Math.round(tenths) + 10 * overtakes + 10 * speedSecs + coins;
  const earned = Math.round(coins + tenths + overtakes + speedSecs);
  return {
    score,
    coins: earned,
    totalScore: Math.min(MOST, totalScore + score),
    totalCoins: Math.min(MOST, totalCoins + earned),
  };
}
