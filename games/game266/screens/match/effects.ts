import { spring } from '../../../../kits/event-sheet/behaviours/spring.ts';
import type { CupScreen } from '../../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { Burst } from '../../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../../kits/event-sheet/scene/layer.ts';
import type { Point } from '../../rules/goal.ts';

const SPARKS = { speed: 330, speedSpread: 160, size: 17, sizeSpread: 10, acceleration: -420, gravity: 300, life: 0.55 };
const WARM = 0xfff0b0;
const FLASHES = 36;
/** A shake ends when it is smaller than this many pixels. After a second, the share `FADES` of it is left. */
const STILL = 0.3;
const FADES = 0.0008;

/** Effects for the great moments of a match: light, shaking, and words. */
export function effects(screen: CupScreen, stands: Layer) {
  const { random } = screen.cup;
  const lights = screen.layer('lights');
  const words = screen.layer('words', { parallax: 0 });
  const rest = { ...screen.view };
  let jolt = 0;
  let time = 0;
  screen.rule((seconds) => {
    if (jolt === 0) return;
    time += seconds;
    jolt = jolt < STILL ? 0 : jolt * FADES ** seconds;
    screen.view.x = rest.x + jolt * Math.sin(time * 83);
    screen.view.y = rest.y + jolt * Math.cos(time * 67);
  });
  /** Shakes everything except the board, by this many pixels. */
  const shake = (pixels: number) => {
    jolt = pixels;
  };
  return {
    shake,
    /** Shows light and sparks where the ball meets a glove. */
    hit(at: Point, strength: number) {
      const ring = lights.picture('ring', at.x, at.y, 120, 120, { additive: true });
      ring.zoom = 0.4;
      screen.time.to(ring, { zoom: 1 + 0.6 * strength, opacity: 0 }, 0.32, { done: () => ring.remove() });
      lights.add(new Burst('spark', at.x, at.y, { ...SPARKS, count: 8 + 10 * strength }, random)).tint = WARM;
      shake(3 + 3 * strength);
    },
    /** Shows the flashes of spectators who take pictures. */
    cheer() {
      for (let i = 0; i < FLASHES; i++) {
        const flash = stands.picture('spark', 50 + 700 * random(), 166 + 44 * random(), 20, 20, { opacity: 0 });
        screen.time.to(flash, { opacity: 95 }, 0.07, {
          delay: 1.8 * random(),
          repeat: 1,
          reflect: true,
          done: () => flash.remove(),
        });
      }
    },
    announce(text: string, tint = 0xffffff) {
      const shown = screen.write(words, 'titletext', 400, 118, text, { scale: 1.15, tint, most: 640 });
      spring(screen, shown, 0.5, 0.3);
      screen.time.to(shown, { opacity: 0, y: 96 }, 0.35, { delay: 0.9, done: () => shown.remove() });
    },
  };
}
