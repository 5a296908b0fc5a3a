import { LinearSRGBColorSpace, type Object3D, PerspectiveCamera, type Scene, Vector3, WebGLRenderer } from 'three';
import type { ViewCamera } from './view-camera.ts';

/** Device pixels per page pixel, with a graphics card and without one. */
const DENSITY = { card: { most: 2, least: 1 }, none: { most: 1, least: 0.6 } };
/**
 * If frames take longer than `from` milliseconds on average, fewer pixels are drawn. Frames that take longer than `to`
 * have another cause and don't count.
 */
const SLOW = { card: { from: 22, to: 90 }, none: { from: 34, to: 260 }, frames: 40, share: 0.75 };

/** Converts between points of the scene and points on the screen. */
export class Eye {
  width = 1;
  height = 1;
  private readonly eye = new PerspectiveCamera();
  private readonly point = new Vector3();

  constructor(readonly camera: ViewCamera) {}

  resize(width: number, height: number): void {
    this.width = width;
    this.height = height;
  }

  /** Converts a point of the hall to pixels of the view. `depth` runs from 0 (near) to 1 (far). */
  project(x: number, y: number, z: number): { x: number; y: number; depth: number } {
    this.point.set(x, y, -z).project(this.aim());
    return {
      x: ((this.point.x + 1) / 2) * this.width,
      y: ((1 - this.point.y) / 2) * this.height,
      depth: (this.point.z + 1) / 2,
    };
  }

  unproject(x: number, y: number, depth: number): { x: number; y: number; z: number } {
    this.point.set((x / this.width) * 2 - 1, 1 - (y / this.height) * 2, depth * 2 - 1).unproject(this.aim());
    return { x: this.point.x, y: this.point.y, z: -this.point.z };
  }

  /** Prepares everything that later frames need. */
  prepare(): void {}
  /** Draws a frame. `_milliseconds`: the time since the last frame. */
  render(_milliseconds: number): void {}

  protected aim(): PerspectiveCamera {
    this.camera.applyTo(this.eye, this.width, this.height);
    return this.eye;
  }
}

/**
 * Draws the scene on a canvas below all pictures. Versions of the library after 0.162 need WebGL 2, which the oldest
 * supported phones don't have.
 */
export class View3D extends Eye {
  private readonly renderer: WebGLRenderer;
  private readonly kind: 'card' | 'none';
  private density: number;
  /** The average time of a frame, in milliseconds. */
  private frameTime = 0;

  /** Throws an error if the device can't draw 3D. */
  constructor(
    canvas: HTMLCanvasElement,
    private readonly scene: Scene,
    camera: ViewCamera,
    isPlain: boolean,
  ) {
    super(camera);
    this.kind = isPlain ? 'none' : 'card';
    this.density = Math.min(window.devicePixelRatio || 1, DENSITY[this.kind].most);
    this.renderer = new WebGLRenderer({ canvas, antialias: !isPlain, powerPreference: 'high-performance' });
    // All colours are shown exactly as they are painted.
    this.renderer.outputColorSpace = LinearSRGBColorSpace;
    // The check for errors would wait until each shader program is ready.
    this.renderer.debug.checkShaderErrors = false;
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.renderer.setPixelRatio(this.density);
    this.renderer.setSize(width, height);
  }

  /** Draws every object once. Otherwise the first flash or the first sweep during a match would cause a delay. */
  override prepare(): void {
    const { renderer, scene } = this;
    const changed: [Object3D, visible: boolean, frustumCulled: boolean][] = [];
    scene.traverse((thing) => {
      changed.push([thing, thing.visible, thing.frustumCulled]);
      Object.assign(thing, { visible: true, frustumCulled: false });
    });
    renderer.render(scene, this.aim());
    for (const [thing, visible, frustumCulled] of changed) Object.assign(thing, { visible, frustumCulled });
    renderer.render(scene, this.aim());
  }

  override render(milliseconds: number): void {
    const { from, to } = SLOW[this.kind];
    const { least } = DENSITY[this.kind];
    if (milliseconds < to) this.frameTime += (milliseconds - this.frameTime) / SLOW.frames;
    if (this.frameTime > from && this.density > least) {
      this.frameTime = 0;
      this.density = Math.max(least, this.density * SLOW.share);
      this.resize(this.width, this.height);
    }
    this.renderer.render(this.scene, this.aim());
  }
}
