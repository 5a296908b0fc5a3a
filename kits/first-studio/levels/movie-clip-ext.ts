import { Container, Matrix, Point } from 'pixi.js';
import { Main } from '../app/main.ts';
import type { Batching } from '../gfx/batching.ts';
import { BitmapBatch } from '../gfx/bitmap-batch.ts';
import { placeIn } from '../gfx/bounds.ts';
import { isInZones } from './hit-zones.ts';
import type { LevelMain } from './level-main.ts';
import type { ClassRecord, ElementRecord, Placing } from './pack.ts';

const FRAME_TIME = 1000 / 24;
const NO_CLIP: ClassRecord = { totalFrames: 0, frames: [], labels: [] };

export const matrixOf = ({ a, b, c, d, tx, ty }: Placing): Matrix => new Matrix(a, b, c, d, tx, ty);

type Callback = (element: MovieClipExt) => void;

/** An element of a level. It shows the frames of a clip, and plays the clip's named animations. */
export class MovieClipExt extends Container {
  protected readonly main = Main.current as LevelMain;
  override name: string;
  groupName: string;
  layerName: string;
  readonly labels: ClassRecord['labels'];
  readonly sounds: ClassRecord['sounds'];
  readonly hitObjects: NonNullable<ClassRecord['hitObjects']>;
  readonly totalFrames: number;
  /** The pictures of each frame. */
  readonly framesList: Container[];
  isPlaying = true;
  /** Name of the animation that is playing or was played last. */
  curLabel = '';
  curStartFrame = -1;
  curEndFrame = -1;
  isLoop = false;
  playCallback: Callback | null = null;
  /** An extra transform of the hit zones, in screen coordinates. */
  addonMatrix: Matrix | null = null;
  destroied = false;
  private position_ = 0;
  private forced = -1;
  private beforeForced = -1;
  private shown: Container | null = null;

  constructor(
    readonly mainData: ElementRecord | null,
    space: Matrix | null = null,
    readonly batch: Batching | null = null,
  ) {
    super();
    const { name = '', folder = '', layer = '', element } = mainData ?? {};
    this.name = name;
    this.groupName = folder;
    this.layerName = layer;
    const clip = element ? this.main.levelsData.classes[element.libName] : NO_CLIP;
    if (!clip) throw new Error(`the element "${name}" has no clip "${element?.libName}"`);
    this.labels = clip.labels;
    this.sounds = clip.sounds;
    this.hitObjects = clip.hitObjects ?? [];
    this.totalFrames = clip.totalFrames;
    this.framesList = clip.frames.map((frame) => this.framePicture(frame));
    if (element) {
      const matrix = matrixOf(element);
      this.setFromMatrix(space ? matrix.prepend(space) : matrix);
      this.alpha = element.al ?? 1;
    }
    this.showFrame();
  }

  get scaleX(): number {
    return this.scale.x;
  }
  set scaleX(scale: number) {
    this.scale.x = scale;
  }
  get scaleY(): number {
    return this.scale.y;
  }
  set scaleY(scale: number) {
    this.scale.y = scale;
  }

  /**
   * Position in the clip, in frames. Its whole part is the visible frame. While the clip plays, a new position also
   * plays the sounds of all frames up to it.
   */
  get curFrame(): number {
    return this.position_;
  }
  set curFrame(position: number) {
    if (this.isPlaying)
      for (const { name, frame } of this.sounds ?? [])
        if (frame >= this.position_ && frame <= position) this.sound(name);
    this.position_ = position;
  }

  /** A frame that is shown in place of the animation. −1 returns to the animation. */
  get forcedRenderFrame(): number {
    return this.forced;
  }
  set forcedRenderFrame(frame: number) {
    if (frame === this.forced) return;
    if (this.forced < 0) this.beforeForced = this.position_;
    this.forced = frame;
    this.curFrame = frame < 0 ? this.beforeForced : frame;
    this.showFrame();
  }

  play(): void {
    this.isPlaying = true;
  }

  stop(): void {
    this.isPlaying = false;
  }

  gotoAndPlay(frame: number, callback: Callback | null = null): void {
    this.playCallback = callback;
    this.isPlaying = true;
    this.leaveLabel();
    this.curFrame = frame;
  }

  gotoAndStop(frame: number): void {
    this.isPlaying = false;
    this.leaveLabel();
    this.curFrame = frame;
    this.showFrame();
  }

  /** Shows the last frame of an animation. */
  gotoAndStopLabel(name: string): void {
    const end = this.labels.find((label) => label.name.startsWith(`${name}_`) && label.name.includes('_end'));
    if (!end) return;
    this.gotoAndStop(end.frame);
    this.curLabel = name;
  }

  nextFrame(): void {
    const next = Math.floor(this.position_) + 1;
    this.curFrame = next >= this.totalFrames ? 0 : next;
    this.showFrame();
  }

  /** Plays an animation. Returns whether the clip has it. */
  playLabel(name: string, callback: Callback | null = null): boolean {
    if (this.curLabel === name && this.isPlaying) return true;
    const own = this.labels.filter((label) => label.name.startsWith(`${name}_`));
    const end = own.filter((label) => label.name.includes('_end')).pop();
    const start = own.filter((label) => !label.name.includes('_end')).pop();
    this.curStartFrame = start && end ? start.frame : -1;
    this.curEndFrame = start && end ? end.frame : -1;
    if (!start || !end) return false;
    this.isPlaying = true;
    this.playCallback = callback;
    this.curLabel = name;
    this.curFrame = start.frame;
    this.isLoop = /_loop/i.test(start.name);
    this.isPlaying = !start.name.includes('_stop');
    this.update(0);
    return true;
  }

  /** Plays from the current frame to the last one. */
  playWithCallBack(callback: Callback | null): void {
    this.isPlaying = true;
    this.playCallback = callback;
    this.curLabel = '';
    this.isLoop = false;
    this.curStartFrame = 0;
    this.curEndFrame = this.totalFrames - 1;
  }

  /** Plays all frames once, from the first one. */
  playThrough(callback: Callback | null = null): void {
    this.gotoAndPlay(0);
    this.playWithCallBack(callback);
  }

  copyStateFrom(other: MovieClipExt): void {
    this.curFrame = other.curFrame;
    this.curLabel = other.curLabel;
    this.isLoop = other.isLoop;
    this.isPlaying = other.isPlaying;
    this.curStartFrame = other.curStartFrame;
    this.curEndFrame = other.curEndFrame;
    this.showFrame();
  }

  hasLabel(text: string): boolean {
    return this.labels.some(({ name }) => name.includes(text));
  }

  /** Unlike `hasLabel`, compares whole names. */
  hasClearLabel(text: string): boolean {
    return this.labels.some(({ name }) => name === text);
  }

  /** Returns −1 if the label doesn't exist. */
  getLabelFrame(text: string): number {
    return this.labels.find(({ name }) => name === text)?.frame ?? -1;
  }

  getFrameLabels(frame: number): string[] | null {
    const names = this.labels.filter((label) => label.frame === frame).map(({ name }) => name);
    return names.length ? names : null;
  }

  /** Whether a point of the screen is in a hit zone of the visible frame. */
  checkHitHitzone(x: number, y: number): boolean {
    return isInZones(this.zonePlace().applyInverse({ x, y }), this.zones);
  }

  /**
   * Returns the middle of the visible frame's hit zones on the screen. Without hit zones, it is the element's own
   * place.
   */
  getHitZoneCenterPoint(): Point {
    const points = this.zones.flatMap((zone) => zone.points);
    if (!points.length) points.push(this);
    const mean = (key: 'x' | 'y') => points.reduce((all, point) => all + point[key], 0) / points.length;
    return this.zonePlace().apply(new Point(mean('x'), mean('y')));
  }

  /** Adds a copy of the element on top of the level. */
  clone(): MovieClipExt {
    return this.main.desk.levels.add(this.mainData!);
  }

  update(milliseconds: number): void {
    if (this.destroied || this.forced >= 0) return;
    let isThrough = false;
    if (this.isPlaying) {
      this.curFrame += milliseconds / FRAME_TIME;
      if (this.curEndFrame >= 0) {
        if (this.position_ > this.curEndFrame) {
          isThrough = true;
          this.isPlaying = this.isLoop;
          this.curFrame = this.isLoop ? this.curStartFrame : this.curEndFrame;
        }
      } else if (this.position_ >= this.totalFrames) this.curFrame = 0;
    }
    const callback = isThrough ? this.playCallback : null;
    if (callback) {
      this.playCallback = null;
      callback(this);
    }
    // A hidden element keeps its old picture, because each change makes the renderer go through all elements again.
    if (this.visible || milliseconds === 0) this.showFrame();
  }

  /** Removes the element. Other code that still uses it can go on setting its place. */
  override destroy(): void {
    if (this.destroied) return;
    this.destroied = true;
    this.playCallback = null;
    for (const { name } of this.sounds ?? []) this.main.stopSpriteSound(name.split('_')[0]!);
    this.removeChildren();
    this.removeFromParent();
    for (const frame of this.framesList) frame.destroy({ children: true });
    this.framesList.length = 0;
  }

  private get zones() {
    return this.hitObjects[Math.floor(this.position_)] ?? [];
  }

  private zonePlace(): Matrix {
    const place = this.parent ? placeIn(this.parent, this.main) : new Matrix();
    return this.addonMatrix ? place.prepend(this.addonMatrix) : place;
  }

  private leaveLabel(): void {
    this.curLabel = '';
    this.curStartFrame = -1;
    this.curEndFrame = -1;
    this.isLoop = false;
  }

  private framePicture(values: ClassRecord['frames'][number]): Container {
    const frame = new Container();
    for (let i = 0; i < values.length; i += 8) {
      const name = String(values[i]);
      const [a, b, c, d, tx, ty, alpha] = values.slice(i + 1, i + 8).map(Number) as [
        number,
        number,
        number,
        number,
        number,
        number,
        number,
      ];
      const batch = this.batch?.has(name) ? this.batch : this.main.getBatchByImName(name);
      const picture = frame.addChild(new BitmapBatch(batch, name));
      picture.alpha = alpha;
      picture.transform.matrix = new Matrix(a, b, c, d, tx, ty);
    }
    return frame;
  }

  private showFrame(): void {
    const frame = this.framesList[Math.floor(this.position_)] ?? null;
    if (frame === this.shown || this.destroied) return;
    if (this.shown) this.removeChild(this.shown);
    if (frame) this.addChildAt(frame, 0);
    this.shown = frame;
  }

  private sound(name: string): void {
    const [sound = '', way] = name.split('_');
    if (way === 'stop') this.main.stopSpriteSound(sound);
    else if (way === undefined || way === 'once' || way === 'loop') this.main.playSpriteSound(sound, way === 'loop');
  }
}
