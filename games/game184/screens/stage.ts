import { ScrollTo } from '../../../kits/event-sheet/behaviours/window.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { BEYOND, HEIGHT, WIDTH } from '../measures.ts';
import { LAYOUT } from '../page-names.ts';
import type { World } from '../world.ts';

/** The screen with its ground, and a camera that can shake. */
export function stage(world: World, ground: 'ground' | 'meadow') {
  const screen = new GameScreen(LAYOUT, WIDTH, HEIGHT);
  screen.backdrop = 'stands';
  const size = { width: WIDTH + 2 * BEYOND.x, height: HEIGHT + 2 * BEYOND.y };
  const back = screen.layer('Ground').add(new Thing(ground, WIDTH / 2, HEIGHT / 2, size));
  const camera = new ScrollTo(screen, new Thing('camera', WIDTH / 2, HEIGHT / 2), world.random);
  screen.does(camera);
  screen.rule(() => {
    if (!world.sound.isPlaying('music')) world.sound.play('theme', { loop: true, tag: 'music' });
  });
  return { screen, back, camera };
}

/** The part of the ground that the window shows. */
export function edges({ seen }: GameScreen) {
  const left = Math.max(seen.x, -BEYOND.x);
  const top = Math.max(seen.y, -BEYOND.y);
  return {
    left: Math.ceil(left),
    top: Math.ceil(top),
    right: Math.floor(Math.min(seen.x + seen.w, WIDTH + BEYOND.x)),
    bottom: Math.floor(Math.min(seen.y + seen.h, HEIGHT + BEYOND.y)),
  };
}
