import { Cover } from '../../../kits/event-sheet/behaviours/window.ts';
import { asButton, asSwitch } from '../../../kits/event-sheet/controls/button.ts';
import { rectangle } from '../../../kits/event-sheet/geometry/outline.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing, ThingOptions } from '../../../kits/event-sheet/scene/thing.ts';
import { VEIL } from '../../../platform/veil.ts';
import type { Globals } from '../rules/globals.ts';
import { play, playMusic, stopMusic, type World } from '../world.ts';

export const WIDTH = 720;
export const HEIGHT = 1280;
/** Size of the arcade's picture around the screen, enough for most windows. */
const ROOM = { width: 3000, height: 1860 };
export const DARK = VEIL.colour;
/** Opacity of the dark cover under the pause panel, in percent. The table stays visible. */
export const HALF = 100 * VEIL.alpha;

/** Makes a screen in front of the arcade, which also fills the parts of the window beyond the screen. */
export function newScreen(name: string, tint = 0xffffff): GameScreen {
  const screen = new GameScreen(name, WIDTH, HEIGHT);
  everywhere(screen, screen.layer('Room', { parallax: 0 }), 'room', { tint });
  return screen;
}

function everywhere(screen: GameScreen, layer: Layer, name: string, options: ThingOptions): Thing {
  const thing = layer.picture(name, WIDTH / 2, HEIGHT / 2, ROOM.width, ROOM.height, options);
  thing.does(new Cover(screen, thing));
  return thing;
}

/** A dark cover over everything that the window shows. */
export const darkness = (screen: GameScreen, layer: Layer, opacity: number) =>
  everywhere(screen, layer, 'darkbg', { picture: '', opacity, tint: DARK });

/** The table behind a menu. */
export const menuTable = (layer: Layer) => layer.picture('bgmenu', WIDTH / 2, HEIGHT / 2, 860, 1720);

/** The pictures of wide buttons have room for a glow. Only this part of them reacts to a tap. */
const WIDE = rectangle(-0.46, -0.34, 0.46, 0.34);

type Place = [layer: Layer, name: string, x: number, y: number, width: number, height: number];

/** A button. When tapped it clicks, becomes half transparent for a moment, and calls `tapped`. */
export function button(world: World, screen: GameScreen, place: Place, tapped: () => void): Thing {
  const [layer, ...rest] = place;
  const thing = layer.picture(...rest);
  if (thing.width > 2 * thing.height) thing.outline = WIDE;
  const click = () => {
    play(world, 'click');
    thing.opacity = 50;
    screen.wait(0.2, () => {
      thing.opacity = 100;
    });
  };
  return asButton(screen, thing, tapped, { click });
}

const SETTINGS = { particle: 'sParticle', sound: 'sSound', music: 'sMusic' } as const satisfies Record<
  string,
  keyof Globals
>;

/** The three switches of the settings, from top to bottom. */
export function toggles(
  world: World,
  screen: GameScreen,
  layer: Layer,
  x: number,
  heights: readonly [number, number, number],
): void {
  const { globals } = world;
  // Scripts of the page can also turn the music on or off.
  screen.rule(() => (globals.sMusic === 'on' ? playMusic(world) : stopMusic(world)));
  (['particle', 'sound', 'music'] as const).forEach((setting, i) => {
    const name = SETTINGS[setting];
    const thing = layer.picture('btnonoff', x, heights[i]!, 103, 75);
    const turn = (on: boolean) => {
      thing.zoom = 1.2;
      globals[name] = on ? 'on' : 'off';
      // This click is heard when the player turns sounds on, but not when they turn them off.
      play(world, 'click');
    };
    asSwitch(screen, thing, () => globals[name] === 'on', turn);
  });
}
