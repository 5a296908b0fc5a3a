import type { PictureName } from '../assets.ts';
import { starsFor } from '../rules/levels.ts';
import type { Archery } from '../world.ts';
import { writeCentred, writeFrom } from './digits.ts';

/** Y of the upper edge of the bar's pictures, and y of a full and of an empty bar. */
const TOP = 20;
const FULL = 50;
const EMPTY = 221;

/** Draws the star bar: a zone for each star, and a marker that climbs with the score. */
export function renderStarBar({ pictures, row, levelScore }: Archery, shownScore: number): void {
  const [one, two, three] = row.aScoreTargs;
  const heightOf = (points: number) => FULL + ((EMPTY - FULL) * (three - points)) / three;
  const { width, height } = pictures.frame('progressBar2');
  const left = 52 - width / 2;
  pictures.at('progressBar2', left, TOP);
  const zone = (name: PictureName, points: number) =>
    pictures.band(name, (heightOf(points) - TOP) / height, (EMPTY - TOP) / height, left, TOP);
  zone('progressBar1', two);
  zone('progressBar0', one);

  const marker = `progressMarker${starsFor(shownScore, row.aScoreTargs)}` as PictureName;
  pictures.centred(marker, 53, 215 - (168 * shownScore) / three);
  for (const [points, tag, tagX, x] of [
    [one, 'progressNumBg0', 58, 82],
    [two, 'progressNumBg1', 3, 18],
    [three, 'progressNumBg0', 58, 82],
  ] as const) {
    const y = heightOf(points);
    pictures.at(tag, tagX, y - pictures.frame(tag).height / 2);
    writeCentred(pictures, 'numbersGreen', points, x, y - 9, 0.3);
  }
  if (levelScore > 0) writeCentred(pictures, 'numbersGreen', levelScore, 48, 225, 0.6);
}

/** Draws the number of the current arrow, and how many arrows the level has. */
export function renderQuiver({ pictures, row, quiver, studio }: Archery): void {
  const { height } = studio.canvas;
  pictures.centred('quiverBgGame', 58, height - 60);
  writeFrom(pictures, 'numbersRed', row.quiver - quiver + 1, 11, height - 55.5, 0.6);
  writeFrom(pictures, 'numbersRed', row.quiver, 62, height - 55.5, 0.6);
}
