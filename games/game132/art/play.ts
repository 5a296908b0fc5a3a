/*
 * Lists the pictures of a match as recipes: one atlas for table, bats, ball and effects, another
 * for the hall walls, and a single large shadow. The small helpers pair each drawing with its size
 * in pixels and vary one drawing by colour, mood or index. The names of the frames are the keys
 * under which the pictures are stored in their atlas.
 */
import { atlas, type Draw, picture, type Recipe } from '../../../art/recipe.ts';
import { enemyBat, userBatCentre, userBatEdge } from './parts/bats.ts';
import { ball, ballTrail, bounceMark, finger, scoreCard, shadow, tableShadow } from './parts/effects.ts';
import { floor, type Mood, wall } from './parts/hall.ts';
import { net, tableClip, tableEdge, tableLegs, tableTop } from './parts/table.ts';

const frame = (w: number, h: number, draw: Draw) => ({ w, h, draw });
/**
 * The size repeats the one inside `tableTop`, so both must be changed together. Only the colour
 * differs between the tables.
 */
const table = (colour: string) => frame(590, 234, tableTop(colour));
/**
 * The height goes to the frame and to the drawing, which always builds the hall 372 pixels high
 * and cuts it off at `h`. With 274, for example, the lowest 98 rows are lost.
 */
const hallWall = (h: number, mood: Mood) => frame(635, h, wall(h, mood));
// The opponents' bats have bright colours, which stand out from the dark hall.
const enemy = (colour: string, accent: string) => frame(113, 186, enemyBat(colour, accent));
/**
 * The drawing gets the same width and height as its frame, so each step of the trail is drawn for
 * its own size.
 */
const trail = (index: number, w: number, h: number) => frame(w, h, ballTrail(index, w, h));

/**
 * In the walls, a `strength` of 0 leaves the hall's own colours, and then only the first tone
 * matters, as the tint over the stands. At 0.6 the stands move 60 percent towards the tones, but
 * the boards only 0.6 * 0.35 = 21 percent.
 */
export default [
  atlas({
    file: 'images/gameElements.webp',
    quality: 88,
    trim: false,
    frames: {
      table0: table('#2A6FE0'),
      net: frame(414, 41, net),
      ball: frame(39, 39, ball),
      ballShadow: frame(37, 21, shadow(37, 21)),
      userBatCentre: frame(113, 186, userBatCentre),
      batShadow: frame(127, 24, shadow(127, 24)),
      ballTrail4: trail(4, 39, 40),
      ballTrail3: trail(3, 41, 42),
      ballTrail2: trail(2, 43, 43),
      ballTrail1: trail(1, 43, 44),
      ballTrail0: trail(0, 44, 44),
      enemyBat0: enemy('#FF8A1F', '#2358DC'),
      userBatEdge: frame(109, 110, userBatEdge),
      tableClip: frame(404, 9, tableClip),
      tableEdge: frame(589, 28, tableEdge),
      tableLegs: frame(432, 188, tableLegs),
      table1: table('#12996A'),
      table2: table('#7B4DDB'),
      enemyBat1: enemy('#2DBE5F', '#FFFFFF'),
      enemyBat2: enemy('#FFC21F', '#E5303A'),
      enemyBat3: enemy('#FF5D9E', '#FFFFFF'),
      enemyBat4: enemy('#E8242E', '#FFC93A'),
      enemyBat5: enemy('#3FB8F5', '#FFC93A'),
      enemyBat6: enemy('#A06BFF', '#FFC93A'),
      tableBgBottom: frame(635, 500, floor),
      scoreCard: frame(48, 60, scoreCard),
      table3: table('#2B3F86'),
      finger: frame(85, 85, finger),
      bounceMark: frame(37, 21, bounceMark),
    },
  }),
  atlas({
    file: 'images/walls.jpg',
    quality: 80,
    trim: false,
    frames: {
      tableBg0: hallWall(372, { tones: ['#0B1030', '#3A55C0', '#FFFFFF'], strength: 0 }),
      tableBg1: hallWall(274, { tones: ['#0B2030', '#2A9A9C', '#FFF6D8'], strength: 0.6 }),
      tableBg2: hallWall(373, { tones: ['#140A38', '#7A3FB8', '#FFE9F4'], strength: 0.65 }),
      tableBg3: hallWall(373, { tones: ['#10122E', '#9A5A3C', '#FFE3A0'], strength: 0.7 }),
      tableBg4: hallWall(279, { tones: ['#05071C', '#1C2C78', '#7FB4FF'], strength: 0.85 }),
    },
  }),
  picture('images/shadow.webp', 640, 400, tableShadow, { quality: 80 }),
] satisfies Recipe[];
