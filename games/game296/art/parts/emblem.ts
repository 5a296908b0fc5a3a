import { putThing } from '../../../../art/icon.ts';
import type { Paper } from '../../../../art/ui/index.ts';
import { ball, football, goalPicture, rolled } from '../../../../art/world/index.ts';

/** A ball in the upper corner of the net, on 100 × 100 units. */
export function emblem(paper: Paper): void {
  const plan = {
    eye: [1.1, 1.3, 5.2] as [number, number, number],
    at: [1.9, 1.32, 0] as [number, number, number],
    fov: 34,
  };
  const goal = goalPicture({ ...plan, w: 512, h: 512 }, { post: 0.09, string: 0.016, hit: [2.4, 1.55, 0.5] });
  const context = paper.at();
  const grass = context.createLinearGradient(0, 76, 0, 100);
  grass.addColorStop(0, '#3f9a35');
  grass.addColorStop(1, '#7ccb45');
  context.fillStyle = grass;
  context.fillRect(0, 76, 100, 24);
  context.drawImage(goal, 0, 0, 100, 100);
  putThing(paper, ball(football(), 400, { rotation: rolled(0.6, 0.5) }), 48, 55, 58);
}
