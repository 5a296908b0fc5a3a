import { publish } from '../../../platform/page-names.ts';
import type { Race } from './race.ts';
import type { Racer } from './racer.ts';

const OF_RACER = {
  Revs: 'revs',
  Gear: 'gear',
  Speed: 'speed',
  Progress: 'progress',
  WheelSpin: 'wheelSpin',
  GearAccuracy: 'gearAccuracy',
  AccState: 'accState',
  ReverseRevs: 'reverseRevs',
  FinishTime: 'finishTime',
  NitroBoost: 'nitroBoost',
  BoostTriggered: 'boostTriggered',
} as const satisfies Record<string, keyof Racer>;
const OF_RACE = ['time', 'raceLength', 'enemyNitroBoostTime'] as const;

type Names = typeof OF_RACER;
export type RaceProgress = {
  -readonly [Name in keyof Names as `user${Name}` | `enemy${Name}`]: Racer[Names[Name]];
} & Pick<Race, (typeof OF_RACE)[number]>;

/** Whether the player has lost. Equal times count as a win. */
export const isLost = ({ userFinishTime, enemyFinishTime }: Pick<RaceProgress, 'userFinishTime' | 'enemyFinishTime'>) =>
  userFinishTime > enemyFinishTime;

/** The values at the beginning of each race. */
export const newProgress = () => {
  const fields = { Revs: 0, Gear: 0, Speed: 0, Progress: 0, WheelSpin: 0, GearAccuracy: 0, AccState: 0 } as const;
  const more = { ReverseRevs: 0, FinishTime: 0, NitroBoost: 0, BoostTriggered: false } as const;
  const sides = ['user', 'enemy'].flatMap((side) =>
    Object.entries({ ...fields, ...more }).map(([name, first]) => [`${side}${name}`, first]),
  );
  return { ...Object.fromEntries(sides), time: 0 } as Partial<RaceProgress>;
};

/**
 * The state of a race as one record, with separate names for player and opponent. A change in the record changes the
 * race at once. `more`: further fields for the record.
 */
export function raceProgress<More extends object>(race: Race, more: More): RaceProgress & More {
  const record = { ...more };
  publish(race, OF_RACE, record);
  for (const side of ['user', 'enemy'] as const) {
    const names = Object.entries(OF_RACER).map(([name, field]) => [`${side}${name}`, field]);
    publish(race[side], Object.fromEntries(names), record);
  }
  return record as RaceProgress & More;
}
