import { Atlas } from '../../kits/first-studio/gfx/atlas.ts';
import type { Load } from '../../platform/loading.ts';
import pictures from './assets/tables/pictures.json';
import { FINE } from './levels/fine.ts';
import { hallLooks } from './scene/hall-looks.ts';
import type { BallLook } from './scene/hall-scene.ts';
import { HallTextures } from './scene/hall-textures.ts';
import { SKINS, type SkinName } from './scene/skins.ts';

/** The balls of the two players come first. All balls except the first also lie in the ball return. */
const BALLS: SkinName[] = ['flame', 'ocean', 'gold', 'lime', 'galaxy'];

/** Pictures of the screens and of the hall. */
export function assets() {
  const atlas = new Atlas('img/pictures.webp', pictures, FINE);
  const { hall, looks } = hallLooks();
  // The first ball rolls in the background of the menu. The others are so far away there that plain colours are enough
  // until their pictures have loaded.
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

/** The groups of files that a level needs. Levels 0 to 2 are menus, and the others belong to the match. */
export const needs = (level: number): string[] => [[], ['choices'], ['choices']][level] ?? ['match'];
