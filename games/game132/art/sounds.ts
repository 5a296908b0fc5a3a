import type { Recipe } from '../../../art/recipe.ts';
import {
  type Channels,
  crowd,
  effect,
  effectsFile,
  type HeardAt,
  jingles,
  shooting,
  songFile,
  soundTable,
  spriteOf,
  sunny,
  tabletennis,
  turned,
  ui,
} from '../../../art/sound/index.ts';

/** The fanfare, with the cheering crowd. */
async function victory(): Promise<Channels> {
  const clips = [
    { at: 0, length: 3.5, clip: await effect(jingles.win) },
    { at: 1.4, length: 5.2, clip: turned(await effect(crowd.hall5), -3) },
  ];
  return spriteOf(clips, 6.6);
}

/** Six takes of a sound. The game picks one at random. */
const six = (name: string, from: number, sound: typeof tabletennis.bat): Record<string, HeardAt> =>
  Object.fromEntries([0, 1, 2, 3, 4, 5].map((i) => [`${name}${i}`, [from + i * 500, 400, () => effect(sound, i + 1)]]));

const effects = effectsFile({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  // Each sound: its start and length in the file, in milliseconds, and its effect.
  sounds: {
    ...six('bounce', 0, tabletennis.table),
    ...six('hit', 3000, tabletennis.bat),
    hitNet: [6000, 1300, tabletennis.net],
    userPoint: [7500, 700, ui.point],
    enemyPoint: [8500, 700, ui.pointLost],
    loseGame: [9500, 1400, jingles.beaten],
    gameStart: [11000, 900, jingles.begin],
    cheer2: [12000, 3500, crowd.hall3],
    winGame: [16000, 6600, victory],
    cheer4: [23000, 5000, crowd.hall5],
    cheer3: [28500, 4500, crowd.hall4],
    cheer0: [33500, 3300, crowd.hall1],
    cheer1: [37500, 4500, crowd.hall2],
    firework: [42500, 1500, shooting.firework],
    smash: [44500, 600, tabletennis.smash],
  },
});

/** Buttons sound like a bat, and the first screen needs that sound at once. */
const first = effectsFile({ file: 'audio/first', formats: ['ogg', 'm4a'], sounds: six('hit', 200, tabletennis.bat) });
const music = songFile({ file: 'audio/music', formats: ['ogg', 'm4a'], heard: sunny, volume: 0.1 });

export default [first, effects, music, soundTable([first, effects, music])] satisfies Recipe[];
