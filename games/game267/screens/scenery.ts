import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { HEIGHT, WIDTH } from '../rules/pitch.ts';
import type { ScreenName, World } from '../world.ts';

/** Makes a screen with the ground that all screens share. It fills windows of every shape. */
export function newScreen(world: World, name: ScreenName): { screen: GameScreen; ground: Layer } {
  const screen = new GameScreen(name, WIDTH, HEIGHT);
  const ground = screen.layer('ground', { fill: 0x12154a });
  const picture = ground.picture('ground', WIDTH / 2, HEIGHT / 2, 0, 0);
  picture.follows(() => {
    const { w, h } = screen.seen;
    const view = world.ground.viewFor(screen.seen);
    picture.picture = view.name;
    const growth = Math.max(1, w / view.width, h / view.height);
    picture.width = view.width * growth;
    picture.height = view.height * growth;
  });
  return { screen, ground };
}

/** Asks the player to turn a phone that is held sideways. */
export function askToTurn(): GameScreen {
  const screen = new GameScreen('rotate', WIDTH, HEIGHT);
  screen.layer('rotate', { fill: 0x1a1d42 }).picture('rotate', WIDTH / 2, HEIGHT / 2, 640, 640);
  return screen;
}
