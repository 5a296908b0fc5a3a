import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { BoardView } from './board-view.ts';
import type { Chip } from './chip.ts';
import { CHIP } from './geometry.ts';

const SECONDS = 0.3;

/**
 * Animates an undo. Each checker that has changed its place flies there from the nearest place that a checker of its
 * colour has left.
 */
export function showWayBack({ view, tweens }: { view: BoardView; tweens: Tweens }, before: readonly Chip[]): void {
  const hasOneLike = (chips: readonly Chip[], { x, y, colour }: Chip) =>
    chips.some((chip) => chip.x === x && chip.y === y && chip.colour === colour);
  const gone = before.filter((chip) => !hasOneLike(view.chips, chip));
  for (const chip of view.chips.filter((chip) => !hasOneLike(before, chip))) {
    const { x, y, colour } = chip;
    const way = (from: Chip) => Math.hypot(from.x - x, from.y - y);
    const [from] = gone.filter((other) => other.colour === colour).sort((a, b) => way(a) - way(b));
    if (!from) continue;
    gone.splice(gone.indexOf(from), 1);
    Object.assign(chip, { x: from.x, y: from.y });
    tweens.to(chip, { x, y }, SECONDS, { ease: quad.out });
    // Checkers that only make room for others aren't lifted.
    if (way(from) < CHIP) continue;
    tweens.to(chip, { lift: 1 }, SECONDS / 2, { ease: quad.out, repeat: 1, reflect: true });
  }
}
