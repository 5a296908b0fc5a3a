import { Container, Sprite, Texture } from 'pixi.js';
import type { Layer } from '../scene/layer.ts';
import type { GameScreen } from '../scene/screen.ts';
import type { Thing } from '../scene/thing.ts';
import { type Node, nodeFor } from './nodes.ts';
import type { Pictures } from './pictures.ts';

/** How a screen is drawn. */
export interface Look {
  pictures: Pictures;
  /** For pixel art: everything is drawn at whole units. */
  pixels: boolean;
}

const between = (from: number, to: number, part: number) => from + (to - from) * part;

/** Draws a screen. Moving objects are drawn between their last position (`part` is 0) and the current one (1). */
export class ScreenView {
  readonly display = new Container();
  private readonly layers: LayerView[] = [];

  constructor(
    private readonly screen: GameScreen,
    private readonly look: Look,
  ) {}

  update(part: number): void {
    const { view, viewBefore, width, height, layers } = this.screen;
    // Layers may be added while the screen runs.
    for (let i = this.layers.length; i < layers.length; i++) {
      const layer = new LayerView(this.screen, layers[i]!, this.look);
      this.layers.push(layer);
      this.display.addChild(layer.display);
    }
    const x = between(viewBefore.x, view.x, part) - width / 2;
    const y = between(viewBefore.y, view.y, part) - height / 2;
    for (const layer of this.layers) layer.update(part, x, y);
  }

  close(): void {
    for (const layer of this.layers) layer.close();
    this.display.destroy({ children: true });
  }
}

class LayerView {
  readonly display = new Container();
  private readonly fill: Sprite | undefined;
  private readonly things = new Container();
  private shown: readonly Thing[] = [];
  private readonly nodes = new Map<Thing, Node>();

  constructor(
    private readonly screen: GameScreen,
    private readonly layer: Layer,
    private readonly look: Look,
  ) {
    if (layer.fill !== undefined) this.fill = new Sprite({ texture: Texture.WHITE, tint: layer.fill });
    if (this.fill) this.display.addChild(this.fill);
    this.display.addChild(this.things);
  }

  update(part: number, scrollX: number, scrollY: number): void {
    const { layer, display, things, fill, screen } = this;
    display.visible = layer.visible;
    if (!layer.visible) return;
    display.alpha = layer.opacity / 100;
    const { zoom, parallax, before } = layer;
    const x = screen.width / 2;
    const y = screen.height / 2;
    things.scale.set(zoom);
    const { pixels } = this.look;
    things.pivot.set(x + whole(scrollX * parallax, pixels), y + whole(scrollY * parallax, pixels));
    const slidX = between(before.x, layer.x, part);
    const slidY = between(before.y, layer.y, part);
    things.position.set(x + whole(slidX, pixels), y + whole(slidY, pixels));
    if (fill) {
      // A little larger than the window. Otherwise half a pixel of the layers below would be visible at the edge.
      fill.position.set(screen.seen.x - 2, screen.seen.y - 2);
      fill.setSize(screen.seen.w + 4, screen.seen.h + 4);
    }
    this.match();
    const { shown, nodes } = this;
    for (let i = 0; i < shown.length; i++) place(shown[i]!, nodes.get(shown[i]!)!, part, pixels);
  }

  close(): void {
    for (const node of this.nodes.values()) remove(node);
    this.nodes.clear();
    this.shown = [];
  }

  /** Adds and removes nodes, so that they match the layer's objects and their order. */
  private match(): void {
    const wanted = this.layer.things;
    const { shown, nodes, things } = this;
    let same = wanted.length === shown.length;
    for (let i = 0; same && i < shown.length; i++) same = wanted[i] === shown[i];
    if (same) return;
    const gone = new Set(shown);
    wanted.forEach((thing, i) => {
      gone.delete(thing);
      let node = nodes.get(thing);
      if (!node) {
        node = nodeFor(thing, this.look.pictures);
        nodes.set(thing, node);
        things.addChild(node.display);
      }
      node.display.zIndex = i;
    });
    for (const thing of gone) {
      remove(nodes.get(thing)!);
      nodes.delete(thing);
    }
    this.shown = [...wanted];
  }
}

const whole = (value: number, pixels: boolean) => (pixels ? Math.round(value) : value);

function remove({ display, close }: Node): void {
  if (close) close();
  else display.destroy({ children: true });
}

function place(thing: Thing, node: Node, part: number, pixels: boolean): void {
  const { display } = node;
  const visible = thing.visible && thing.opacity > 0;
  display.visible = visible;
  if (!visible) return;
  const { before } = thing;
  const x = between(before.x, thing.x, part);
  const y = between(before.y, thing.y, part);
  if (pixels) {
    // Round the position of the picture's edge, because its middle may lie between two pixels.
    const left = thing.width * thing.originX;
    const top = thing.height * thing.originY;
    display.position.set(Math.round(x - left) + left, Math.round(y - top) + top);
  } else display.position.set(x, y);
  // Turn the shorter way round.
  const turn = thing.angle === before.angle ? 0 : ((((thing.angle - before.angle) % 360) + 540) % 360) - 180;
  display.angle = before.angle + turn * part;
  display.alpha = Math.min(1, thing.opacity / 100);
  display.blendMode = thing.additive ? 'add' : 'normal';
  node.update();
  if (thing.stretch !== 1) stretch(display, thing.stretch);
  else if (node.stretched) display.skew.set(0);
  node.stretched = thing.stretch !== 1;
}

/** Stretches a display vertically on the screen, even if it is turned. Its own scale would turn with it. */
function stretch(display: Container, high: number): void {
  const wide = 1 / Math.sqrt(high);
  const [c, s] = [Math.cos(display.rotation), Math.sin(display.rotation)];
  display.scale.set(display.scale.x * Math.hypot(c * wide, s * high), display.scale.y * Math.hypot(s * wide, c * high));
  display.skew.set(-Math.atan2(s * wide, c * high), Math.atan2(s * high, c * wide));
  display.rotation = 0;
}
