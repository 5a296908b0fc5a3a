import { driving, effect, type HeardAt, jingles, type motor, shooting, ui } from './index.ts';

type Engine = typeof motor.drag;

/** Places for separate takes of a sound, named `name0`, `name1` and so on. The game itself chooses one of them. */
export const takes = (name: string, sound: Engine['rev'], places: readonly (readonly [number, number])[]) =>
  Object.fromEntries(
    places.map(([at, length], i): [string, HeardAt] => [`${name}${i}`, [at, length, () => effect(sound, i + 1)]]),
  );

/** All sounds of a drag race, with the start and length that the games expect, in milliseconds. */
export const raceClips = (engine: Engine): Record<string, HeardAt> => ({
  ...takes('startSpin', engine.spin, [
    [0, 2000],
    [2500, 2000],
    [5500, 1800],
  ]),
  buy: [7500, 1600, ui.buy],
  click: [9500, 400, ui.click],
  nitro: [10000, 1600, driving.nitro],
  perfectGear: [12000, 1200, ui.star3],
  goodGear: [13500, 1300, ui.star1],
  endLose: [15000, 1300, jingles.beaten],
  endWin: [16500, 2500, jingles.record],
  engineStart: [19500, 2000, engine.start],
  ...takes('rev', engine.rev, [
    [22000, 1600],
    [24000, 2000],
  ]),
  driveOff: [26500, 5000, engine.away],
  ...takes('changeGear', engine.nextGear, [
    [32000, 3000],
    [35500, 2500],
    [38500, 2500],
    [41500, 2500],
  ]),
  timer0: [44500, 700, ui.beep],
  timer1: [45500, 700, ui.go],
  engineHum: [46500, 6200, engine.inGear],
  firework: [53000, 1600, { ...shooting.firework, loud: -19 }],
  // Overlaps the place of `driveOff`, whose sound has already ended here.
  silence: [31000, 200],
});
