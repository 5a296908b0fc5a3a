import { data, type Recipe, sound } from '../../../art/recipe.ts';
import { board, type Channels, effect, mono, type PlacedClip, spriteOf, turned, ui } from '../../../art/sound/index.ts';

// All sounds in one file; the table tells where each lies, in milliseconds.

interface Clip {
  from: number;
  length: number;
  make?: () => Promise<Channels>;
}

/** The dice tumble for a second and a half: two throws and one last die, each softer than the one before. */
async function tumble(): Promise<Channels> {
  const parts = [
    { at: 0, clip: await effect(board.dice, 1) },
    { at: 0.42, clip: turned(await effect(board.dice, 2), -4) },
    { at: 0.98, clip: turned(await effect(board.die, 1), -5) },
  ];
  return spriteOf(
    parts.map((part) => ({ ...part, length: 1 })),
    1.6,
  );
}

const CLIPS: Record<string, Clip> = {
  silence: { from: 0, length: 100 },
  btnClick: { from: 200, length: 200, make: () => effect(ui.click) },
  move: { from: 500, length: 300, make: () => effect(board.checker) },
  dies: { from: 900, length: 1600, make: tumble },
};
const END = 2600;

async function make(): Promise<Channels> {
  const placed = Object.values(CLIPS).map(async ({ from, length, make }): Promise<PlacedClip[]> => {
    return make ? [{ at: from / 1000, length: length / 1000, clip: mono(await make()) }] : [];
  });
  return spriteOf((await Promise.all(placed)).flat(), END / 1000);
}

const table = () => ({
  stream: 'snd/sprite',
  sprite: Object.fromEntries(
    Object.entries(CLIPS).map(([name, { from, length }]) => [
      name,
      name === 'silence' ? [from, length, true] : [from, length],
    ]),
  ),
});

export default [
  sound({ file: 'snd/sprite', formats: ['ogg', 'm4a', 'mp3'], make }),
  data('snd/sprite.json', () => `${JSON.stringify(table(), null, 2)}\n`),
] satisfies Recipe[];
