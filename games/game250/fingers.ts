import { presses } from '../../platform/pointers.ts';
import type { RunningGame } from '../../platform/running-game.ts';
import { buttonAt, pressButton } from './buttons.ts';
import type { Surface } from './canvas-fit.ts';
import { recordSwipe, resetSwipe, swipeBeganAt } from './rules/flick.ts';
import { state, surroundings } from './rules/state.ts';
import { shootBall } from './rules/world-step.ts';
import { currentScreen } from './world.ts';

/** Units that a finger may move during a tap. */
const TAP = 14;
/** Longest time in milliseconds that a flick may have taken before its first move is reported. */
const AT_ONCE = 100;

interface Finger {
  id: number;
  /** Where and when the finger came down. */
  x: number;
  y: number;
  time: number;
  /** Whether the phone was upright when the finger came down. */
  upright: boolean;
  taps: boolean;
  /** Whether the finger hasn't begun its flick yet. */
  waits: boolean;
  /** Whether the finger came down while the previous ball was still moving. */
  early: boolean;
}

/**
 * During a round a finger flicks the ball. On buttons and on other screens it taps. All fingers are ignored while a
 * round waits for its files.
 */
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

  // Fingers also count beside the game, because a flick may begin or end there.
  game.hearFingers(
    field,
    {
      press(touch) {
        // The newest finger plays, because others may only rest on the screen. But while one finger curls a flying
        // ball, no other takes over.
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
        // Since the finger came down, the round may have ended, or the phone may have been turned.
        if (finger.taps || !state.spielAktiv || finger.upright !== state.portrait) return;
        // A finger that came down too early flicks the next ball.
        if (finger.waits && !state.ballGestartet) {
          finger.waits = false;
          resetSwipe();
          state.gesteAktiv = true;
          // On a slow device, the first reported move may already contain the whole flick.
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
