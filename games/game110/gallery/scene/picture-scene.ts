import { Container, Sprite } from 'pixi.js';
import { boxIn } from '../../../../kits/first-studio/gfx/bounds.ts';
import type { LevelMain } from '../../../../kits/first-studio/levels/level-main.ts';
import type { Scene3D, SceneObject } from '../../../../kits/first-studio/levels/scene-3d.ts';
import { shuffled } from '../../../../platform/random.ts';
import { PictureObject } from './picture-object.ts';

/** Heights of the shelves, measured from the middle of the cabinet. */
const SHELVES = [-124, -15, 94, 203];
const SLOTS = 6;
const STEP = 86;
const SIZE = { w: 580, h: 480 };
/** Space for the icons above the cabinet and for a margin below it, in units of the screen. */
const ROOM = { above: 118, below: 10 };
const WANTED = 6;
const CLUTTER = 12;
const SWAY = { way: 14, seconds: 7 };

/** A cabinet full of objects: pictures at several depths, seen by a viewer who sways from side to side. */
export class PictureScene implements Scene3D {
  readonly removedByToolsMeshes: SceneObject[] = [];
  private readonly view = new Container();
  private objects: PictureObject[] = [];
  private time = 0;

  constructor(private readonly main: LevelMain) {
    main.desk.addChildAt(this.view, 1);
    this.initLevel();
  }

  /** Fills the shelves with the objects in a new random order. */
  initLevel(): void {
    const { view, main } = this;
    view.removeChildren();
    view.visible = true;
    const { random } = main;
    const pictureOf = (name: string) => main.getBatchByImName(name)!.getTexture(name);
    const cabinet = view.addChild(new Sprite(pictureOf('cabinet')));
    cabinet.anchor.set(0.5);
    const wanted = Array.from({ length: 2 * WANTED }, (_, i) => [
      `thing${(i % WANTED) + 1}`,
      `find${(i % WANTED) + 1}`,
    ]);
    const clutter = Array.from({ length: CLUTTER }, (_, i) => ['', `lost${i + 1}`]);
    this.objects = shuffled(random, [...wanted, ...clutter]).map(([name, image], i) => {
      const pictures = main.getBatchByImName(image!)!;
      const x = ((i % SLOTS) - (SLOTS - 1) / 2) * STEP + (random() - 0.5) * 16;
      const floor = SHELVES[Math.floor(i / SLOTS)]!;
      return new PictureObject(
        name!,
        pictures,
        image!,
        x,
        floor - pictures.getImgRect(image!).height / 2,
        0.4 + random() * 0.6,
        (random() - 0.5) * 14,
      );
    });
    // Near objects are drawn last, so that they hide the objects behind them.
    for (const { sprite } of [...this.objects].sort((a, b) => a.depth - b.depth)) view.addChild(sprite);
    this.removedByToolsMeshes.length = 0;
    this.onResize();
  }

  destroy(): void {
    this.view.visible = false;
  }

  update(milliseconds: number): void {
    this.time += milliseconds / 1000;
    const eye = SWAY.way * Math.sin((this.time * 2 * Math.PI) / SWAY.seconds);
    for (const object of this.objects) object.place(eye);
  }

  onResize(): void {
    const { sWidth, sHeight, desk } = this.main;
    const above = ROOM.above * desk.levels.scale.x;
    const scale = Math.min((sHeight - above - ROOM.below) / SIZE.h, (sWidth - 8) / SIZE.w);
    this.view.scale.set(scale);
    this.view.position.set(sWidth / 2, above + (sHeight - above - ROOM.below) / 2);
  }

  getTargetsMeshes3D(name: string): SceneObject[] {
    const wanted = name.replace(/3d:/gi, '');
    return this.objects.filter((object) => object.name === wanted);
  }

  getElementsByNamePrefix_(target: string): SceneObject[] {
    const form = new RegExp(`${target.slice(3)}_.+`, 'i');
    return this.objects.filter(({ name }) => form.test(name));
  }

  getClosestMouseHitMesh(objects: SceneObject[]): SceneObject | null {
    const { main } = this;
    const { mouseX, mouseY } = main;
    const near = this.objects.filter(
      (object) => objects.includes(object) && object.visible && boxIn(object.sprite, main).contains(mouseX, mouseY),
    );
    // If the finger just misses all objects, the nearest object around that point counts.
    const hit = near.filter((object) => object.isAt(mouseX, mouseY, main));
    return (hit.length ? hit : near).sort((a, b) => b.depth - a.depth)[0] ?? null;
  }

  checkRemoveObject(objects: SceneObject[]): SceneObject | null {
    const found = this.getClosestMouseHitMesh(objects);
    if (!found) return null;
    found.visible = false;
    this.removedByToolsMeshes.push(found);
    objects.splice(objects.indexOf(found), 1);
    return found;
  }

  get3DObject2DCoords(object: SceneObject): { x: number; y: number } {
    const box = boxIn((object as PictureObject).sprite, this.main);
    return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  }

  // The objects in this scene have only one frame, no animations and no cameras.
  playAnimation(): void {}
  changeFrameClick(): void {}
  setChangeFrameCam(): boolean {
    return false;
  }
  getElFrame(): number {
    return -1;
  }
  showTutor(): void {}
  removeTutor(): void {}
  removeToolEnd(): void {}
}
