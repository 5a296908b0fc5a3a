import type { PictureName } from '../assets.ts';
import { farEndY, NET_DEPTH, project, SIDE_MULTIPLIER, TABLE_HEIGHT } from '../rules/projection.ts';
import type { TableTop } from '../rules/table-top.ts';
import type { TableTennis } from '../world.ts';

const TABLES = ['table0', 'table1', 'table2', 'table3'] as const;
/** How far the camera pushes the table's near end to the side, beyond its far end. */
const SHEAR = 300;

/** Growth of things with the camera's height: across, and in depth. */
const wide = ({ offsetY }: TableTop) => 1 + offsetY / 3;
const deep = ({ offsetY }: TableTop) => 1 + offsetY / 2;

/** Left edge of a centred thing that the camera pushes aside by `push` for each unit. */
function leftEdge({ studio, pictures }: TableTennis, table: TableTop, name: PictureName | number, push: number) {
  const width = typeof name === 'number' ? name : pictures.frame(name).width;
  return studio.canvas.width / 2 - (width / 2) * wide(table) + table.offsetX * (push * wide(table) + SIDE_MULTIPLIER);
}

/** Draws a picture centred under the camera, as wide as the table is now. */
function drawBelow(game: TableTennis, table: TableTop, name: PictureName, push: number, top: number): void {
  const { width, height } = game.pictures.frame(name);
  game.pictures.at(name, leftEdge(game, table, name, push), top, width * wide(table), height * wide(table));
}

export function renderTable(game: TableTennis, table: TableTop): void {
  const { studio, pictures } = game;
  const { ctx, canvas } = studio;
  const top = farEndY(canvas, table);
  const net = pictures.frame('net').height;
  table.netY = top - net + NET_DEPTH * TABLE_HEIGHT * wide(table);
  table.netHeight = net * wide(table);
  drawBelow(game, table, 'tableClip', SHEAR * NET_DEPTH, table.netY + table.netHeight - 3 * wide(table));

  const depth = TABLE_HEIGHT * deep(table);
  const floor = top + TABLE_HEIGHT * (1 + table.offsetY / 3.5);
  const shadow = studio.assetLib.getImg('shadow');
  const shadowLeft = leftEdge(game, table, shadow.width, 230);
  ctx.drawImage(shadow, shadowLeft, floor - 80, shadow.width * wide(table), shadow.height * wide(table));
  // The legs never hang free below the edge.
  drawBelow(game, table, 'tableLegs', 230, Math.min(floor, top + depth) + 25);

  // The farther a row lies from the far end, the more it moves aside: that is a shear of the whole picture.
  const name = TABLES[table.id]!;
  ctx.save();
  ctx.transform(1, 0, (table.offsetX * SHEAR * wide(table)) / depth, 1, leftEdge(game, table, name, 0), top);
  pictures.at(name, 0, 0, pictures.frame(name).width * wide(table), depth);
  ctx.restore();
  // A hair higher, or the floor shines through between the two.
  drawBelow(game, table, 'tableEdge', SHEAR, top + depth - 1);
}

/** The mark where the ball has bounced shrinks away in a moment. */
export function renderBounceMark({ studio, pictures, match }: TableTennis): void {
  const { tableTop, ball } = match!;
  if (tableTop.bounceMarkScale <= 0) return;
  const { x, y, scale } = project(ball.bounceX, ball.bounceY, studio.canvas, tableTop);
  pictures.centred('bounceMark', x, y, scale * tableTop.bounceMarkScale);
}

export function renderNet(game: TableTennis, table: TableTop): void {
  const { width } = game.pictures.frame('net');
  const left = leftEdge(game, table, 'net', SHEAR * NET_DEPTH);
  game.pictures.at('net', left, table.netY, width * wide(table), table.netHeight);
}
