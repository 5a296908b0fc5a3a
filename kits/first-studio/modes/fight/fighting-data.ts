import type { SoundRecord } from '../../levels/setup.ts';

/** One action of a robot: an attack or a shield. */
export interface WeaponRecord {
  /** Number of lives that a hit takes. */
  attack: number;
  /** Number of lives that this action saves on each hit against the robot. If it isn't 0, the robot is shielded. */
  deffence: number;
  /**
   * Seconds until the robot can act again. They count from the start of this action, or from its end with
   * `reloadAfterAnim`.
   */
  reload: number;
  reloadAfterAnim: boolean;
  /** Whether neither robot can start another action during this one. */
  blockActing: boolean;
  sound?: SoundRecord[] | null;
  /** The key that starts this action: a letter, a digit or a key code. */
  key?: string;
}

export interface SideRecord {
  /** Numbers of possible robots. The first one that isn't the player's own robot is the opponent. */
  robotIndex: number[];
  lifes: number;
  /** Name of a set of weapons. */
  mainWeaponsData: string;
  /** Changes to that set, one record for each weapon. */
  weaponsData: Partial<WeaponRecord>[];
  /** The names of the robot's pictures end with "__" and this number. */
  atrIndex?: number;
}

export interface FightingData {
  /** Names of the robots' elements. The two fighters stand at the places of "robot1" and "robot2". */
  robotsNames: string[];
  numRounds: number;
  /** Number of opponents in a campaign. */
  numBatles: number;
  /** Sets of weapons. */
  robots: { target: string; weaponsData: WeaponRecord[] }[];
  humanData: SideRecord & { keysPlayer1: string[]; keysPlayer2: string[] };
  /** The opponents in their order. */
  botsData: SideRecord[];
}

/** Returns the weapons of a side: its set, with the side's own changes. */
export function weaponsOf(data: FightingData, { mainWeaponsData, weaponsData }: SideRecord): WeaponRecord[] {
  const set = data.robots.find(({ target }) => target === mainWeaponsData)?.weaponsData ?? [];
  return set.map((weapon, i) => {
    const own = Object.entries(weaponsData[i] ?? {}).filter(([, value]) => value !== null && value !== undefined);
    return { ...weapon, ...Object.fromEntries(own) };
  });
}
