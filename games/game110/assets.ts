import { Atlas } from '../../kits/first-studio/gfx/atlas.ts';
import type { Load } from '../../platform/loading.ts';
import pictures from './assets/tables/pictures.json';
import { FINE } from './levels/fine.ts';
import { hallLooks } from './scene/hall-looks.ts';
import type { BallLook } from './scene/hall-scene.ts';
import { HallTextures } from './scene/hall-textures.ts';
import { SKINS, type SkinName } from './scene/skins.ts';

/** The players' own come first; all but the first lie in the return. */
const BALLS: SkinName[] = ['flame', 'ocean', 'gold', 'lime', 'galaxy'];

/** Pictures of the screens and of the hall. */
export function assets() {
  const atlas = new Atlas('img/pictures.webp', pictures, FINE);
  const { hall, looks } = hallLooks();
  // Behind the menu the first one rolls; the others lie far away, in their plain colours until their pictures come.
  const others = new HallTextures('hall');
  const balls = BALLS.map((name, i): BallLook => {
    const textures = i === 0 ? hall : others;
    return [textures.add(`ball-${name}`, SKINS[name].colours[1]!), SKINS[name]];
  });
  return {
    atlas,
    looks,
    balls,
    first: [...atlas.take(/^title$/), ...hall.loads],
    later: (effects: readonly Load[]) => ({
      choices: atlas.take(/^start$/),
      balls: others.loads,
      match: atlas.take(/^tableLight$/),
      effects,
      result: atlas.take(),
    }),
  };
}

/** The files that a level shows, by its number; menus come before the match. */
export const needs = (level: number): string[] => [[], ['choices'], ['choices']][level] ?? ['match'];
