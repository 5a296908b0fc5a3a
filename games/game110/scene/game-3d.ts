import { Raycaster, Vector3 } from 'three';
import { Main } from '../../../kits/first-studio/app/main.ts';
import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import type { MovieClipExt } from '../../../kits/first-studio/levels/movie-clip-ext.ts';
import type { Scene3D } from '../../../kits/first-studio/levels/scene-3d.ts';
import type { LevelSetup } from '../../../kits/first-studio/levels/setup.ts';
import { expo, quad } from '../../../platform/ease.ts';
import { windowSize } from '../../../platform/window-size.ts';
import { BowlingMode } from '../match/bowling-mode.ts';
import { CameraDrag } from './camera-drag.ts';
import type { SceneContent } from './content.ts';
import type { FollowCameraControler } from './follow-camera.ts';
import { fading, isMesh, isSeen, type MeshNode, type Node3D } from './nodes.ts';
import { ChangeFrames } from './tools/change-frames.ts';
import { Expressions } from './tools/expressions.ts';
import { LeafParticle3D } from './tools/leaf-particles.ts';
import { Tutors } from './tools/tutors.ts';
import type { Eye } from './view-3d.ts';
import type { CameraPlace, ViewCamera } from './view-camera.ts';

const CAMERA_KEY = 'cameraBtn';
const MAIN = 'MainCamera_';
const TWEEN = 0.8;
const FLASH = 0.55;
/** If the camera moves automatically, its field of view changes by this many degrees. */
const CLOSER = -3;

const without3D = (name: string) => name.replace(/3d:/gi, '');

/** The 3D scene below the pictures. It finds objects by their names, moves the camera and runs the match. */
export class Game3D implements Scene3D {
  static current: Game3D | null = null;
  private static active: boolean | null = null;

  sceneLoaded = false;
  readonly allObjects3D: Node3D[] = [];
  readonly meshes: Node3D[] = [];
  /** The containers of the levels, by the number of the level. */
  readonly levelsContainers: Node3D[] = [];
  readonly cameras: Record<string, ViewCamera> = {};
  readonly loadedCameras: ViewCamera[] = [];
  readonly pivots: Record<string, { x: number; y: number; z: number }> = {};
  curActiveCameraName = '';
  selectedActiveCamera: ViewCamera | null = null;
  readonly leafParticles: LeafParticle3D[] = [];
  /** The emitter for each level's burst of paper, by the number of the level. */
  readonly changeFrameParticles: LeafParticle3D[] = [];
  readonly removedByToolsMeshes: Node3D[] = [];
  blockCameraInteractive = false;
  bowlingMode: BowlingMode | null = null;
  cameraBtn: MovieClipExt | null = null;
  /** Controllers that make a camera follow an object. */
  readonly controlers: FollowCameraControler[] = [];
  /** The setup of the level that was started last. */
  private setup: LevelSetup | null = null;
  private readonly changeFrames: ChangeFrames;
  private readonly expressions: Expressions;
  private readonly tutors: Tutors;
  private readonly drag: CameraDrag;
  private readonly raycaster = new Raycaster();

  constructor(
    readonly desk: Desk,
    readonly _view: Eye,
    private readonly content: SceneContent,
  ) {
    Game3D.current = this;
    const { random } = desk.main;
    this.expressions = new Expressions(random);
    this.tutors = new Tutors(desk, (object) => this.get3DObject2DCoords(object));
    this.drag = new CameraDrag(this, () => Game3D.triggerCameraBtn());
    for (const camera of content.cameras) this.takeCamera(camera);
    for (const node of content.nodes) this.takeNode(node);
    this.changeFrames = new ChangeFrames(this.allObjects3D);
    this.onResize();
    this.playAnimation('MaskAnim');
    this.playAnimation('AutoAnim');
    this.sceneLoaded = true;
    this.expressions.begin();
    this.initLevel(desk.curLevel);
    _view.prepare();
  }

  /** Whether the camera moves automatically. The player's choice is stored. */
  static get isCameraActive(): boolean {
    return (Game3D.active ??= Main.current.saves.getVar(CAMERA_KEY) !== false);
  }
  static set isCameraActive(isActive: boolean) {
    if (isActive === Game3D.isCameraActive) return;
    Game3D.active = isActive;
    Main.current.saves.setVar(CAMERA_KEY, isActive);
    const scene = Game3D.current;
    scene?.updateCameraBtn();
    if (isActive) scene?.activateCamera();
  }
  static triggerCameraBtn(): void {
    Game3D.isCameraActive = !Game3D.isCameraActive;
  }

  initLevel(level: number): void {
    Game3D.current = this;
    const { desk } = this;
    const overlay = desk.getElementByName('load3DOverlay');
    if (overlay) {
      desk.levels.forget(overlay);
      overlay.destroy();
    }
    const camera = this.cameras[`${MAIN}${level}`];
    if (camera) {
      this.tweenCamera(camera, true);
      this.setCameraPivot(camera);
    }
    this.levelsContainers.forEach((container, i) => {
      container.visible = i === level;
    });
    this.updateCameraBtn();
    // A scene without a menu is reset whenever a level starts.
    if (level === 0 || !this.levelsContainers[0]) {
      this.changeFrames.reset();
      for (const mesh of this.removedByToolsMeshes.splice(0)) mesh.visible = true;
    }
    this.tutors.clear();
    this.content.sweep?.(null);
    this.content.flash?.(0, 0);
    this.mainLevelInit();
  }

  private mainLevelInit(): void {
    this.expressions.reset();
    const { setup } = this.desk;
    // A script of the page may start the current level again. In this case, its match goes on.
    if (this.bowlingMode && setup === this.setup) return;
    this.setup = setup;
    this.bowlingMode?.destroy();
    this.bowlingMode = null;
    this.blockCameraInteractive = setup.BlockCameraInteractive === true;
    if (setup.Bowling3DMode) this.bowlingMode = new BowlingMode(this.desk, this);
    if (!Game3D.isCameraActive) return;
    const [target] = [setup.tools?.tool1?.target].flat();
    const looks = target !== undefined && this.setChangeFrameCam(without3D(target));
    if (looks || this.blockCameraInteractive) return;
    const { lens } = this._view.camera;
    this.desk.tweens.to(lens, { fieldOfView: lens.fieldOfView + CLOSER }, TWEEN, { ease: quad.inOut });
  }

  /** Advances the match. Not called while the level is paused. */
  update(milliseconds: number): void {
    this.bowlingMode?.update(milliseconds);
  }

  /** Called for every frame, even while the level is paused. */
  drawFrame(milliseconds: number): void {
    for (const emitter of [...this.leafParticles, ...this.changeFrameParticles]) emitter?.update(milliseconds);
    for (const { animator } of this.meshes) animator?.update(milliseconds);
    if (!this.desk.paused)
      for (const controler of this.controlers) if (controler.autoUpdate) controler.update(milliseconds);
    this.content.show?.(milliseconds);
    this._view.render(milliseconds);
    this.drag.update(milliseconds);
    this.expressions.frame(milliseconds);
    this.tutors.update();
  }

  useBall(player: number): void {
    this.content.useBall?.(player);
  }

  /** Lets the pin machine remove the fallen pins. */
  sweep(seconds: number): void {
    const rest = () => this.content.sweep?.(null);
    this.desk.tweens.value(0, 1, seconds, (share) => this.content.sweep?.(share), { done: rest });
  }

  /** Shows a flash of light behind the pins, which fades out. */
  flash(x: number, strength: number): void {
    this.desk.tweens.value(strength, 0, FLASH, (left) => this.content.flash?.(x, left), { ease: quad.out });
  }

  onResize(): void {
    const { width, height } = windowSize();
    this._view.resize(width, height);
    this.bowlingMode?.onResize();
    // The new size has cleared the canvas, and a stopped game draws no frames by itself.
    if (this.desk.main.fullStop) this._view.render(0);
  }

  /** Called when a level without a 3D scene starts. */
  destroy(): void {
    this.bowlingMode?.destroy();
    this.bowlingMode = null;
    // Emitters in hidden containers don't create more paper and leaves.
    for (const container of Object.values(this.levelsContainers)) container.visible = false;
    Game3D.current = null;
  }

  getTargetsMeshes3D(name: string): Node3D[] {
    const wanted = without3D(name);
    return this.allObjects3D.filter((node) => node.name === wanted);
  }

  /** For each object, plays the first animation whose name is `prefix` and a number. */
  playAnimation(prefix: string): void {
    const wanted = new RegExp(`${prefix}[_0-9]+$`, 'i');
    for (const { animator } of this.meshes) {
      const name = animator?.names.find((one) => wanted.test(one));
      if (name) animator!.play(name);
    }
  }

  /** Moves the view to the position of a camera. */
  tweenCamera(to: ViewCamera, jump = false, closer = 0): void {
    const { camera } = this._view;
    const { tweens } = this.desk;
    const { fieldOfView, horizon } = to.lens;
    const looksAlike = camera.fit === to.fit && (to.fit !== null || camera.lens.fieldOfView === fieldOfView);
    if (this.curActiveCameraName === to.name && looksAlike && closer === 0) return;
    tweens.stop(camera);
    tweens.stop(camera.lens);
    this.curActiveCameraName = to.name;
    this.selectedActiveCamera = to;
    if (jump) {
      camera.copy(to);
      return;
    }
    camera.fit = to.fit;
    const place = to.transform;
    for (const key of ['rotationX', 'rotationY', 'rotationZ'] as const)
      place[key] = camera[key] + shortestTurn(camera[key], place[key]);
    tweens.to(camera, place as unknown as Record<keyof CameraPlace, number>, TWEEN, { ease: expo.out });
    tweens.to(camera.lens, { fieldOfView: fieldOfView + closer, horizon }, TWEEN, { ease: quad.inOut });
  }

  /** The main camera of the current level. */
  get mainCamera(): ViewCamera | undefined {
    return this.cameras[`${MAIN}${this.desk.curLevel}`];
  }

  activateCamera(): void {
    const to = this.selectedActiveCamera ?? this.mainCamera;
    if (to) this.tweenCamera(to, false, to === this.mainCamera ? CLOSER : 0);
  }

  updateCameraBtn(): void {
    this.cameraBtn = this.desk.getElementByName('cameraBtn');
    if (!this.cameraBtn) return;
    if (!Game3D.isCameraActive && this.mainCamera) {
      const selected = this.selectedActiveCamera;
      this.tweenCamera(this.mainCamera);
      this.selectedActiveCamera = selected;
    }
    this.cameraBtn.gotoAndStop(Game3D.isCameraActive ? 0 : 1);
  }

  /** Looks at an object if there is a camera with its name. Returns whether there is one. */
  checkCameraLook(node: Node3D): boolean {
    const camera = this.cameras[node.name.replace(/\d+$/, '')];
    if (!camera) return false;
    if (Game3D.isCameraActive) this.tweenCamera(camera);
    else this.selectedActiveCamera = camera;
    return true;
  }

  changeFrameClick(group: string): void {
    const first = this.changeFrames.next(group);
    if (!first) return;
    this.changeFrameParticles[this.desk.curLevel]?.start();
    this.checkCameraLook(first);
    this.expressions.smile();
  }

  setChangeFrameCam(group: string): boolean {
    const first = this.changeFrames.firstOf(group);
    return first !== null && Game3D.isCameraActive && this.checkCameraLook(first);
  }

  getElFrame(name: string): number {
    return this.changeFrames.frameOf(without3D(name));
  }

  getElementsByNamePrefix_(target: string): Node3D[] {
    const wanted = new RegExp(`${without3D(target)}_.+`, 'i');
    return this.allObjects3D.filter(({ name }) => wanted.test(name));
  }

  showTutor(object: object, hint: MovieClipExt | null): void {
    this.tutors.show(object as Node3D, hint);
  }
  removeTutor(object: object): void {
    this.tutors.remove(object as Node3D);
  }

  /** Finds the nearest object of the list under the pointer. Hides it and removes it from the list. */
  checkRemoveObject(objects: object[]): Node3D | null {
    const mesh = this.getClosestMouseHitMesh(objects);
    if (!mesh) return null;
    this.removedByToolsMeshes.push(mesh);
    mesh.visible = false;
    this.desk.tweens.stop(mesh.scale);
    objects.splice(objects.indexOf(mesh), 1);
    return mesh;
  }

  removeToolEnd(): void {
    this.changeFrameParticles[this.desk.curLevel]?.start();
    this.expressions.smile();
  }

  getClosestMouseHitMesh(objects: readonly object[]): MeshNode | null {
    const { mouseX, mouseY } = this.desk.main;
    const at = (depth: number) => {
      const { x, y, z } = this._view.unproject(mouseX * this.perUnit, mouseY * this.perUnit, depth);
      return new Vector3(x, y, -z);
    };
    const near = at(0);
    this.raycaster.set(near, at(1).sub(near).normalize());
    const seen = objects.filter((object): object is MeshNode => isMesh(object) && isSeen(object));
    return (this.raycaster.intersectObjects(seen, false)[0]?.object as MeshNode | undefined) ?? null;
  }

  /** The position of an object on the screen, in screen units. */
  get3DObject2DCoords(object: object): { x: number; y: number } {
    const { x, y, z } = (object as Node3D).getWorldPosition(new Vector3());
    const seen = this._view.project(x, y, -z);
    return { x: seen.x / this.perUnit, y: seen.y / this.perUnit };
  }

  /** Pixels of the view per screen unit. */
  get perUnit(): number {
    return this._view.width / this.desk.main.sWidth;
  }

  private takeCamera(camera: ViewCamera): void {
    this.loadedCameras.push(camera);
    const isMain = camera.name.includes(MAIN);
    this.cameras[isMain ? camera.name : camera.name.replace(/_camera/gi, '')] = isMain ? camera.clone() : camera;
  }

  private takeNode(node: Node3D): void {
    const { name } = node;
    if (!isMesh(node) && !node.animator) {
      const level = /level/i.test(name) ? Number.parseInt(name.replace(/level/gi, ''), 10) : Number.NaN;
      if (level >= 0) this.levelsContainers[level] = node;
      else if (/_invisible$/i.test(name)) node.visible = false;
      this.allObjects3D.push(node);
    } else if (name.includes('MainCameraPP_')) {
      const { x, y, z } = node.position;
      this.pivots[name] = { x, y, z };
      node.removeFromParent();
    } else if (name.startsWith('Particle')) this.takeEmitter(node);
    else if (!this.expressions.take(node)) {
      if (isMesh(node)) fading(node);
      this.meshes.push(node);
      this.allObjects3D.push(node);
    }
  }

  private takeEmitter(node: Node3D): void {
    const { tweens, random } = this.desk.main;
    const isOnce = node.name.startsWith('Particle_once');
    const level = this.levelsContainers.indexOf(node.parent as Node3D);
    const emitter = new LeafParticle3D(node, { root: this.content.root, tweens, random }, isOnce);
    if (isOnce) this.changeFrameParticles[level] = emitter;
    else this.leafParticles.push(emitter);
  }

  private setCameraPivot(camera: ViewCamera): void {
    const pivot = this.pivots[camera.name.replace(MAIN, 'MainCameraPP_')];
    if (!pivot) return;
    Object.assign(this._view.camera.pivotPoint, {
      x: pivot.x - camera.x,
      y: pivot.y - camera.y,
      z: pivot.z - camera.z,
    });
  }
}

/** The angle to turn from one direction to another, by the shorter way, in degrees. */
const shortestTurn = (from: number, to: number) => ((((to - from) % 360) + 540) % 360) - 180;
