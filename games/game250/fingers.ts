import type { RunningGame } from '../../platform/running-game.ts';
import { buttonAt, pressButton } from './buttons.ts';
import type { Surface } from './canvas-fit.ts';
import { recordSwipe, resetSwipe, swipeBeganAt } from './rules/flick.ts';
import { spiel, surroundings } from './rules/state.ts';
import { shootBall } from './rules/world-step.ts';
import { currentScreen } from './world.ts';

/** A finger that moves further than this, in units, doesn't tap. */
const TIPP = 14;
/** Milliseconds that a flick has taken at most when its first move is heard. */
const SOFORT = 100;

interface Finger {
  id: number;
  /** Where and when it came down. */
  x: number;
  y: number;
  zeit: number;
  taps: boolean;
  /** It hasn't begun its flick. */
  waits: boolean;
  /** It came while the last ball was still under way. */
  early: boolean;
}

/** In a round a finger flicks the ball; elsewhere, and on buttons, it taps. */
export function hearFingers(game: RunningGame, { field, canvas }: Pick<Surface, 'field' | 'canvas'>): void {
  let finger: Finger | null = null;

  const toUnits = (x: number, y: number) => {
    const { left, top } = canvas.getBoundingClientRect();
    return {
      x: ((x - left) * spiel.skaleFaktorX) / spiel.resolutionC,
      y: ((y - top) * spiel.skaleFaktorY) / spiel.resolutionC,
    };
  };
  const touched = ({ x, y }: { x: number; y: number }) => {
    spiel.touchX = x;
    spiel.touchY = y;
  };

  // The bars beside the game belong to it, too: a flick may begin and end there.
  game.hearFingers(
    field,
    {
      press(touch) {
        // The newest finger plays, for others may rest on the screen; but none takes a flying ball from another.
        if ((spiel.gesteAktiv && spiel.ballGestartet) || !spiel.input_erlaubt) return;
        touched(touch);
        const taps = !spiel.spielAktiv || Boolean(buttonAt());
        const { id, x, y } = touch;
        finger = { id, x, y, zeit: surroundings.jetzt(), taps, waits: !taps, early: spiel.ballGestartet };
        currentScreen.gedrueckt = taps && !buttonAt();
      },
      move(touch) {
        if (touch.id !== finger?.id) return;
        touched(touch);
        // A finger that came too early flicks the next ball.
        if (finger.waits && !spiel.ballGestartet) {
          finger.waits = false;
          resetSwipe();
          spiel.gesteAktiv = true;
          // A slow device may tell of a quick flick by a single move, when it is all the way up already.
          const { x, y, zeit, early } = finger;
          if (!early && y - touch.y >= spiel.gesteStartRect[5]!)
            swipeBeganAt(x, y, Math.max(zeit, surroundings.jetzt() - SOFORT));
        }
        if (!finger.taps) recordSwipe(shootBall);
      },
      release(touch, cancelled) {
        if (touch.id !== finger?.id) return;
        const { x, y, taps } = finger;
        finger = null;
        currentScreen.gedrueckt = false;
        spiel.gesteAktiv = false;
        if (!taps || cancelled || !spiel.input_erlaubt) return;
        touched(touch);
        if (Math.hypot(touch.x - x, touch.y - y) <= TIPP) pressButton();
      },
    },
    toUnits,
  );
}
