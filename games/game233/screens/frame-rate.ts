import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { write } from './stage.ts';

/** Two taps on this part of the screen within this many seconds show the frame rate. */
const DOUBLE = 0.4;
const PLACE = { left: 948, right: 1173, bottom: 42 };

export function frameRate(screen: GameScreen, layer: Layer, now = () => performance.now()): void {
  const text = write(layer, 'fpsText', 1060, 28, { points: 11, bold: true, tint: 0xccffff });
  text.visible = false;
  let [frames, since, tapped, time] = [0, now(), -1, 0];
  screen.touches.onTap(undefined, ({ x, y }) => {
    if (x < PLACE.left || x > PLACE.right || y > PLACE.bottom) return;
    if (time - tapped < DOUBLE) text.visible = true;
    tapped = time;
  });
  screen.rule((seconds) => {
    time += seconds;
    frames++;
    if (now() - since < 1000) return;
    text.text = `FPS: ${Math.round((frames * 1000) / (now() - since))}`;
    [frames, since] = [0, now()];
  });
}
