import { data, type Recipe, sound } from '../../../art/recipe.ts';
import {
  type Channels,
  crowd,
  effect,
  jingles,
  mono,
  shooting,
  songPlace,
  spriteOf,
  sunny,
  tabletennis,
  turned,
  ui,
} from '../../../art/sound/index.ts';

/** All effects lie in one file, where the game expects them: start and length in milliseconds. */
interface Clip {
  at: number;
  length: number;
  make: () => Promise<Channels>;
}
const six = (from: number, name: 'table' | 'bat'): Clip[] =>
  [0, 1, 2, 3, 4, 5].map((i) => ({ at: from + i * 500, length: 400, make: () => effect(tabletennis[name], i + 1) }));

/** The fanfare, and the hall on its feet under it and after it. */
async function victory(): Promise<Channels> {
  const fanfare = mono(await effect(jingles.win));
  const hall = turned(mono(await effect(crowd.hall5)), -3);
  const clips = [
    { at: 0, length: 3.5, clip: fanfare },
    { at: 1.4, length: 5.2, clip: hall },
  ];
  return spriteOf(clips, 6.6);
}

const CLIPS: Clip[] = [
  ...six(0, 'table'),
  ...six(3000, 'bat'),
  { at: 6000, length: 1300, make: () => effect(tabletennis.net) },
  { at: 7500, length: 700, make: () => effect(ui.point) },
  { at: 8500, length: 700, make: () => effect(ui.pointLost) },
  { at: 9500, length: 1400, make: () => effect(jingles.beaten) },
  { at: 11000, length: 900, make: () => effect(jingles.begin) },
  { at: 12000, length: 3500, make: () => effect(crowd.hall3) },
  { at: 16000, length: 6600, make: victory },
  { at: 23000, length: 5000, make: () => effect(crowd.hall5) },
  { at: 28500, length: 4500, make: () => effect(crowd.hall4) },
  { at: 33500, length: 3300, make: () => effect(crowd.hall1) },
  { at: 37500, length: 4500, make: () => effect(crowd.hall2) },
  { at: 42500, length: 1500, make: () => effect(shooting.firework) },
];

async function effects(): Promise<Channels> {
  const clips = CLIPS.map(async ({ at, length, make }) => ({
    at: at / 1000,
    length: length / 1000,
    clip: mono(await make()),
  }));
  return spriteOf(await Promise.all(clips), 44);
}

export default [
  sound({ file: 'audio/sound', formats: ['ogg', 'm4a'], make: effects }),
  data('tables/sounds.json', async () => JSON.stringify({ loops: { music: songPlace(sunny) } })),
] satisfies Recipe[];
