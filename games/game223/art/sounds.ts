import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  driving,
  effect,
  effectsFile,
  type HeardAt,
  jingles,
  motor,
  race,
  shooting,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];
const { truck } = motor;

/** The game chooses one of several takes itself. */
const takes = (name: string, sound: typeof truck.rev, places: readonly (readonly [number, number])[]) =>
  Object.fromEntries(
    places.map(([at, length], i): [string, HeardAt] => [`${name}${i}`, [at, length, () => effect(sound, i + 1)]]),
  );

const effects = effectsFile({
  file: 'audio/sound',
  formats,
  sounds: {
    ...takes('startSpin', truck.spin, [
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
    engineStart: [19500, 2000, truck.start],
    ...takes('rev', truck.rev, [
      [22000, 1600],
      [24000, 2000],
    ]),
    driveOff: [26500, 5000, truck.away],
    ...takes('changeGear', truck.nextGear, [
      [32000, 3000],
      [35500, 2500],
      [38500, 2500],
      [41500, 2500],
    ]),
    timer0: [44500, 700, ui.beep],
    timer1: [45500, 700, ui.go],
    engineHum: [46500, 6200, truck.racing],
    firework: [53000, 1600, shooting.firework],
    // The engines that drive off have died away by then.
    silence: [31000, 200],
    ...takes('jump', truck.jump, [
      [55000, 2700],
      [58000, 2700],
      [61500, 2700],
    ]),
  },
});

const music = songFile({ file: 'audio/music', formats, heard: race, volume: 0.5 });

export default [effects, music, soundTable([effects, music])] satisfies Recipe[];
