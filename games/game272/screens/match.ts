import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { ballFlight3, type ShootOutCup } from '../../../kits/event-sheet/cups/shoot-out/match-screen.ts';
import { SPOT } from '../../../kits/event-sheet/cups/shoot-out/pitch.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

/** What the two pictures of the meadow show of the match's plane: that of a usual window, and of one held upright. */
const WIDE = { left: -260, top: -95, width: 1320, height: 640 };
const TALL = { left: -20, top: -760, width: 840, height: 1968 };
/** Seconds until the computer's ball is struck. */
const WAITS = 1.5;

function meadow(screen: CupScreen, layer: Layer): void {
  const [wide, tall] = [WIDE, TALL].map(({ left, top, width, height }, i) =>
    layer.picture(i ? 'meadowtall' : 'meadow', left + width / 2, top + height / 2, width, height),
  ) as [ReturnType<Layer['picture']>, ReturnType<Layer['picture']>];
  wide.does({
    follow() {
      tall.visible = screen.seen.h > WIDE.height;
      wide.visible = !tall.visible;
    },
  });
}

/** Nobody runs up: a ring closes around the ball until it is struck. */
function countdown(screen: CupScreen, layer: Layer): void {
  const ring = layer.picture('playergoalietarget', SPOT.x, SPOT.y - 18, 170, 170, { opacity: 0 });
  screen.time.to(ring, { opacity: 90 }, 0.3, { delay: WAITS - 0.9 });
  screen.time.to(ring, { width: 44, height: 44 }, 0.9, {
    delay: WAITS - 0.9,
    done: () => ring.remove(),
  });
}

/** The match of the league: a goal on a meadow, and a ball that goes as soon as the finger does. */
export const match = ballFlight3({
  scenery(screen, back, front) {
    meadow(screen, back);
    if ((screen.cup as ShootOutCup).match.whoShoots === 'cpu') countdown(screen, front());
    return { runUp: 0 };
  },
  end: (screen) => screen.goTo('interAd'),
});
