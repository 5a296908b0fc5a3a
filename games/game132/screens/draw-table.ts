import type { PictureName } from '../assets.ts';
import { farEndY, NET_DEPTH, project, SIDE_MULTIPLIER, TABLE_HEIGHT } from '../rules/projection.ts';
import type { TableTop } from '../rules/table-top.ts';
import type { TableTennis } from '../world.ts';

const TABLES = ['table0', 'table1', 'table2', 'table3'] as const;
/** Pixels by which one unit of `offsetX` moves the near end of the table farther to the side than the far end. */
const SHEAR = 300;

/** How much the table's width and depth grow when the camera rises. */
const wide = ({ offsetY }: TableTop) => 1 + offsetY / 3;
const deep = ({ offsetY }: TableTop) => 1 + offsetY / 2;

/** Left edge of a centred picture. One unit of `offsetX` moves it `push` pixels farther than the table's far end. */
function leftEdge({ studio, pictures }: TableTennis, table: TableTop, name: PictureName | number, push: number) {
  const width = typeof name === 'number' ? name : pictures.frame(name).width;
  return studio.canvas.width / 2 - (width / 2) * wide(table) + table.offsetX * (push * wide(table) + SIDE_MULTIPLIER);
}

/** Draws a picture whose middle follows the camera, at the table's current scale. */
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
  // The legs always touch the lower edge of the table.
  drawBelow(game, table, 'tableLegs', 230, Math.min(floor, top + depth) + 25);

  // A shear of the whole picture, because each row moves farther to the side the nearer it is.
  const name = TABLES[table.id]!;
  ctx.save();
  ctx.transform(1, 0, (table.offsetX * SHEAR * wide(table)) / depth, 1, leftEdge(game, table, name, 0), top);
  pictures.at(name, 0, 0, pictures.frame(name).width * wide(table), depth);
  ctx.restore();
  // The edge overlaps the table by one pixel. Otherwise the floor would show between them.
  drawBelow(game, table, 'tableEdge', SHEAR, top + depth - 1);
}

/** Draws the mark where the ball has bounced. It shrinks quickly. */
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
