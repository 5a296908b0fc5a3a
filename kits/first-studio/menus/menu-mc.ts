import { Sprite, type Texture } from 'pixi.js';
import type { Batching } from '../gfx/batching.ts';

const FRAME = 1000 / 60;
const MOST = 100;

interface MenuMCOptions {
  /** Frames per 1/60 second. */
  speed?: number;
  loop?: boolean;
  /** Milliseconds before the animation begins. `loopDelay` is the wait after each round. */
  startDelay?: number;
  loopDelay?: number;
}

/** Plays numbered pictures: "PREFIX0000", "PREFIX0001" … If a number is missing, the picture before it stays. */
export class MenuMC extends Sprite {
  isPlaying = true;
  currentFrame = 0;
  private readonly frames: readonly Texture[];
  private curDelay: number;

  constructor(
    batching: Batching,
    prefix: string,
    private readonly options: MenuMCOptions = {},
  ) {
    const numbers = Array.from({ length: MOST }, (_, i) => `${prefix}${String(i).padStart(4, '0')}`);
    const there = numbers.map((name) => batching.has(name));
    const frames: Texture[] = [];
    for (let i = there.indexOf(true); i >= 0 && i <= there.lastIndexOf(true); i++)
      frames.push(there[i] ? batching.getTexture(numbers[i]!) : frames[frames.length - 1]!);
    super(frames[0]);
    this.frames = frames;
    this.curDelay = options.startDelay ?? 0;
  }

  get totalFrames(): number {
    return this.frames.length;
  }

  startFromFrame1(): void {
    this.currentFrame = 0;
    this.isPlaying = true;
  }

  /** Time counts only while the animation is visible. */
  update(milliseconds: number): void {
    const { speed = 1, loop = true, loopDelay = 0 } = this.options;
    if (!this.isPlaying || !this.visible || this.alpha === 0 || !this.frames.length) return;
    this.curDelay -= milliseconds;
    if (this.curDelay > 0) return;
    this.curDelay = 0;
    this.currentFrame += (milliseconds / FRAME) * speed;
    const isOver = this.currentFrame >= this.totalFrames;
    this.texture = this.frames[isOver ? this.totalFrames - 1 : Math.floor(this.currentFrame)]!;
    if (!isOver) return;
    this.isPlaying = loop;
    this.currentFrame = loop ? 0 : this.totalFrames - 1;
    this.curDelay = loopDelay;
  }
}
