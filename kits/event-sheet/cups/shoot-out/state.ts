import { Table } from '../../documents/table.ts';
import type { Thing } from '../../scene/thing.ts';

export const KICKS = 10;

/** What a shoot-out keeps from kick to kick; the page reads and sets it by these names. */
export const newShootOut = () => ({
  /** From 1; odd ones are the player's. */
  shotNumber: 0,
  whoShoots: 'cpu' as 'player' | 'cpu',
  /** Kicks that each side still has, this one included. */
  playerShotsLeft: 5,
  cpuShotsLeft: 5,
  /** 1 while the guests shoot. */
  guestShoots: 0,
  /** 1 once the player has done what there is to do in this kick. */
  touchStarted: 0,
  /** 1 once the player has begun to aim. */
  tempFlag: 0,
  /** 1 once the player has put a finger down as keeper. */
  goalieStarted: 0,
  /** −1 until the player's keeper dives. */
  gkpImpulse: -1,
  gkpTargetX: 0,
  gkpTargetY: 0,
  netTouched: 'no' as 'yes' | 'no',
  barTouched: 'no' as 'yes' | 'no',
  /** Where the player's last kicks were aimed, as the computer's keeper remembers them; 0 is nothing. */
  learnTargetX1: 0,
  learnTargetY1: 0,
  learnTargetX2: 0,
  learnTargetY2: 0,
  /** How large things are where the ball is. */
  scaleLevel: 1,
  /** Where the computer aims. */
  cpuShootX: 0,
  cpuShootY: 0,
  /** The aim and the ball of the kick that is played. */
  target: undefined as Thing | undefined,
  ball: undefined as Thing | undefined,
  /** The last ten kicks: 0 to come, 1 missed, 2 goal. */
  shotResultsArray: new Table(KICKS, 1),
});

export type ShootOut = ReturnType<typeof newShootOut>;

/** Sets what a match begins with: the first kick is the player's. */
export function beginShootOut(match: ShootOut): void {
  match.shotNumber = 0;
  match.whoShoots = 'cpu';
}
