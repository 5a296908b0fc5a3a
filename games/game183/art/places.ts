import { newCanvas } from '../../../art/base/canvas.ts';
import { softShadow } from '../../../art/base/shadow.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { club } from './parts/club.ts';
import { TABLE } from './parts/plan.ts';
import { clubFloor } from './parts/room.ts';
import { poolTable } from './parts/table.ts';

const ROOM = { w: 2048, h: 1208 };
/** Of the screen, within the room's picture. */
const EDGE = 64;

/** The table casts its shadow on the floor. */
const room = () => {
  const [floor, g] = newCanvas(ROOM.w, ROOM.h);
  g.drawImage(clubFloor(ROOM.w, ROOM.h), 0, 0);
  const at = [TABLE.x - TABLE.w / 2 + EDGE, TABLE.y - TABLE.h / 2 + EDGE, TABLE.w, TABLE.h] as const;
  softShadow(g, poolTable(), at, { blur: 26, dx: 18, dy: 30, strength: 0.6 });
  return floor;
};

export default [
  // Out of focus: it needs no finer pixels.
  picture('images/background.webp', 1440, 850, () => club(1440, 850), { quality: 80 }),
  picture('images/room.webp', ROOM.w, ROOM.h, room, { quality: 80 }),
  picture('images/pool_table.webp', TABLE.w, TABLE.h, poolTable, { quality: 90 }),
] satisfies Recipe[];
