import type { Track } from '../rules/range.ts';

/** Draws the rail under a moving target from where it rests: a thick line, and a thin bright one on it. */
export function drawTrack(
  ctx: CanvasRenderingContext2D,
  track: Track,
  x: number,
  y: number,
  scale: number,
  width: number,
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
  for (const [colour, share] of [
    ['#6D695C', 1],
    ['#8F8B7B', 0.5],
  ] as const) {
    ctx.strokeStyle = colour;
    ctx.lineWidth = width * share;
    ctx.stroke();
  }
}
