import type { CupScreen } from './cup-screen.ts';
import { PAIRS_WIDE } from './pair-list.ts';

/** The y of the newspaper's middle when eight pairs are listed above it. */
const LOW = 348;

/**
 * A newspaper that spins in, `up` units higher than `LOW`. Its headline appears when it has stopped. Call this before
 * you create layers that lie over the newspaper.
 */
export function newspaper(screen: CupScreen, up: number, headline: () => string): void {
  const layer = screen.layer('Newspapers');
  screen.enlarge(PAIRS_WIDE, layer);
  const paper = layer.picture('newspapersbase', 419.5, LOW - up, 389, 191, { angle: 180 });
  paper.zoom = 0.1;
  screen.time.to(paper, { angle: 360, zoom: 1 }, 0.5, {
    done() {
      const text = headline();
      const size = text.length > 44 ? 0.78 : 0.95;
      const print = screen.write(layer, 'headline', 430, LOW - 9 - up, () => text, {
        scale: size,
        width: 320,
        leading: -24,
      });
      print.opacity = 0;
      screen.time.to(print, { opacity: 100 }, 0.3);
    },
  });
}
