import { atlas, type Recipe } from '../../../art/recipe.ts';
import { densityOf, marginsOf } from '../view/fine-pictures.ts';
import { drawFrames, EXTRAS, framesSize, PICTURES } from './parts/pictures.ts';

// Pictures with more pixels than the frames of the sheet. The game shows them in place of these frames. `ELSEWHERE`
// lists the exceptions: places and heads, which have their own files, and pictures that are never shown.

const ELSEWHERE =
  /^(tileBg|levSelectBg2?|inGameBg.*|teamBodySheet.*|blank|powerSheet|subBut|timeBut|titleMoreGamesBut|guiNumsSmall|matchStartGfk)$/;

const frames = Object.fromEntries(
  Object.entries({ ...PICTURES, ...EXTRAS })
    .filter(([name]) => !ELSEWHERE.test(name))
    .map(([name, picture]) => {
      const [k, margins] = [densityOf(name), marginsOf(name)];
      return [name, { ...framesSize(picture, k, margins), draw: () => drawFrames(picture, k, margins) }];
    }),
);

export default [
  atlas({
    file: 'img/fine.webp',
    trim: false,
    apart: [/^(title|playBut$|butSound$)/, /^(levSel|leagueGlow|podium|bitmapFont)/],
    quality: 90,
    frames,
  }),
] satisfies Recipe[];
