import type { Tweens } from '../../../platform/tweens.ts';
import type { BallRecord } from '../rules/ball.ts';
import { PIXELS, type Pocket } from '../rules/table.ts';
import type { TableView } from './table-view.ts';

/** Each row has a ball's lowest speed, and the factor for the time of its drop. Faster balls disappear sooner. */
const PACES = [
  [5000, 0.1],
  [3000, 0.2],
  [2000, 0.3],
  [1000, 0.4],
  [0, 0.5],
] as const;

/** Animates a captured ball: it rolls into its pocket, then away under the cloth. */
export function playPocketAnimation(
  tweens: Tweens,
  table: TableView,
  ball: BallRecord,
  { dropPosition }: Pocket,
  speed: number,
): void {
  const { mc } = table.balls[ball.id]!;
  const seconds = 0.3 * PACES.find(([from]) => speed >= from)![1];
  const to = { x: dropPosition.x * PIXELS, y: dropPosition.y * PIXELS };
  ball.pocketTweenComplete = false;
  tweens.to(mc.position, to, seconds, {
    done: () => {
      table.tunnelCanvas.addChild(mc);
      tweens.to(mc.position, { x: 0.7 * to.x, y: 0.7 * to.y }, 1.2 * seconds, {
        done: () => {
          ball.pocketTweenComplete = true;
        },
      });
    },
  });
}
