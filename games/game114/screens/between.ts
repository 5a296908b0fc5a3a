import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { gleam } from '../../../kits/event-sheet/behaviours/gleam.ts';
import { Rotate } from '../../../kits/event-sheet/behaviours/simple.ts';
import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import { Anchor } from '../../../kits/event-sheet/behaviours/window.ts';
import { asButton } from '../../../kits/event-sheet/controls/button.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { type Thing, Tiled } from '../../../kits/event-sheet/scene/thing.ts';
import type { Random } from '../../../platform/random.ts';
import { SCREEN } from '../pitch.ts';
import type { World } from '../world.ts';

/**
 * Colour of the loading bar and the curtains. They share it, because without a graphics card each new colour of a plain
 * area delays the page.
 */
export const DARK = 0x1a1d42;
const GOLD = 0xffd23c;

/** The balls around the title: size, angle in degrees, and seconds to fade in. */
const FLOAT_BALLS = [
  [75.8, -23.2, 0.4],
  [59.6, -27.2, 0.4],
  [63.9, 70.8, 0.6],
  [56.8, -26.4, 0.6],
] as const;

/** Creates a screen between matches, with its layers from bottom to top and its background. */
export function newLayout(name: string) {
  const screen = new GameScreen(name, SCREEN.w, SCREEN.h);
  const bg = screen.layer('bg', { fill: 0xffffff, parallax: 0 });
  const anchored = <T extends Thing>(thing: T): T => {
    thing.does(new Anchor(screen, thing, ['left', 'right', 'top', 'bottom']));
    return thing;
  };
  const corner = { originX: 0, originY: 0 };
  anchored(bg.picture('ground', 0, 0, SCREEN.w, SCREEN.h, corner));
  const size = { width: 852, height: 480 };
  anchored(bg.add(new Tiled('bgPattern', 0, 0, { ...corner, ...size, picture: 'bgdotstile', opacity: 7 })));
  screen.layer('Layer 1');
  screen.layer('black', { fill: 0, opacity: 40, parallax: 0 });
  const top = screen.layer('top', { parallax: 0 });
  const texts = screen.layer('texts', { parallax: 0 });
  return { screen, top, texts };
}

export function addRays(top: Layer, x: number, y: number): void {
  const rays = top.picture('rays', x, y, 689.1, 689.8, { picture: 'sunray' });
  rays.does(new Rotate(rays, 20));
}

/** A strip across the window, with a golden line at its upper and lower edge. */
export function addBand(screen: GameScreen, top: Layer, y: number, height: number): void {
  const look = { width: 855, originX: 0, originY: 0 };
  const wide = (thing: Thing) => thing.does(new Anchor(screen, thing, ['left', 'right']));
  wide(top.add(new Tiled('band', -0.9, y, { ...look, height, opacity: 60 })));
  for (const edge of [y - 3, y + height]) wide(top.picture('', -0.9, edge, 855, 3, { ...look, tint: GOLD }));
}

/** Shows the title, and the balls that float around it at these positions. */
export function addTitle(
  screen: GameScreen,
  top: Layer,
  y: number,
  balls: readonly (readonly [x: number, y: number])[],
  random: Random,
): void {
  const title = top.picture('titleLogo', 427, y, 292.1, 187.1, { picture: 'logo', opacity: 0 });
  fade(screen, title, 0.4, { to: 100 });
  FLOAT_BALLS.forEach(([size, angle, seconds], i) => {
    const ball = top.picture('floatBall', ...balls[i]!, size, size, { angle, opacity: 0 });
    gleam(top, 'ballgleam', ball);
    fade(screen, ball, seconds, { to: 100 });
    ball.does(new Rotate(ball, 90));
    ball.does(new Sine(ball, 'size', { period: 1 + 0.5 * random(), magnitude: 10 + 10 * random() }));
  });
}

type Place = [x: number, y: number, width?: number, height?: number];

/** A button to the last screen (slot 0) or to the next one (slot 1). Enter and Space press the button with slot 1. */
export function navButton(
  world: World,
  screen: GameScreen,
  layer: Layer,
  slot: 0 | 1,
  [x, y, width = 179.8, height = 78.6]: Place,
  pressed: () => void,
): Thing {
  const button = layer.picture('navButton', x, y, width, height, { picture: 'buttons', frame: slot });
  button.mirrored = slot === 1;
  const click = () => world.sound.play('click');
  asButton(screen, button, pressed, { click });
  const press = () => {
    if (!button.visible) return;
    click();
    pressed();
  };
  if (slot === 1) for (const key of ['Enter', 'Space']) screen.keys.onPress(key, press);
  else screen.back = press;
  return button;
}
