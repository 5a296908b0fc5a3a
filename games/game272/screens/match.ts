import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import { surroundings } from '../../../kits/event-sheet/cups/parts/surroundings.ts';
import { BEGINS } from '../../../kits/event-sheet/cups/shoot-out/kick.ts';
import { ballFlight3, type ShootOutCup } from '../../../kits/event-sheet/cups/shoot-out/match-screen.ts';
import { isDecided } from '../../../kits/event-sheet/cups/shoot-out/order.ts';
import { SPOT } from '../../../kits/event-sheet/cups/shoot-out/pitch.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';

/** Seconds in which the ring around the ball closes. */
const CLOSES = 0.9;
/**
 * Seconds before a kick at which its aim is shown, because players can't react in time to the ball alone. Each round
 * shows it later by `TELLS_LATER`.
 */
const TELLS = 0.2;
const TELLS_LATER = 0.015;
const ROSE = 0xff8f84;

/** Shows when the computer will shoot: a ring closes around the ball, because there is no run-up. */
function countdown(screen: CupScreen, layer: Layer): void {
  const ring = layer.picture('playergoalietarget', SPOT.x, SPOT.y - 18, 170, 170, { opacity: 0 });
  const delay = BEGINS - CLOSES;
  screen.time.to(ring, { opacity: 90 }, 0.3, { delay });
  screen.time.to(ring, { width: 44, height: 44 }, CLOSES, { delay, done: () => ring.remove() });
}

/** Shows the aim of the computer's shot as a light, because there is no run-up from which a player could guess it. */
function tell(screen: CupScreen, layer: Layer, { match, state }: ShootOutCup): void {
  screen.wait(BEGINS - TELLS + TELLS_LATER * state.roundNum, () => {
    const options = { tint: ROSE, opacity: 95 };
    const light = layer.picture('playergoalietarget', match.cpuShootX, match.cpuShootY, 120, 120, options);
    screen.time.to(light, { width: 48, height: 48 }, TELLS, {
      done: () => screen.time.to(light, { opacity: 0 }, 0.4, { done: () => light.remove() }),
    });
  });
}

/** The match of the league: a goal on a meadow, and a ball that flies as soon as the finger is lifted. */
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
