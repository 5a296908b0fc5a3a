import type { Paper } from '../../../../art/ui/index.ts';
import { clayBurst, clayTarget } from '../../../../art/world/props/skeet/clay-target.ts';
import { scope } from './hud.ts';

/** A clay target bursts in the scope, in a square of 100 units. */
export function emblem(paper: Paper): void {
  const g = paper.at();
  g.drawImage(clayBurst(420, 0.2), -14, -10, 128, 128);
  g.drawImage(clayTarget(420, 238), 22, 34, 56, 32);
  g.drawImage(scope(420), 6, 6, 88, 88);
}
