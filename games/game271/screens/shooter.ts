import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { kitColours } from '../../../kits/event-sheet/cups/rules/kit-colours.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

/** The area that each frame shows, the number of frames, and frames per second. After 1.4 s the foot meets the ball. */
const PART = { x: 140, y: 110, width: 400, height: 440 };
const FRAMES = 28;
const RATE = (FRAMES - 1) / 1.8;

/** The shooter in a team's clothes. He waits, runs up, and fades out when the ball has gone. */
export function shooter(screen: CupScreen, layer: Layer, code: string) {
  const { pattern, shirt, second, shorts } = kitColours(screen.cup.state, code);
  const place = { originX: 0, originY: 0 };
  const part = (name: string, tint = 0xffffff, picture = name) =>
    layer.picture(name, PART.x, PART.y, PART.width, PART.height, { ...place, tint, picture });
  const parts = [
    part('shooter'),
    part('shootershorts', shorts),
    part('shootershirt', shirt),
    part('stripes', second, `s${String(pattern).padStart(2, '0')}`),
  ];
  let runs = false;
  screen.rule((seconds) => {
    if (!runs) return;
    for (const one of parts) one.frame = Math.min(FRAMES - 1, one.frame + RATE * seconds);
  });
  return {
    run() {
      runs = true;
    },
    leave() {
      for (const one of parts) screen.time.to(one, { opacity: 0 }, 0.45, { delay: 0.1 });
    },
  };
}
