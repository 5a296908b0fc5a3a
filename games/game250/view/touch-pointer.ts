import { swipePoints } from '../rules/flick.ts';
import { state, surroundings } from '../rules/state.ts';

/** Milliseconds for which the trail behind the finger is visible. */
const DURATION = 260;

/** Draws a light trail behind the finger. */
export function drawTouch(context: CanvasRenderingContext2D): void {
  const now = surroundings.now();
  const fresh = swipePoints.filter(({ time }) => now - time < DURATION);
  const k = state.resolutionC;
  context.lineCap = 'round';
  for (let i = 1; i < fresh.length; i++) {
    const [from, to] = [fresh[i - 1]!, fresh[i]!];
    const strength = (1 - (now - to.time) / DURATION) * (i / fresh.length);
    context.strokeStyle = `rgba(255,255,255,${(0.65 * strength).toFixed(3)})`;
    context.lineWidth = (2 + 7 * strength) * k;
    context.beginPath();
    context.moveTo(from.x * k, from.y * k);
    context.lineTo(to.x * k, to.y * k);
    context.stroke();
  }
}
