import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { surroundings } from '../../../kits/event-sheet/cups/parts/surroundings.ts';
import { BEGINS } from '../../../kits/event-sheet/cups/shoot-out/kick.ts';
import { ballFlight3, type ShootOutCup } from '../../../kits/event-sheet/cups/shoot-out/match-screen.ts';
import { isDecided } from '../../../kits/event-sheet/cups/shoot-out/order.ts';
import { SPOT } from '../../../kits/event-sheet/cups/shoot-out/pitch.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

/** Seconds in which the ring closes. */
const CLOSES = 0.9;
/** So long before the kick one sees where it will go, a little later in each round: a ball alone is faster than a hand. */
const TELLS = 0.2;
const TELLS_LATER = 0.015;
const ROSE = 0xff8f84;

/** Nobody runs up: a ring closes around the ball until it is struck. */
function countdown(screen: CupScreen, layer: Layer): void {
  const ring = layer.picture('playergoalietarget', SPOT.x, SPOT.y - 18, 170, 170, { opacity: 0 });
  const delay = BEGINS - CLOSES;
  screen.time.to(ring, { opacity: 90 }, 0.3, { delay });
  screen.time.to(ring, { width: 44, height: 44 }, CLOSES, { delay, done: () => ring.remove() });
}

/** Without a run-up nobody can read the shot: a light shows its place as the ball is struck. */
function tell(screen: CupScreen, layer: Layer, { match, state }: ShootOutCup): void {
  screen.wait(BEGINS - TELLS + TELLS_LATER * state.roundNum, () => {
    const options = { tint: ROSE, opacity: 95 };
    const light = layer.picture('playergoalietarget', match.cpuShootX, match.cpuShootY, 120, 120, options);
    screen.time.to(light, { width: 48, height: 48 }, TELLS, {
      done: () => screen.time.to(light, { opacity: 0 }, 0.4, { done: () => light.remove() }),
    });
  });
}

/** The match of the league: a goal on a meadow, and a ball that goes as soon as the finger does. */
export const match = ballFlight3({
  scenery(screen, back, front) {
    const cup = screen.cup as ShootOutCup;
    const { match, state } = cup;
    surroundings(screen, back, 'meadow');
    const goesOn = !isDecided(match.shotNumber, state.tempResultPlayer, state.tempResultCPU);
    if (match.whoShoots === 'cpu' && goesOn) {
      const layer = front();
      countdown(screen, layer);
      tell(screen, layer, cup);
    }
    return { runUp: 0 };
  },
  end: (screen) => screen.goTo('interAd'),
});
