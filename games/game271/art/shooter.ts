import { SHOOTER_PART, shooterFilm } from '../../../art/cups/shoot-out.ts';
import { PEOPLE } from '../../../art/figures/index.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';

/** The taker of the penalties. Its run-up is shown in so many pictures. */
const FRAMES = 28;
const FINE = 1.2;
const film = shooterFilm(PEOPLE.theo, FRAMES, FINE);
const frames = (name: string, draws: readonly Draw[]) =>
  Object.fromEntries(
    draws.map((draw, i): [string, AtlasFrame] => [
      `${name}/${String(i).padStart(2, '0')}`,
      { w: Math.round(SHOOTER_PART.w * FINE), h: Math.round(SHOOTER_PART.h * FINE), draw },
    ]),
  );
const sheet = (file: string, pictures: Record<string, AtlasFrame>, quality = 84) =>
  atlas({ file: `images/${file}.webp`, form: 'table', quality, frames: pictures });

export default [
  sheet('shooter', frames('shooter', film.body)),
  sheet('shootershirt', frames('shootershirt', film.shirt), 80),
  sheet('shootershorts', frames('shootershorts', film.shorts), 80),
  ...film.stripes.map((draws, i) => {
    const number = String(i + 1).padStart(2, '0');
    return sheet(`stripes${number}`, frames(`s${number}`, draws), 72);
  }),
] satisfies Recipe[];
