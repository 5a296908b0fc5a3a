import { rectangle } from '../../../kits/event-sheet/geometry/outline.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { presses } from '../../../platform/pointers.ts';
import type { World } from '../world.ts';
import { piece } from './pieces.ts';
import { edges } from './stage.ts';

/** Small buttons also react to touches a little beside them, because a thumb is larger than they are. */
const AROUND = 0.72;
const ROOMY = rectangle(-AROUND, -AROUND, AROUND, AROUND);
const SMALL = 20;

/** A button that sinks under the finger, and acts when the finger is lifted there. */
export function pixelButton(
  screen: GameScreen,
  { sound }: World,
  button: Thing,
  act: () => void,
  click: 'click' | 'back' = 'click',
): Thing {
  if (button.width < SMALL) button.outline = ROOMY;
  button.follows(() => {
    button.frame = screen.touches.rests(button) ? 1 : 0;
  });
  screen.touches.onEnd(button, (finger) => {
    if (!screen.touches.isOn(finger.from, button) || !presses(finger, button)) return;
    sound.play(click);
    act();
  });
  return button;
}

type Corner = (screen: GameScreen) => { x: number; y: number };
export const upperLeft: Corner = (screen) => ({ x: edges(screen).left + 14, y: edges(screen).top + 14 });
export const besideSound: Corner = (screen) => ({ x: edges(screen).left + 40, y: edges(screen).top + 14 });
export const upperRight: Corner = (screen) => ({ x: edges(screen).right - 14, y: edges(screen).top + 14 });
export const besideScore = (side: 1 | -1) => () => ({ x: 175 + side * 50, y: 20 });

/** Keeps an object at its place when the window changes its shape. */
export function keepAt(screen: GameScreen, thing: Thing, at: Corner): Thing {
  const put = () => {
    const { x, y } = at(screen);
    thing.place(x, y);
  };
  put();
  thing.follows(put);
  return thing;
}

export function soundButton(screen: GameScreen, layer: Layer, world: World, at: Corner): Thing {
  const button = keepAt(screen, piece(layer, 'sound', 0, 0), at);
  button.follows(() => {
    button.picture = world.sound.silent ? 'silence' : 'sound';
  });
  return pixelButton(screen, world, button, () => {
    world.sound.silent = !world.sound.silent;
  });
}
