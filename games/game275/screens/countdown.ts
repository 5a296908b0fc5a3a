import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { cubic } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';

const GROW = 0.5;
const STAY = 0.5;

/** Shows a picture that grows in the middle of the canvas, stays for a while and disappears. */
export function showMessage(
  layer: Layer,
  name: string,
  scales: [from: number, to: number],
  stay: number,
  then = () => {},
) {
  const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings;
  const picture = layer.addChild(createCentred(getSprite(name), CANVAS_WIDTH / 2, CANVAS_HEIGHT / 2));
  const [from, to] = scales;
  picture.scale.set(from);
  layer.tweens.to(picture.scale, { x: to, y: to }, GROW, { ease: cubic.out });
  layer.tweens.after(GROW + stay, () => {
    picture.destroy();
    then();
  });
}

/** Shows 3, 2, 1 and the start message, then calls `done`. */
export function countDown(layer: Layer, done: () => void): void {
  const show = ([name, ...others]: readonly string[], from: number) => {
    if (!name) {
      done();
      return;
    }
    playSound(others.length ? 'baseball_countdown_1' : 'baseball_countdown_2', 1, false);
    showMessage(layer, name, [from, 1.3], STAY, () => show(others, 0.7));
  };
  show(['3', '2', '1', 'start_msg'], 1);
}
