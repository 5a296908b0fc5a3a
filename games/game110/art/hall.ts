import { type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { SKINS } from '../scene/skins.ts';
import { approachBoards, laneBoards } from './parts/hall/boards.ts';
import { endWall, mirroredWall } from './parts/hall/end-wall.ts';
import { room } from './parts/hall/room.ts';
import { ballSkin } from './parts/hall/skins.ts';

// Textures of the bowling hall. Code in the page builds and lights everything else there.

const HALL_PICTURES: Record<string, { w: number; h: number; draw: Draw }> = {
  boards: { w: 1024, h: 2048, draw: () => laneBoards() },
  approach: { w: 512, h: 512, draw: () => approachBoards() },
  'end-wall': { w: 4096, h: 376, draw: () => endWall() },
  'mirrored-wall': { w: 1024, h: 21, draw: () => mirroredWall() },
  room: { w: 512, h: 256, draw: () => room() },
};
for (const [name, skin] of Object.entries(SKINS))
  HALL_PICTURES[`ball-${name}`] = { w: 512, h: 256, draw: () => ballSkin(skin) };

export default Object.entries(HALL_PICTURES).map(([name, { w, h, draw }]) =>
  picture(`hall/${name}.webp`, w, h, draw, { quality: 90 }),
) satisfies Recipe[];
