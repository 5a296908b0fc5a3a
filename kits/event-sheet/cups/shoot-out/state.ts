import { Table } from '../../documents/table.ts';
import type { Thing } from '../../scene/thing.ts';

export const KICKS = 10;

/** The state of a shoot-out, which all its kicks share. Scripts of the page read and set it by these names. */
export const newShootOut = () => ({
  /** Number of the current kick, from 1. The player takes the odd ones. */
  shotNumber: 0,
  whoShoots: 'cpu' as 'player' | 'cpu',
  /** Kicks that each side still has, including the current one. */
  playerShotsLeft: 5,
  cpuShotsLeft: 5,
  /** 1 while the guests shoot. */
  guestShoots: 0,
  /** 1 once the player has shot or dived in this kick. */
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
  /** Aims of the player's last two kicks, which the computer's keeper remembers. 0 means that there is none. */
  learnTargetX1: 0,
  learnTargetY1: 0,
  learnTargetX2: 0,
  learnTargetY2: 0,
  /** Scale of the ball, which becomes smaller towards the goal. */
  scaleLevel: 1,
  /** Where the computer aims. */
  cpuShootX: 0,
  cpuShootY: 0,
  /** The aim and the ball of the current kick. */
  target: undefined as Thing | undefined,
  ball: undefined as Thing | undefined,
  /** Results of the last ten kicks: 0 not taken yet, 1 no goal, 2 goal. */
  shotResultsArray: new Table(KICKS, 1),
});

export type ShootOut = ReturnType<typeof newShootOut>;

/** Prepares a match. The player takes the first kick. */
export function beginShootOut(match: ShootOut): void {
  match.shotNumber = 0;
  match.whoShoots = 'cpu';
}
