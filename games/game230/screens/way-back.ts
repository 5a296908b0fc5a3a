import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { BoardView } from './board-view.ts';
import type { Chip } from './chip.ts';
import { CHIP } from './geometry.ts';

const SECONDS = 0.3;

/** After a step is taken back: checkers that lie elsewhere now come from where the nearest of their colour was. */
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
    // Neighbours that only make room don't take off.
    if (way(from) < CHIP) continue;
    tweens.to(chip, { lift: 1 }, SECONDS / 2, { ease: quad.out, repeat: 1, reflect: true });
  }
}
