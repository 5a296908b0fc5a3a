import { Cover } from '../../../kits/event-sheet/behaviours/window.ts';
import { rectangle } from '../../../kits/event-sheet/geometry/outline.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { PlainText } from '../../../kits/event-sheet/scene/plain-text.ts';
import { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';

export const WIDTH = 1280;
export const HEIGHT = 720;
/** Size of the picture of the table, which is larger than the screen. */
export const AROUND = { width: 1880, height: 1060 };
const GREY = 0xcccccc;
/** Pixels per point. Font sizes are in points. */
const POINT = 4 / 3;

/** A screen in front of the garden in which the table stands. */
export function gardenScreen(name: string): GameScreen {
  const screen = new GameScreen(name, WIDTH, HEIGHT);
  screen.backdrop = 'bg';
  const garden = screen.layer('bg').picture('bg', WIDTH / 2, HEIGHT / 2, AROUND.width, HEIGHT);
  garden.does(new Cover(screen, garden));
  return screen;
}

interface Written {
  points: number;
  bold?: boolean;
  tint?: number;
  align?: 'left' | 'center' | 'right';
  /** Width in pixels at which the text wraps. */
  width?: number;
  text?: string;
}

/** A line of text. x, y is its left end, its middle or its right end, depending on `align`. */
export function write(layer: Layer, name: string, x: number, y: number, written: Written): PlainText {
  const { points, align = 'center', tint = GREY, bold = false, width = 0, text = '' } = written;
  const originX = { left: 0, center: 0.5, right: 1 }[align];
  return layer.add(
    new PlainText(name, x, y, { font: 'match-caps', size: points * POINT, bold, tint, align, originX, width, text }),
  );
}

/** A message over the table. Its shadow keeps it readable on the white lines. */
export function writeMessage(layer: Layer, y: number, text: string, points = 29): PlainText {
  const written = { points, bold: true, width: 572, text };
  const shadow = write(layer, 'messageShadow', 0, 0, { ...written, tint: 0x12301c });
  const message = write(layer, 'messageText', WIDTH / 2, y, { ...written, tint: 0xffffff });
  message.follows(() => {
    shadow.text = message.text;
    Object.assign(shadow, { x: message.x + 2, y: message.y + 3 });
  });
  return message;
}

/** Makes an object react to touches that miss it by this many pixels, because a thumb is larger than many buttons. */
export function reachable<T extends Thing>(thing: T, x: number, y: number): T {
  const [u, v] = [0.5 + x / thing.width, 0.5 + y / thing.height];
  thing.outline = rectangle(-u, -v, u, v);
  return thing;
}

/** The button that leaves a match, in the upper right corner. */
export const backButton = (layer: Layer): Thing => layer.picture('back', 1230, 50, 96, 96);

/** Makes a pressed button half transparent until the next screen appears. */
export function dim(thing: Thing): void {
  thing.opacity = 50;
}
