import type { CupScreen } from './cup-screen.ts';
import { PAIRS_WIDE } from './pair-list.ts';

/** Its middle below eight pairs. */
const LOW = 348;

/**
 * A front page that spins in, `up` higher than usual; its headline is printed when it lies still. Make the layer before
 * those that lie on the paper.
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
