import { newCanvas } from '../../../art/base/canvas.ts';
import { softShadow } from '../../../art/base/shadow.ts';
import { picture, type Recipe } from '../../../art/recipe.ts';
import { club } from './parts/club.ts';
import { TABLE } from './parts/plan.ts';
import { clubFloor } from './parts/room.ts';
import { poolTable } from './parts/table.ts';

const ROOM = { w: 2048, h: 1208 };
/** Pixels between the edge of the room's picture and the screen. */
const EDGE = 64;

/** The floor of the room, with the shadow of the table. */
const room = () => {
  const [floor, g] = newCanvas(ROOM.w, ROOM.h);
  g.drawImage(clubFloor(ROOM.w, ROOM.h), 0, 0);
  const at = [TABLE.x - TABLE.w / 2 + EDGE, TABLE.y - TABLE.h / 2 + EDGE, TABLE.w, TABLE.h] as const;
  softShadow(g, poolTable(), at, { blur: 26, dx: 18, dy: 30, strength: 0.6 });
  return floor;
};

export default [
  // This picture is out of focus, so it doesn't need more pixels.
  picture('images/background.webp', 1440, 850, () => club(1440, 850), { quality: 80 }),
  picture('images/room.webp', ROOM.w, ROOM.h, room, { quality: 80 }),
  picture('images/pool_table.webp', TABLE.w, TABLE.h, poolTable, { quality: 90 }),
] satisfies Recipe[];
