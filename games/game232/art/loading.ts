import { newCanvas } from '../../../art/base/canvas.ts';
import { loadingScreen } from '../../../art/board-games/loading.ts';
import { draughtsPicture } from '../../../art/board-games/pictures.ts';
import type { Recipe } from '../../../art/recipe.ts';
import { loadingLogo } from './parts/logo.ts';

const WHITE_MAN = 2;
/** Size of the man's picture without the free space below him, so that he stands on the loading bar. */
const METER = { w: 60, h: 50 };

const loadMeter = () => {
  const [canvas, g] = newCanvas(METER.w, METER.h);
  g.drawImage(draughtsPicture(1, WHITE_MAN, METER.w), 0, 0);
  return canvas;
};

export default [loadingScreen({ gameLogo: loadingLogo, loadMeter })] satisfies Recipe[];
