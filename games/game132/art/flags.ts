import { createRequire } from 'node:module';
import { type Image, loadImage } from '@napi-rs/canvas';
import sharp from 'sharp';
import { type Context, newCanvas, shrinkTo } from '../../../art/base/canvas.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { INK, roundRect } from '../../../art/ui/index.ts';
import { CountryFlags, SELECTABLE_COUNTRIES } from '../rules/countries.ts';
import { aEnemyCountries, spareEnemyCountry } from '../rules/tour.ts';

const [WIDTH, HEIGHT] = [1488, 1454];
const FINE = 3;

const require = createRequire(import.meta.url);
// `sharp` renders the flags, because the canvas leaves out parts of some (the stars of the United States).
const drawingOf = async (code: string): Promise<Image> => {
  const file = require.resolve(`flag-icons/flags/4x3/${code.toLowerCase()}.svg`);
  return loadImage(await sharp(file).png().toBuffer());
};

/** Draws the flag of Hawaii, which `flag-icons` doesn't have: eight stripes with the British flag in the corner. */
async function hawaii(): Promise<Image> {
  const [canvas, context] = newCanvas(640, 480);
  ['#FFFFFF', '#C8102E', '#012169', '#FFFFFF', '#C8102E', '#012169', '#FFFFFF', '#C8102E'].forEach((colour, i) => {
    context.fillStyle = colour;
    context.fillRect(0, i * 60, 640, 60);
  });
  context.drawImage(await drawingOf('gb'), 0, 0, 320, 240);
  return loadImage(canvas.toBuffer('image/png'));
}

/** Light and shade of soft folds, over a flag of w × h at the origin. */
function folds(context: Context, w: number, h: number): void {
  const waves = context.createLinearGradient(0, 0, w, h * 0.22);
  for (const [at, light] of [
    [0, 0.2],
    [0.2, -0.12],
    [0.42, 0.2],
    [0.66, -0.16],
    [0.86, 0.14],
    [1, -0.12],
  ] as const)
    waves.addColorStop(at, light > 0 ? `rgba(255,255,255,${light})` : `rgba(12,14,60,${-light})`);
  context.fillStyle = waves;
  context.fillRect(0, 0, w, h);
}

async function drawFlags() {
  const table = new CountryFlags([]);
  const [fine, context] = newCanvas(WIDTH * FINE, HEIGHT * FINE);
  context.scale(FINE, FINE);
  context.fillStyle = INK;
  context.fillRect(0, 0, WIDTH, HEIGHT);
  // Only flags that the game uses are drawn. The others stay blank, so that the file is small.
  for (const code of new Set([...SELECTABLE_COUNTRIES, ...aEnemyCountries.flat(), spareEnemyCountry])) {
    const { bX, bY, bWidth, bHeight } = table.getBData(table.getIdFromISO(code));
    const [w, h] = [bWidth - 5, bHeight - 5];
    context.save();
    context.translate(bX + 2.5, bY + 2.5);
    context.clip(roundRect(0, 0, w, h, 6));
    context.drawImage(await (code === 'HW' ? hawaii() : drawingOf(code)), 0, 0, w, h);
    folds(context, w, h);
    context.restore();
  }
  return shrinkTo(fine, WIDTH, HEIGHT);
}

export default [picture('images/countryFlags.jpg', WIDTH, HEIGHT, drawFlags, { quality: 80 })] satisfies Recipe[];
