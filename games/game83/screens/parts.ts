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
/** The arcade around the screen, as large as most windows show it. */
const ROOM = { width: 3000, height: 1860 };
export const DARK = VEIL.colour;
/** Percent of it under a pause or a result: the table is still half lit. */
export const HALF = 100 * VEIL.alpha;

/** Every screen stands in the same arcade, which goes on beyond it in a window of another shape. */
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

/** A dark sheet over all that a window shows. */
export const darkness = (screen: GameScreen, layer: Layer, opacity: number) =>
  everywhere(screen, layer, 'darkbg', { picture: '', opacity, tint: DARK });

/** The table behind a menu. */
export const menuTable = (layer: Layer) => layer.picture('bgmenu', WIDTH / 2, HEIGHT / 2, 860, 1720);

/** The pictures of wide buttons have room for a glow: this much of them is the button. */
const WIDE = rectangle(-0.46, -0.34, 0.46, 0.34);

type Place = [layer: Layer, name: string, x: number, y: number, width: number, height: number];

/** A button that clicks and pales when it is tapped, and then acts. */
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

/** The three switches of the settings, one below the other. */
export function toggles(
  world: World,
  screen: GameScreen,
  layer: Layer,
  x: number,
  heights: readonly [number, number, number],
): void {
  const { globals } = world;
  // The page may turn it as well.
  screen.rule(() => (globals.sMusic === 'on' ? playMusic(world) : stopMusic(world)));
  (['particle', 'sound', 'music'] as const).forEach((setting, i) => {
    const name = SETTINGS[setting];
    const thing = layer.picture('btnonoff', x, heights[i]!, 103, 75);
    const turn = (on: boolean) => {
      thing.zoom = 1.2;
      globals[name] = on ? 'on' : 'off';
      // Heard when sounds are turned on, not when they are turned off.
      play(world, 'click');
    };
    asSwitch(screen, thing, () => globals[name] === 'on', turn);
  });
}
