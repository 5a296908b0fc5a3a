import type { Point } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { cubic } from '../../../platform/ease.ts';
import type { TablePicture } from './table.ts';

/** Makes a paddle grow for a moment, because it has hit the puck. */
export function kick(screen: GameScreen, paddle: Thing): void {
  paddle.zoom = 1.07;
  screen.time.to(paddle, { zoom: 1 }, 0.15, { ease: cubic.out });
}

/**
 * Shows a paddle that glides from its place in the last point to its new one. The real paddle is invisible until then,
 * but already follows the finger.
 */
export function glide(screen: GameScreen, layer: Layer, paddle: Thing, from: Point): void {
  const { name, width, height } = paddle;
  const seen = layer.picture('gliding', from.x, from.y, width, height, { picture: name });
  const way = { left: 1 };
  seen.follows(() => {
    seen.x = paddle.x + (from.x - paddle.x) * way.left;
    seen.y = paddle.y + (from.y - paddle.y) * way.left;
  });
  paddle.opacity = 0;
  screen.time.to(way, { left: 0 }, 0.3, {
    ease: cubic.inOut,
    done() {
      paddle.opacity = 100;
      seen.remove();
    },
  });
}

/** Shows rings around a paddle until the player moves it, so that they notice which one is theirs. */
export function invite(screen: GameScreen, table: TablePicture, paddle: Thing, isPlay: () => boolean): void {
  const { x, y } = paddle;
  const call = () => {
    if (paddle.x !== x || paddle.y !== y) return;
    if (isPlay()) table.ring(paddle, 130, 330, 0.9);
    screen.wait(1.1, call);
  };
  screen.wait(0.8, call);
}
