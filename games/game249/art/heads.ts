import { flipped } from '../../../art/base/canvas.ts';
import { freeHead } from '../../../art/figures/free-head.ts';
import { MOODS } from '../../../art/figures/index.ts';
import { type Draw, grid, type Recipe } from '../../../art/recipe.ts';
import { FINE, FINEST, HEAD_COLUMNS } from '../view/fine-pictures.ts';
import { LOOKS, playerOf } from './parts/clubs.ts';

// All heads face left, and the game mirrors the head of the left player. So each head has a second picture for the left
// player, with the light from the other side.

const SIZE = 50;
const TURNED = 30;

const heads = (density: number): Draw[] =>
  [false, true].flatMap((mirrored) =>
    [MOODS.happy, MOODS.sad].flatMap((mood) =>
      LOOKS.map((club) => () => {
        const who = playerOf(club);
        if (!mirrored) return freeHead({ who, mood, density });
        return flipped(freeHead({ who, mood, density, yaw: TURNED }));
      }),
    ),
  );

const sheet = (file: string, density: number) =>
  grid({
    file,
    w: SIZE * density,
    h: SIZE * density,
    columns: HEAD_COLUMNS,
    frames: heads(density),
    quality: 90,
  });

export default [sheet('img/heads.webp', FINE), sheet('img/faces.webp', FINEST)] satisfies Recipe[];
