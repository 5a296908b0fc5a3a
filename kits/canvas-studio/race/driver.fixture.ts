import { seeded } from '../../../platform/random.ts';
import { Tweens } from '../../../platform/tweens.ts';
import type { Machine } from './machine.ts';
import { Race, type RaceEvents, type RaceRules } from './race.ts';

const QUIET: RaceEvents = {
  launched: () => undefined,
  changedGear: () => undefined,
  climbs: () => undefined,
  firedNitro: () => undefined,
  finished: () => undefined,
};

interface Options {
  rules: RaceRules;
  user: Machine;
  enemy: Machine;
  raceLength: number;
  defeats?: number;
  seed?: string | number;
  events?: Partial<RaceEvents>;
}

/** Opens a race without a game. The test controls its time. */
export function openRace({ seed = 1, events, ...plan }: Options) {
  const tweens = new Tweens();
  const random = seeded(seed);
  const race = new Race({ ...plan, tweens, random, events: { ...QUIET, ...events } });
  const step = (seconds = 1 / 60) => {
    tweens.advance(seconds);
    race.step(seconds);
  };
  const play = (seconds: number) => {
    for (let i = 0; i < Math.round(seconds * 60); i++) step();
  };
  return { race, tweens, random, step, play };
}

/**
 * Plays a whole race like a person who changes gear at most `off` seconds too early or too late. With `off` = 0, the
 * driving is perfect.
 */
export function driveRace(options: Options & { off: number }): Race {
  const { race, random, step } = openRace(options);
  const { user, enemy } = race;
  const miss = () => (2 * random() - 1) * options.off;
  // Before the start, the player presses and releases the pedal, so that the needle stays near the mark.
  let aim = user.machine.revMeterRot + miss();
  for (let frame = 0; frame < 240; frame++) {
    if (frame % 20 === 0) aim = user.machine.revMeterRot + miss() / 2;
    race.accPedalIsDown = user.revs < aim;
    step();
  }
  race.launch();
  let late = miss();
  let last = user.revs;
  for (let frame = 0; frame < 7200 && !(user.hasFinished && enemy.hasFinished); frame++) {
    const speed = (user.revs - last) * 60;
    last = user.revs;
    const mark = user.machine.revMeterRot + late * Math.max(0, speed);
    const isThere = user.accState === 1 && user.revs >= Math.min(mark, 0.945);
    if (isThere && race.changeGear()) late = miss();
    if (user.progress > 0.4) race.fireNitro();
    step();
  }
  return race;
}
