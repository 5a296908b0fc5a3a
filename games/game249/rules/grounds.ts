/** x, y, radius. */
type Circle = readonly [x: number, y: number, radius: number, bar: 0];
/** x, y of its middle, and its turn in degrees. */
type Bar = readonly [x: number, y: number, width: number, height: number, degrees: number];

export const isBar = (obstacle: Circle | Bar): obstacle is Bar => obstacle.length === 5;

/** On this club's ground the bars turn about their middle when they are hit. */
export const SPINNING_GROUND = 13;

/** What stands in the air over each club's ground. */
export const GROUNDS: readonly (readonly (Circle | Bar)[])[] = [
  // biome-ignore format: one ground a line
  [[410, 133.95, 49, 25, 90], [410, 99, 19.5, 0], [410, 165, 19.5, 0]],
  [[400, 140, 40, 0]],
  // biome-ignore format: one ground a line
  [[590, 200, 40, 0], [230, 200, 40, 0]],
  // biome-ignore format: one ground a line
  [[400, 30, 41, 101, 0], [400, 95, 25, 0]],
  // biome-ignore format: one ground a line
  [[669, 120, 15, 0], [206, 160, 153, 29, 30], [533.6, 198, 15, 0], [600, 160, 153, 29, 150], [276, 200, 15, 0], [137, 120, 15, 0]],
  // biome-ignore format: one ground a line
  [[400, 80, 25, 0], [580, 200, 25, 0], [220, 200, 25, 0]],
  [],
  // biome-ignore format: one ground a line
  [[400, 120, 15, 0], [469.3, 160, 133, 24, 30], [538.6, 200, 15, 0], [330.75, 160, 133, 24, 150], [261.45, 200, 15, 0]],
  [],
  [[400, 5, 150, 0]],
  [],
  // biome-ignore format: one ground a line
  [[400, 120, 15, 0], [400, 190, 133, 24, 30], [538.6, 200, 15, 0], [260, 110, 133, 24, 150], [261.45, 200, 15, 0]],
  // biome-ignore format: one ground a line
  [[550, 179.95, 133, 25, 90], [255.85, 171.9, 133, 25, 90]],
  // biome-ignore format: one ground a line
  [[400, 120, 15, 0], [643.7, 214.9, 93, 24, 20], [530, 140, 15, 0], [169.85, 213.9, 93, 24, 160], [280, 140, 15, 0]],
  // biome-ignore format: one ground a line
  [[390, 60, 15, 0], [653.7, 214.9, 133, 24, 30], [610, 270, 15, 0], [159.85, 213.9, 133, 24, 150], [200, 270, 15, 0]],
  // biome-ignore format: one ground a line
  [[450, 214, 15, 0], [510, 290, 15, 0], [390, 132, 15, 0], [330, 214, 15, 0], [280, 290, 15, 0]],
  // biome-ignore format: one ground a line
  [[390, 60, 15, 0], [510, 140, 133, 24, 30], [390, 180, 15, 0], [267.8, 137.85, 133, 24, 150], [390, 120, 15, 0]],
  [[390, 110, 133, 24, 150]],
  [[394.6, 111, 133, 24, 32]],
  // biome-ignore format: one ground a line
  [[110, 70, 70, 0], [710, 80, 70, 0]],
];
