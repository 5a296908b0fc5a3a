import { SHOOTER_PART, shooterFilm } from '../../../art/cups/shoot-out.ts';
import { PEOPLE } from '../../../art/figures/index.ts';
import { type AtlasFrame, atlas, type Draw, type Recipe } from '../../../art/recipe.ts';

/** Number of pictures that show the shooter's run-up. */
const FRAMES = 28;
const FINE = 1.2;
const film = shooterFilm(PEOPLE.theo, FRAMES, FINE);
/** Pixels per unit for the clothes, which have few details. */
const CLOTH = 0.9;
const cloth = shooterFilm(PEOPLE.theo, FRAMES, CLOTH);
const frames = (name: string, draws: readonly Draw[], fine = CLOTH) =>
  Object.fromEntries(
    draws.map((draw, i): [string, AtlasFrame] => [
      `${name}/${String(i).padStart(2, '0')}`,
      { w: Math.round(SHOOTER_PART.w * fine), h: Math.round(SHOOTER_PART.h * fine), draw },
    ]),
  );
const sheet = (file: string, pictures: Record<string, AtlasFrame>, quality = 84) =>
  atlas({ file: `images/${file}.webp`, quality, frames: pictures });

export default [
  sheet('shooter', frames('shooter', film.body, FINE)),
  sheet('shootershirt', frames('shootershirt', cloth.shirt), 80),
  sheet('shootershorts', frames('shootershorts', cloth.shorts), 80),
  ...cloth.stripes.map((draws, i) => {
    const number = String(i + 1).padStart(2, '0');
    return sheet(`stripes${number}`, frames(`s${number}`, draws), 72);
  }),
] satisfies Recipe[];
