import type { Paper } from '../../../../art/ui/index.ts';
import { ball, football } from '../../../../art/world/index.ts';
import { bumperPicture } from '../../../../art/world/props/bumper.ts';

/** The emblem of the game, in a square of 100 units: two keepers with the ball between them. */
export function emblem(paper: Paper): void {
  const g = paper.at();
  const put = (picture: Parameters<typeof g.drawImage>[0], x: number, y: number, w: number, h: number) =>
    g.drawImage(picture as never, x - w / 2, y - h / 2, w, h);
  const keeper = (colour: string, down: boolean) =>
    bumperPicture(160, 84, 140, 14, { colour, hair: down ? '#2c1b17' : undefined }, down, 5);
  put(keeper('#d0101c', true), 41, 17, 70, 36.75);
  put(keeper('#0d47d8', false), 59, 84, 70, 36.75);
  // The path of the ball.
  const trail = g.createLinearGradient(50, 50, 64, 74);
  trail.addColorStop(0, 'rgba(255,240,160,.95)');
  trail.addColorStop(1, 'rgba(255,240,160,0)');
  g.strokeStyle = trail;
  g.lineWidth = 15;
  g.lineCap = 'round';
  g.beginPath();
  g.moveTo(50, 50);
  g.lineTo(63, 72);
  g.stroke();
  g.save();
  g.shadowColor = 'rgba(6,16,40,.6)';
  g.shadowBlur = 3 * paper.k;
  g.shadowOffsetY = 2 * paper.k;
  put(ball(football(), 320), 48, 48, 32, 32);
  g.restore();
}
