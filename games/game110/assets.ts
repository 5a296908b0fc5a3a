import type { Texture } from 'three';
import { Atlas } from '../../kits/first-studio/gfx/atlas.ts';
import pictures from './assets/tables/pictures.json';
import { FINE } from './levels/fine.ts';
import type { BallLook } from './scene/hall-scene.ts';
import { HallTextures } from './scene/hall-textures.ts';
import { SKINS, type SkinName } from './scene/skins.ts';

/** The players' own come first; all but the first lie in the return. */
const BALLS: SkinName[] = ['flame', 'ocean', 'gold', 'lime', 'galaxy'];

/** Pictures of the screens and of the hall. */
export function assets() {
  const atlas = new Atlas('img/pictures.webp', pictures, undefined, FINE);
  const hall = new HallTextures('hall');
  const looks = {
    boards: hall.add('boards', '#F2B264'),
    approach: hall.add('approach', '#D98A48', true),
    endWall: hall.add('end-wall', '#8A4AA0'),
    mirroredWall: hall.add('mirrored-wall', '#5A3A80'),
    room: hall.add('room', '#000000'),
  } satisfies Record<string, Texture>;
  const balls = BALLS.map((name): BallLook => [hall.add(`ball-${name}`, SKINS[name].colours[1]!), SKINS[name]]);
  return { atlas, looks, balls, groups: [[...atlas.loads, ...hall.loads]] };
}
