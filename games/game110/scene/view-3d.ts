import { LinearSRGBColorSpace, PerspectiveCamera, type Scene, Vector3, WebGLRenderer } from 'three';
import { hasGraphicsCard } from '../../../platform/graphics-card.ts';
import type { ViewCamera } from './view-camera.ts';

/** Device pixels a page pixel; fewer where the processor draws. */
const DENSITY = { card: 2, none: 0.6 };

/** The window onto the scene: a canvas below all pictures. */
export class View3D {
  width = 1;
  height = 1;
  camera: ViewCamera;
  private readonly renderer: WebGLRenderer;
  private readonly eye = new PerspectiveCamera();
  private readonly point = new Vector3();

  /** Throws where nothing can draw a scene. */
  constructor(
    canvas: HTMLCanvasElement,
    readonly scene: Scene,
    camera: ViewCamera,
    readonly isPlain = !hasGraphicsCard(),
  ) {
    this.camera = camera;
    this.renderer = new WebGLRenderer({ canvas, antialias: !isPlain, powerPreference: 'high-performance' });
    // All colours are painted as they shall be seen.
    this.renderer.outputColorSpace = LinearSRGBColorSpace;
  }

  resize(width: number, height: number): void {
    this.width = width;
    this.height = height;
    const density = this.isPlain ? DENSITY.none : Math.min(window.devicePixelRatio || 1, DENSITY.card);
    this.renderer.setPixelRatio(density);
    this.renderer.setSize(width, height);
  }

  /** All that a later frame needs is made ready now. */
  prepare(): void {
    this.renderer.compile(this.scene, this.aim());
  }

  render(): void {
    this.renderer.render(this.scene, this.aim());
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

  private aim(): PerspectiveCamera {
    this.camera.applyTo(this.eye, this.width, this.height);
    return this.eye;
  }
}
