import { driving, gameSounds, jingles, motor, neon, shooting, ui } from '../../../art/sound/index.ts';
import { takes } from '../../../art/sound/race-clips.ts';

const { car } = motor;

export default gameSounds({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  // Each effect: its start and length in the file, in milliseconds, and the sound.
  effects: {
    boost: [0, 2100, driving.nitro],
    buy: [2500, 1000, ui.buy],
    click: [5000, 500, ui.click],
    startCar: [6000, 2000, car.start],
    getaway: [8500, 4500, car.away],
    ...takes('rev', car.rev, [
      [13500, 2000],
      [16000, 2000],
    ]),
    beep0: [18500, 750, ui.beep],
    beep1: [19500, 750, ui.go],
    ...takes('skid', driving.skid, [
      [21000, 1500],
      [23000, 2000],
      [25500, 2000],
    ]),
    ...takes('thud', driving.bump, [
      [28000, 1000],
      [29500, 1000],
      [31000, 1000],
      [32500, 1000],
    ]),
    ...takes('engine', car.racing, [
      [34000, 6500],
      [41000, 6500],
      [48000, 6500],
    ]),
    splash: [54500, 1100, driving.splash],
    newCar: [56000, 1000, ui.unlock],
    endRace: [57500, 2900, jingles.record],
    firework: [60500, 1500, { ...shooting.firework, loud: -19 }],
  },
  loops: { music: [neon, 0.5] },
});
