import { clamp } from '../../../platform/numbers.ts';
import type { TableTennis } from '../world.ts';

const ENEMY_BATS = ['enemyBat0', 'enemyBat1', 'enemyBat2', 'enemyBat3', 'enemyBat4', 'enemyBat5', 'enemyBat6'] as const;

export function renderEnemyBat({ studio, pictures, match }: TableTennis): void {
  const { enemyBat, tableTop } = match!;
  const { ctx } = studio;
  const name = ENEMY_BATS[enemyBat.id]!;
  const { width, height } = pictures.frame(name);
  ctx.save();
  ctx.translate(enemyBat.x + (tableTop.offsetX + 0.8 * enemyBat.flailInc) * 100, enemyBat.y);
  ctx.rotate(enemyBat.rotation);
  ctx.scale(enemyBat.scale, enemyBat.scale);
  pictures.at(name, -width / 2, -height / 3);
  ctx.restore();
}

/** The nearer the player's bat is, the flatter it lies, and the more of its edge is visible. */
export function renderUserBat({ studio, pictures, match }: TableTennis): void {
  const { x, y, scale, rotation } = match!.userBat;
  const { ctx, canvas } = studio;
  const nearness = (y - canvas.height / 2) / (canvas.height / 2);
  const centre = pictures.frame('userBatCentre');
  const edge = pictures.frame('userBatEdge');
  ctx.save();
  ctx.translate(x, y - 20 * scale);
  ctx.scale(scale, scale * Math.min(1 - nearness * 0.3, 1));
  ctx.rotate(rotation);
  pictures.at('userBatCentre', -centre.width / 2, -centre.height / 3);
  ctx.rotate(-rotation);
  ctx.translate(0, clamp(7 * nearness, 0, 7));
  ctx.rotate(rotation);
  pictures.at('userBatEdge', -edge.width / 2, -edge.height / 3 - 23);
  ctx.restore();
}
