import { LinearSRGBColorSpace, type Object3D, PerspectiveCamera, type Scene, Vector3, WebGLRenderer } from 'three';
import type { ViewCamera } from './view-camera.ts';

/** Device pixels a page pixel, with a graphics card and where the processor draws. */
const DENSITY = { card: { most: 2, least: 1 }, none: { most: 1, least: 0.6 } };
/** Whose frames take longer than this on average gets fewer pixels to draw. What takes very long has another cause. */
const SLOW = { card: { from: 22, to: 90 }, none: { from: 34, to: 260 }, frames: 40, share: 0.75 };

/** Where things of the scene are seen, and what is seen where. */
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

  /** A point of the hall as pixels of the view; its depth runs from 0, near, to 1. */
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

  /** All that a later frame needs is made ready now. */
  prepare(): void {}
  /** Frames follow each other after this many milliseconds. */
  render(_milliseconds: number): void {}

  protected aim(): PerspectiveCamera {
    this.camera.applyTo(this.eye, this.width, this.height);
    return this.eye;
  }
}

/**
 * The window onto the scene: a canvas below all pictures. Later versions of the library than 0.162 need WebGL 2, which
 * the oldest phones that we build for don't have.
 */
export class View3D extends Eye {
  private readonly renderer: WebGLRenderer;
  private readonly kind: 'card' | 'none';
  private density: number;
  /** The average of the last frames, in milliseconds. */
  private frameTime = 0;

  /** Throws where nothing can draw a scene. */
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
    // All colours are painted as they shall be seen.
    this.renderer.outputColorSpace = LinearSRGBColorSpace;
    // Asking for them waits until each program is ready.
    this.renderer.debug.checkShaderErrors = false;
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.renderer.setPixelRatio(this.density);
    this.renderer.setSize(width, height);
  }

  /** Drawn for the first time in play, a flash or a machine would hold the picture up: all is drawn once now. */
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
