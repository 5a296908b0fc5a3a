import { DENSITY } from '../../../art/figures/jointed/people/cut-out.ts';
import { atlas, data, type Recipe } from '../../../art/recipe.ts';
import { keeperPuppet, strikerPuppet, type Whole } from './parts/whole.ts';

/** The frames of all parts, at `DENSITY` times the game's size, and the animations that move the parts. */
function recipes(name: string, make: () => Whole): Recipe[] {
  const { pictures, puppet } = make();
  // Left and right parts share their frames.
  const frames = [...new Set(Object.values(pictures))].flatMap(({ name: part, size, frames }) =>
    frames.map(({ picture }, i) => [
      `${part}/${String(i).padStart(2, '0')}`,
      { w: size[0] * DENSITY, h: size[1] * DENSITY, draw: () => picture },
    ]),
  );
  return [
    atlas({
      file: `images/${name}.webp`,
      quality: 88,
      frames: Object.fromEntries(frames),
    }),
    data(`tables/${name}-moves.json`, () => JSON.stringify(puppet)),
  ];
}

export default [...recipes('striker', strikerPuppet), ...recipes('keeper', keeperPuppet)];
