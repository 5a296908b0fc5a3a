import { type Container, Sprite, Texture } from 'pixi.js';
import { sine } from '../../../../platform/ease.ts';
import { pick } from '../../../../platform/random.ts';
import type { BitmapBatch } from '../../gfx/bitmap-batch.ts';
import { boxIn } from '../../gfx/bounds.ts';
import { type Pixels, readPixels } from '../../gfx/pixels.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import { DragObject } from './drag-object.ts';
import type { LevelTools } from './level-tools.ts';
import { MaskPicture } from './mask-picture.ts';
import type { Tool, Work } from './tool.ts';

const PATIENCE = 2500;
/** The brush is applied each time it has moved by this share of its size, so that a quick finger leaves no gaps. */
const STRIDE = 0.25;
const SWEEP = { time: 2.5, beyond: 10, start: 3, turns: 6 };

/** The first picture of the frame that an element shows. */
const pictureOf = (element: MovieClipExt): BitmapBatch =>
  element.framesList[Math.floor(element.curFrame)]!.children[0] as BitmapBatch;

/** The picture that the player paints: its pixels, and the sprite that shows them. */
interface Canvas {
  picture: MaskPicture;
  sprite: Sprite;
  /** Updates the sprite after painting. */
  renew(): void;
}

/** Tools that paint a picture or wipe it away. The last picture stays, so that a later tool can wipe away the paint. */
export class MaskTools {
  private canvas: Canvas | null = null;
  private readonly sprites: Sprite[] = [];

  constructor(readonly tools: LevelTools) {}

  start(tool: Tool): Work {
    const { tools } = this;
    const { record } = tool;
    const draws = record.action === 'MASK_DRAW';
    const target = tool.targets[tools.turnOf(tool)] ?? '';
    if (draws || target !== 'PREVIOUS') this.canvas = this.getToolMask(target, record.maskIndex ?? 1, draws);
    if (!this.canvas) throw new Error(`the tool "${tool.element.name}" has nothing to wipe`);
    const brush = tools.desk.getElementByName(record.brushObject!)!;
    const Work = record.isAutoMask ? SweepWork : PaintWork;
    return new Work(tools, tool, this.canvas, brush, draws);
  }

  /** Clears the picture that was painted last. */
  hideLastMask(): void {
    this.canvas?.picture.clear();
    this.canvas?.renew();
  }

  destroy(): void {
    for (const sprite of this.sprites) sprite.destroy({ texture: true, textureSource: true });
  }

  /**
   * Puts the picture of a frame below its element: empty for painting, or complete for wiping. The first frame is 1.
   */
  private getToolMask(name: string, frame: number, isEmpty: boolean): Canvas {
    const element = this.tools.desk.getElementByName(name)!;
    element.gotoAndStop(frame - 1);
    const { texture } = pictureOf(element);
    const full = readPixels(texture);
    const picture = new MaskPicture(full, isEmpty, texture.source.resolution);
    const canvas = document.createElement('canvas');
    canvas.width = full.width;
    canvas.height = full.height;
    const context = canvas.getContext('2d')!;
    const bytes = new Uint8ClampedArray(picture.shown.buffer as ArrayBuffer);
    const image = new ImageData(bytes, full.width, full.height);
    context.putImageData(image, 0, 0);
    const shown = Texture.from({ resource: canvas, resolution: texture.source.resolution }, true);
    const sprite = new Sprite(shown);
    this.sprites.push(sprite);
    element.updateLocalTransform();
    sprite.setFromMatrix(element.localTransform);
    const parent = element.parent as Container;
    parent.addChildAt(sprite, parent.getChildIndex(element));
    const renew = () => {
      context.putImageData(image, 0, 0);
      shown.source.update();
    };
    return { picture, sprite, renew };
  }
}

abstract class MaskWork implements Work {
  readonly blocks = true;
  protected readonly hand: DragObject;
  private readonly pixels: Pixels;
  private readonly corner: { x: number; y: number };

  constructor(
    protected readonly tools: LevelTools,
    protected readonly tool: Tool,
    protected readonly canvas: Canvas,
    protected readonly brush: MovieClipExt,
    protected readonly draws: boolean,
  ) {
    const picture = pictureOf(brush);
    this.pixels = readPixels(picture.texture, canvas.picture.density);
    this.corner = { x: picture.x, y: picture.y };
    this.hand = new DragObject(tools, tool.record);
  }

  abstract update(milliseconds: number): void;

  protected get sprite(): Sprite {
    return this.canvas.sprite;
  }

  /** Paints a line from the brush's last place to its current one. The scales of brush and picture are ignored. */
  protected stroke(from: { x: number; y: number } = this.brush): void {
    const { brush, corner, sprite, canvas, pixels, draws } = this;
    const { density } = canvas.picture;
    const at = (way: number) => Math.floor(way * density);
    const length = Math.hypot(brush.x - from.x, brush.y - from.y) * density;
    const steps = Math.max(1, Math.ceil(length / (Math.min(pixels.width, pixels.height) * STRIDE)));
    for (let i = 1; i <= steps; i++) {
      const x = from.x + ((brush.x - from.x) * i) / steps + corner.x - sprite.x;
      const y = from.y + ((brush.y - from.y) * i) / steps + corner.y - sprite.y;
      canvas.picture.stamp(pixels, at(x), at(y), draws);
    }
    canvas.renew();
  }

  destroy(): void {
    this.hand.show(false);
  }
}

/** The player paints with the finger. Each release checks whether the picture is done. */
class PaintWork extends MaskWork {
  private readonly hint = this.tools.desk.getElementByName('drawEraseTutor_hidden');
  private isDragging = false;
  private strokeIsNew = true;
  private idle = 0;

  press(): void {
    this.isDragging = true;
    this.strokeIsNew = true;
    this.tools.setDragSound(this.tool.record.dragSound ?? null);
    this.hideHint();
  }

  release(): void {
    if (!this.isDragging) return;
    this.isDragging = false;
    this.tools.setDragSound(null);
    this.hand.show(false);
    this.hideHint();
    const isDone = this.canvas.picture.checkUndone(this.draws).length === 0;
    if (!isDone) return;
    this.canvas.renew();
    this.tools.finishWork();
  }

  update(milliseconds: number): void {
    const { tools, hint } = this;
    if (tools.isBlockedAction) return;
    if (this.isDragging) {
      const { brush } = this;
      const before = this.strokeIsNew ? undefined : { x: brush.x, y: brush.y };
      this.strokeIsNew = false;
      this.hand.show(true);
      brush.position.copyFrom(tools.desk.getMouseCoordsInLevels());
      this.stroke(before);
      return;
    }
    this.idle += milliseconds;
    if (this.idle >= PATIENCE && hint && !hint.visible) this.showHint(hint);
  }

  override destroy(): void {
    super.destroy();
    this.hideHint();
  }

  /** Puts the hint on a pixel that isn't done yet. */
  private showHint(hint: MovieClipExt): void {
    const { sprite, canvas, tools } = this;
    const { full, density } = canvas.picture;
    const undone = canvas.picture.checkUndone(this.draws);
    if (!undone.length) return;
    const at = pick(tools.desk.main.random, undone);
    hint.visible = true;
    hint.gotoAndPlay(0);
    hint.position.set(sprite.x + (at % full.width) / density, sprite.y + Math.floor(at / full.width) / density);
  }

  private hideHint(): void {
    this.idle = 0;
    if (this.hint) this.hint.visible = false;
  }
}

/** After one press on the picture, the hand moves over it and paints by itself. */
class SweepWork extends MaskWork {
  private sweeps = false;

  press(): void {
    const { tools, brush, sprite } = this;
    const { desk } = tools;
    if (this.sweeps || !desk.hitsMouse(sprite)) return;
    this.sweeps = true;
    tools.setDragSound(this.tool.record.dragSound ?? null);
    const { width, height } = boxIn(sprite, sprite.parent);
    brush.position.set(sprite.x - SWEEP.start, sprite.y - SWEEP.start);
    const down = { y: brush.y + height + SWEEP.beyond };
    desk.tweens.to(brush, down, SWEEP.time, { ease: sine.out, done: () => this.finish() });
    const hand = this.hand.inner;
    if (!hand) return;
    hand.visible = true;
    hand.position.set(sprite.x + width / 20, brush.y);
    desk.tweens.to(hand, down, SWEEP.time, { ease: sine.out });
    const across = { x: hand.x + width * 0.9 };
    const turns = { ease: sine.inOut, repeat: SWEEP.turns - 1, reflect: true };
    desk.tweens.to(hand, across, SWEEP.time / SWEEP.turns, turns);
  }

  update(): void {
    if (this.sweeps) this.stroke();
  }

  /** Completes the picture, because a slow device may have left gaps. */
  private finish(): void {
    this.canvas.picture.complete(this.draws);
    this.canvas.renew();
    this.tools.finishWork();
  }
}
