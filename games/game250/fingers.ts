import { presses } from '../../platform/pointers.ts';
import type { RunningGame } from '../../platform/running-game.ts';
import { buttonAt, pressButton } from './buttons.ts';
import type { Surface } from './canvas-fit.ts';
import { recordSwipe, resetSwipe, swipeBeganAt } from './rules/flick.ts';
import { state, surroundings } from './rules/state.ts';
import { shootBall } from './rules/world-step.ts';
import { currentScreen } from './world.ts';

/** A finger that moves further than this, in units, doesn't tap. */
const TAP = 14;
/** Milliseconds that a flick has taken at most when its first move is heard. */
const AT_ONCE = 100;

interface Finger {
  id: number;
  /** Where and when it came down. */
  x: number;
  y: number;
  time: number;
  /** How the phone was held. */
  upright: boolean;
  taps: boolean;
  /** It hasn't begun its flick. */
  waits: boolean;
  /** It came while the last ball was still under way. */
  early: boolean;
}

/** In a round a finger flicks the ball; elsewhere, and on buttons, it taps. While a round waits for its files none counts. */
export function hearFingers(
  game: RunningGame,
  { field, canvas }: Pick<Surface, 'field' | 'canvas'>,
  isWaiting: () => boolean,
): void {
  let finger: Finger | null = null;

  const toUnits = (x: number, y: number) => {
    const { left, top } = canvas.getBoundingClientRect();
    return {
      x: ((x - left) * state.skaleFaktorX) / state.resolutionC,
      y: ((y - top) * state.skaleFaktorY) / state.resolutionC,
    };
  };
  const touched = ({ x, y }: { x: number; y: number }) => {
    state.touchX = x;
    state.touchY = y;
  };

  // The bars beside the game belong to it, too: a flick may begin and end there.
  game.hearFingers(
    field,
    {
      press(touch) {
        // The newest finger plays, for others may rest on the screen; but none takes a flying ball from another.
        if ((state.gesteAktiv && state.ballGestartet) || !state.input_erlaubt || isWaiting()) return;
        touched(touch);
        const taps = !state.spielAktiv || Boolean(buttonAt());
        const { id, x, y } = touch;
        const upright = state.portrait;
        finger = { id, x, y, time: surroundings.now(), upright, taps, waits: !taps, early: state.ballGestartet };
        currentScreen.isPressed = taps && !buttonAt();
      },
      move(touch) {
        if (touch.id !== finger?.id) return;
        touched(touch);
        // The round may have ended since it came down, or the phone been turned below it.
        if (finger.taps || !state.spielAktiv || finger.upright !== state.portrait) return;
        // A finger that came too early flicks the next ball.
        if (finger.waits && !state.ballGestartet) {
          finger.waits = false;
          resetSwipe();
          state.gesteAktiv = true;
          // A slow device may tell of a quick flick by a single move, when it is all the way up already.
          const { x, y, time, early } = finger;
          if (!early && y - touch.y >= state.gesteStartRect[5]!)
            swipeBeganAt(x, y, Math.max(time, surroundings.now() - AT_ONCE));
        }
        recordSwipe(shootBall);
      },
      release(touch, cancelled) {
        if (touch.id !== finger?.id) return;
        const { x, y, taps } = finger;
        finger = null;
        currentScreen.isPressed = false;
        state.gesteAktiv = false;
        if (!taps || cancelled || !state.input_erlaubt) return;
        touched(touch);
        if (Math.hypot(touch.x - x, touch.y - y) <= TAP && presses(touch, buttonAt())) pressButton();
      },
    },
    toUnits,
  );
}
