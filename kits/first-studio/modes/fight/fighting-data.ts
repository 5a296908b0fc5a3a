import type { SoundRecord } from '../../levels/setup.ts';

/** What a robot can do. */
export interface WeaponRecord {
  /** Lives that a hit takes. */
  attack: number;
  /** Taken off each hit while it runs; the robot is shielded then. */
  deffence: number;
  /** Seconds until the next action, from its start or from its end. */
  reload: number;
  reloadAfterAnim: boolean;
  /** Nobody else can act meanwhile. */
  blockActing: boolean;
  sound?: SoundRecord[] | null;
  /** A letter, or the number of a key. */
  key?: string;
}

export interface SideRecord {
  /** The second one, when the player has the first. */
  robotIndex: number[];
  lifes: number;
  /** Name of a set of weapons. */
  mainWeaponsData: string;
  /** What differs from that, weapon by weapon. */
  weaponsData: Partial<WeaponRecord>[];
  /** Its pictures end in "__" and this number. */
  atrIndex?: number;
}

export interface FightingData {
  /** Elements; "robot1" and "robot2" stand where the two fight. */
  robotsNames: string[];
  numRounds: number;
  /** Opponents of a campaign. */
  numBatles: number;
  /** Sets of weapons. */
  robots: { target: string; weaponsData: WeaponRecord[] }[];
  humanData: SideRecord & { keysPlayer1: string[]; keysPlayer2: string[] };
  /** The opponents in their order. */
  botsData: SideRecord[];
}

/** A side's weapons: its set, changed by what it has of its own. */
export function weaponsOf(data: FightingData, { mainWeaponsData, weaponsData }: SideRecord): WeaponRecord[] {
  const set = data.robots.find(({ target }) => target === mainWeaponsData)?.weaponsData ?? [];
  return set.map((weapon, i) => {
    const own = Object.entries(weaponsData[i] ?? {}).filter(([, value]) => value !== null && value !== undefined);
    return { ...weapon, ...Object.fromEntries(own) };
  });
}
