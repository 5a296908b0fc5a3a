import type { CupState } from '../rules/state.ts';
import { KICKS, type ShootOut } from './state.ts';

/** Kicks that each side still has, including the next one. After ten kicks, each side gets one more if it's a draw. */
function kicksLeft(shot: number, isLevel: boolean): [player: number, cpu: number] {
  if (shot <= KICKS) {
    const pairs = Math.floor((shot - 1) / 2);
    return [5 - pairs - ((shot + 1) % 2), 5 - pairs];
  }
  if (shot % 2 === 0) return [0, 1];
  return isLevel ? [1, 1] : [0, 0];
}

/** Whether one side has won, because the other side has too few kicks left to catch up. */
export function isDecided(shot: number, player: number, cpu: number): boolean {
  const [playerLeft, cpuLeft] = kicksLeft(shot, player === cpu);
  return player - cpu > cpuLeft || cpu - player > playerLeft;
}

/** Begins the next kick. Returns false if the match is already decided. */
export function nextKick(match: ShootOut, state: CupState): boolean {
  match.shotNumber++;
  match.whoShoots = match.whoShoots === 'player' ? 'cpu' : 'player';
  match.guestShoots = Math.abs(state.areWeHostsLocal - (match.shotNumber % 2)) === 1 ? 1 : 0;
  Object.assign(match, { touchStarted: 0, tempFlag: 0, goalieStarted: 0, gkpImpulse: -1 });
  Object.assign(match, { netTouched: 'no', barTouched: 'no' });
  state.roundNum = state.COMPETITION_ROUND;
  const { tempResultPlayer, tempResultCPU } = state;
  [match.playerShotsLeft, match.cpuShotsLeft] = kicksLeft(match.shotNumber, tempResultPlayer === tempResultCPU);
  if (isDecided(match.shotNumber, tempResultPlayer, tempResultCPU)) return false;
  if ((match.shotNumber - 1) % KICKS === 0) match.shotResultsArray.clear();
  if (match.shotNumber === 1)
    Object.assign(match, { learnTargetX1: 0, learnTargetY1: 0, learnTargetX2: 0, learnTargetY2: 0 });
  return true;
}

type Outcome = 'goal' | 'missed' | 'saved';

const WORTH = 50;

/** Counts the result of a kick. Goals and saves of the player bring points, more in each later round. */
export function endKick(match: ShootOut, state: CupState, outcome: Outcome): { points: number } {
  const isMine = match.whoShoots === 'player';
  match.shotResultsArray.set(outcome === 'goal' ? 2 : 1, (match.shotNumber - 1) % KICKS);
  if (outcome === 'goal') {
    if (isMine) state.tempResultPlayer++;
    else state.tempResultCPU++;
  }
  const isSave = outcome === 'saved' && !isMine;
  if (isSave) state.savesMade++;
  const points = isSave || (isMine && outcome === 'goal') ? WORTH * (state.COMPETITION_ROUND + 1) : 0;
  state.totalPointsInTheCup += points;
  return { points };
}
