import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { type PictureName, SHEETS, type SheetName } from '../picture-list.ts';
import balls from './pictures/balls.ts';
import buttons from './pictures/buttons.ts';
import digits from './pictures/digits.ts';
import fouls from './pictures/fouls.ts';
import help from './pictures/help.ts';
import heroes from './pictures/heroes.ts';
import hud from './pictures/hud.ts';
import menus from './pictures/menus.ts';
import results from './pictures/results.ts';
import table from './pictures/table.ts';

const drawn = Object.fromEntries(
  [balls, buttons, digits, fouls, help, heroes, hud, menus, results, table].flat(),
) as Record<PictureName, AtlasFrame>;

/** Image quality in percent. Cloth and wood hide compression faults better than letters do. */
const QUALITY: Partial<Record<SheetName, number>> = { cloth: 80, tableTop: 84 };

export default (Object.keys(SHEETS) as SheetName[]).map((sheet) => {
  const names = Object.keys(SHEETS[sheet]) as PictureName[];
  const frames = Object.fromEntries(names.map((name) => [name, drawn[name]]));
  // Don't trim the pictures: the game finds the frames of a picture by their places.
  return atlas({
    file: `assets/img/${sheet}.webp`,
    trim: false,
    quality: QUALITY[sheet] ?? 90,
    frames,
  });
}) satisfies Recipe[];
