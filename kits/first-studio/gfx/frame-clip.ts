import { Matrix } from 'pixi.js';
import { BatchPlace } from './batch-place.ts';
import type { Batching } from './batching.ts';
import { SimpleDObj } from './simple-d-obj.ts';

interface Renderable {
  parent: unknown;
  render(): void;
}

/** The images of a clip, each with the frame that shows it, and the labels of each frame. */
interface ClipRecord {
  framesData: {
    totalFrames: number;
    frames: { i: string; a: number; b: number; c: number; d: number; tx: number; ty: number; f: number }[];
  };
  labels: readonly (readonly string[])[];
}

/** Milliseconds per frame, on every display. */
const FRAME = 1000 / 60;

/** A lightweight animation, which its owner must render on every frame. Its methods count frames from 1. */
export class FrameClip extends BatchPlace {
  name = '';
  visible = true;
  isPlaying = true;
  /** Frames at which the animation stops, counted from 0. */
  readonly stopFrames: number[] = [];
  readonly totalFrames: number;
  readonly currentLabels: readonly { name: string; frame: number }[];
  /** The label that begins on the frame played last, or empty. `currentLabel` keeps the last one that wasn't empty. */
  currentFrameLabel = '';
  currentLabel = '';
  /** The objects on each frame. */
  private readonly frames: Renderable[][];
  private frame = 0;
  private time = 0;

  /** All images must be in one sheet: the first sheet that contains the clip's first image. */
  constructor({ framesData, labels }: ClipRecord, atlases: readonly Batching[]) {
    super();
    this.totalFrames = Math.max(1, Math.trunc(framesData.totalFrames));
    this.frames = Array.from({ length: this.totalFrames }, () => []);
    const batch = atlases.find((atlas) => atlas.has(framesData.frames[0]?.i ?? ''));
    for (const { i, a, b, c, d, tx, ty, f } of batch ? framesData.frames : []) {
      const image = new SimpleDObj(batch!, i, new Matrix(a, b, c, d, tx, ty));
      image.parent = this;
      this.frames[f]?.push(image);
    }
    this.currentLabels = runsOf(labels);
  }

  get currentFrame(): number {
    return this.frame + 1;
  }

  play(): void {
    this.isPlaying = true;
  }
  stop(): void {
    this.isPlaying = false;
  }
  /** `frame` is a number or a label. */
  gotoAndPlay(frame: number | string): void {
    this.goTo(frame);
    this.play();
  }
  gotoAndStop(frame: number | string): void {
    this.goTo(frame);
    this.stop();
  }
  nextFrame(): void {
    this.goTo(this.currentFrame + 1);
  }
  prevFrame(): void {
    this.goTo(this.currentFrame - 1);
  }

  frameHasLabelName(name: string): boolean {
    return this.hasLabel(name, this.frame);
  }
  /** Whether a label begins on the current frame. */
  frameIsLabelName(name: string): boolean {
    return this.hasLabel(name, this.frame) && !this.hasLabel(name, this.frame - 1);
  }

  // Children are added to the current frame, and are only visible on this frame.

  get numChildren(): number {
    return this.shown.length;
  }
  addChild<T extends Renderable>(child: T): T {
    return this.addChildAt(child, this.numChildren);
  }
  addChildAt<T extends Renderable>(child: T, index: number): T {
    child.parent = this;
    this.shown.splice(index, 0, child);
    return child;
  }
  getChildAt(index: number): Renderable | undefined {
    return this.shown[index];
  }
  removeChild<T extends Renderable>(child: T): T {
    child.parent = null;
    const at = this.shown.indexOf(child);
    if (at >= 0) this.shown.splice(at, 1);
    return child;
  }
  removeChildAt(index: number): void {
    const child = this.getChildAt(index);
    if (child) this.removeChild(child);
  }

  update(milliseconds: number): void {
    for (this.time += milliseconds; this.time >= FRAME - 0.01; this.time -= FRAME) if (this.isPlaying) this.step();
  }

  render(): void {
    if (this.visible) for (const child of this.shown) child.render();
  }

  private get shown(): Renderable[] {
    return this.frames[this.frame]!;
  }

  private step(): void {
    this.currentFrameLabel = this.currentLabels.find(({ frame }) => frame === this.frame)?.name ?? '';
    this.currentLabel = this.currentFrameLabel || this.currentLabel;
    this.frame = (this.frame + 1) % this.totalFrames;
    if (this.stopFrames.includes(this.frame)) this.stop();
  }

  private hasLabel(wanted: string, at: number): boolean {
    return this.currentLabels.some(({ name, frame }) => name === wanted && frame === at);
  }

  private goTo(frame: number | string): void {
    const wanted =
      typeof frame === 'number'
        ? Math.trunc(frame) - 1
        : (this.currentLabels.find(({ name }) => name === frame)?.frame ?? 0);
    this.frame = Math.min(Math.max(wanted, 0), this.totalFrames - 1);
  }
}

/** A label that continues over several frames is listed once, with its first frame. */
function runsOf(labels: ClipRecord['labels']): { name: string; frame: number }[] {
  const named = labels.flatMap((names, frame) => names.map((name) => ({ name, frame })));
  return named.filter(({ name }, i) => name !== named[i - 1]?.name);
}
