import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { BEGINS } from '../../../kits/event-sheet/cups/shoot-out/kick.ts';
import { ballFlight3, type ShootOutCup } from '../../../kits/event-sheet/cups/shoot-out/match-screen.ts';
import { isDecided } from '../../../kits/event-sheet/cups/shoot-out/order.ts';
import { SPOT } from '../../../kits/event-sheet/cups/shoot-out/pitch.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

/** What the two pictures of the meadow show of the match's plane: that of a usual window, and of one held upright. */
const WIDE = { left: -260, top: -95, width: 1320, height: 640 };
const TALL = { left: -20, top: -760, width: 840, height: 1968 };
/** Seconds in which the ring closes. */
const CLOSES = 0.9;

function meadow(screen: CupScreen, layer: Layer): void {
  const put = (name: string, { left, top, width, height }: typeof WIDE) =>
    layer.picture(name, left + width / 2, top + height / 2, width, height);
  const wide = put('meadow', WIDE);
  const tall = put('meadowtall', TALL);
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
  const delay = BEGINS - CLOSES;
  screen.time.to(ring, { opacity: 90 }, 0.3, { delay });
  screen.time.to(ring, { width: 44, height: 44 }, CLOSES, { delay, done: () => ring.remove() });
}

/** The match of the league: a goal on a meadow, and a ball that goes as soon as the finger does. */
export const match = ballFlight3({
  scenery(screen, back, front) {
    const { match, state } = screen.cup as ShootOutCup;
    meadow(screen, back);
    const goesOn = !isDecided(match.shotNumber, state.tempResultPlayer, state.tempResultCPU);
    if (match.whoShoots === 'cpu' && goesOn) countdown(screen, front());
    return { runUp: 0 };
  },
  end: (screen) => screen.goTo('interAd'),
});
