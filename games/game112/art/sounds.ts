import type { Recipe } from '../../../art/recipe.ts';
import {
  driving,
  effect,
  effectsFile,
  firstSounds,
  type HeardAt,
  jingles,
  motor,
  neon,
  shooting,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

/** The game itself chooses one of these takes. */
const takes = (name: string, places: readonly (readonly [at: number, length: number])[], sound: typeof ui.click) =>
  Object.fromEntries(
    places.map(([at, length], i): [string, HeardAt] => [`${name}${i}`, [at, length, () => effect(sound, i + 1)]]),
  );

const { car } = motor;
const effects = effectsFile({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  sounds: {
    boost: [0, 2100, driving.nitro],
    buy: [2500, 1000, ui.buy],
    click: [5000, 500, ui.click],
    startCar: [6000, 2000, car.start],
    getaway: [8500, 4500, car.away],
    ...takes(
      'rev',
      [
        [13500, 2000],
        [16000, 2000],
      ],
      car.rev,
    ),
    beep0: [18500, 750, ui.beep],
    beep1: [19500, 750, ui.go],
    ...takes(
      'skid',
      [
        [21000, 1500],
        [23000, 2000],
        [25500, 2000],
      ],
      driving.skid,
    ),
    ...takes(
      'thud',
      [
        [28000, 1000],
        [29500, 1000],
        [31000, 1000],
        [32500, 1000],
      ],
      driving.bump,
    ),
    ...takes(
      'engine',
      [
        [34000, 6500],
        [41000, 6500],
        [48000, 6500],
      ],
      car.racing,
    ),
    splash: [54500, 1100, driving.splash],
    newCar: [56000, 1000, ui.unlock],
    endRace: [57500, 2900, jingles.record],
    firework: [60500, 1500, { ...shooting.firework, loud: -19 }],
  },
});

const first = firstSounds('audio', ['ogg', 'm4a'], { click: ui.click });
const music = songFile({ file: 'audio/music', formats: ['ogg', 'm4a'], heard: neon, volume: 0.5 });

export default [first, effects, music, soundTable([first, effects, music])] satisfies Recipe[];
