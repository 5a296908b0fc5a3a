import { hitTargetRadius, type ShotRecord } from '../rules/shot.ts';
import type { Archery } from '../world.ts';
import type { ScrollGround } from './scroll-ground.ts';

/** Draws an arrow in the close view, with its tip at (x, y). */
function drawArrow(
  { pictures }: Archery,
  name: 'arrowInFlight' | 'arrowInFlightSpecial',
  x: number,
  y: number,
  turn: number,
  scale: number,
  down = 0,
): void {
  const { ctx } = pictures;
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  ctx.scale(scale, scale);
  pictures.at(name, -pictures.frame(name).width / 2, down);
  ctx.restore();
}

function drawShadow({ pictures }: Archery, x: number, y: number, scale: number): void {
  const { width, height } = pictures.frame('arrowShadow');
  pictures.at('arrowShadow', x - (width / 2) * scale, y - 4 * scale, width * scale, height * scale);
}

/** Draws the latest arrow: in flight, trembling where it sticks, or as a cross if it has missed. */
export function renderArrow(game: Archery, flight: ScrollGround): void {
  const { pictures, studio } = game;
  const { ctx, canvas, world } = studio;
  const x = canvas.width / 2 + flight.arrowX;
  const y = flight.arrowY;
  if (!flight.isFlying && !flight.arrowWillHit) {
    pictures.centred('missCross', x, y);
    return;
  }
  if (!flight.isFlying) drawShadow(game, x, y, flight.targetScale);
  const turn = flight.arrowRot + flight.jiggleRot + flight.groundSkew;
  drawArrow(game, 'arrowInFlight', x, y, turn, flight.arrowScale);
  if (flight.specialArrowAlpha <= 0) return;
  ctx.globalAlpha = flight.specialArrowAlpha * (1 - world.random() / 5);
  drawArrow(game, 'arrowInFlightSpecial', x, y, turn, flight.arrowScale);
  ctx.globalAlpha = 1;
}

/** Draws an arrow of an earlier shot. Each arrow has its own tilt, which never changes. */
export function renderStuckArrow(game: Archery, flight: ScrollGround, { rot, hyp }: ShotRecord, index: number): void {
  const { centre, targetScale: scale } = flight;
  const out = hyp * hitTargetRadius * scale;
  const x = centre.x + Math.cos(game.targRot + rot) * out;
  const y = centre.y + Math.sin(game.targRot + rot) * out;
  drawShadow(game, x, y, scale);
  const tilt = Math.sin(1000 * (index + 1 + game.levelNum)) / 6;
  drawArrow(game, 'arrowInFlight', x, y, flight.arrowRot + flight.groundSkew + tilt, 0.4, 1);
}
