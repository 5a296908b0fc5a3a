import type { Track } from '../rules/range.ts';

/**
 * Draws the rail of a moving target. (x, y) is the target's rest position. The rail is a thick line with a thin one on
 * top, and `setThinLine` sets the style of the thin one.
 */
export function drawTrack(
  ctx: CanvasRenderingContext2D,
  track: Track,
  x: number,
  y: number,
  scale: number,
  width: number,
  setThinLine: () => void,
): void {
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';
  ctx.beginPath();
  if ('circle' in track) {
    const radius = track.circle * scale;
    ctx.arc(x, y - radius, radius, 0, 2 * Math.PI);
  } else {
    for (const [dx, dy] of track.points) ctx.lineTo(x + dx * scale, y + dy * scale);
    if (track.closed) ctx.closePath();
  }
  ctx.strokeStyle = '#6D695C';
  ctx.lineWidth = width;
  ctx.stroke();
  setThinLine();
  ctx.stroke();
}

export function thinLine(ctx: CanvasRenderingContext2D, width: number): void {
  ctx.strokeStyle = '#8F8B7B';
  ctx.lineWidth = width;
}
