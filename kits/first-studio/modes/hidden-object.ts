import { Container } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import { shuffled } from '../../../platform/random.ts';
import type { ModeKind } from '../levels/game.ts';
import type { MovieClipExt } from '../levels/movie-clip-ext.ts';
import type { SceneObject } from '../levels/scene-3d.ts';
import { GameMode } from './game-mode.ts';

/** Settings of a search for hidden objects. */
export interface HiddenObjectData {
  /** Name of all icons. Frame n − 1 of an icon shows object n. */
  iconName: string;
  numHiddenObjects: number;
  /** Whether the objects are in the scene. */
  is3D: boolean;
  /** Name of the objects, without their numbers. */
  targetBaseName: string;
  /**
   * Name of the element that points at the first object until the player finds it. An element "…Inv" can point from the
   * other side.
   */
  tutor3DTarget?: string;
  /** Name of the element that points at the first object's icon. */
  tutorIconTarget?: string;
  /** Name of a folder whose elements disappear together with the icons. */
  folder?: string;
  /** "top" keeps the row of icons at the upper edge. */
  keepOffset?: string[];
}

const GAP = 110;
const WAY = 100;
const MOVE = { ease: quad.inOut };

/** The player searches for objects in the scene. A row of icons shows which ones. */
class HiddenObjectSimpleMode extends GameMode {
  private readonly slots: readonly { x: number; y: number }[];
  private readonly icons: MovieClipExt[];
  private readonly model: MovieClipExt;
  /** Numbers of the objects that the player still has to find. Icons show the first ones. */
  private readonly wanted: number[];
  private readonly cont = new Container();
  private readonly pointers: readonly MovieClipExt[];
  private readonly iconPointer: MovieClipExt | null;

  constructor(private readonly config: HiddenObjectData) {
    super();
    const { desk } = this;
    const { iconName, numHiddenObjects, tutor3DTarget = '', tutorIconTarget = '', folder } = config;
    this.icons = desk.getElementsByName(iconName).sort((a, b) => a.x - b.x);
    this.model = this.icons[this.icons.length - 1]!;
    this.slots = this.icons.map(({ x, y }) => ({ x, y }));
    const kinds = this.model.totalFrames;
    const count = kinds * Math.ceil(numHiddenObjects / kinds);
    const all = shuffled(
      this.main.random,
      Array.from({ length: count }, (_, i) => (i % kinds) + 1),
    );
    this.pointers = [tutor3DTarget, `${tutor3DTarget}Inv`].flatMap((name) => desk.getElementByName(name) ?? []);
    this.iconPointer = this.pointers.length ? desk.getElementByName(tutorIconTarget) : null;
    if (this.pointers.length) all.unshift(...all.splice(all.indexOf(1), 1));
    this.wanted = all.slice(0, numHiddenObjects);
    for (const pointer of this.pointers) pointer.play();
    this.iconPointer?.play();

    const moved = new Set([...(folder ? desk.getElementsByFolderName(folder) : []), ...this.icons]);
    desk.levels.addChild(this.cont);
    for (const element of desk.levels.children.filter((child) => moved.has(child as MovieClipExt)))
      this.cont.addChild(element);
    if (desk.buttons.nextBtn) desk.buttons.nextBtn.visible = false;
    this.onResize();
    this.showIcons();
  }

  override onMDown(): void {
    const { scene } = this.desk;
    const { config, wanted, icons } = this;
    if (!scene || !config.is3D || !wanted.length) return;
    const shown = new Set(wanted.slice(0, icons.length));
    const objects = [...shown].flatMap((number) => scene.getTargetsMeshes3D(config.targetBaseName + number));
    const found = scene.getClosestMouseHitMesh(objects);
    if (!found) return;
    found.visible = false;
    scene.removedByToolsMeshes.push(found);
    this.take(wanted.indexOf(Number.parseInt(found.name.replace(config.targetBaseName, ''), 10)));
  }

  override update(): void {
    const { scene } = this.desk;
    if (!this.pointers.length || !scene) return;
    const [target] = scene.getTargetsMeshes3D(`${this.config.targetBaseName}1`);
    for (const pointer of [...this.pointers, this.iconPointer])
      if (pointer) pointer.visible = this.isTutorActive && !!target;
    if (this.isTutorActive && target) this.point(target);
  }

  override onResize(): void {
    const { keepOffset = [] } = this.config;
    if (keepOffset.some((edge) => edge.toLowerCase() === 'top')) this.cont.y = this.desk.seen.top;
  }

  /** Whether the player still has to find the first object. */
  private isTutorActive = true;

  private point(target: SceneObject): void {
    const { desk, main, icons, iconPointer, cont } = this;
    const { left, right, top, bottom } = desk.seen;
    const { x, y } = desk.scene!.get3DObject2DCoords(target);
    const [first, twin] = this.pointers;
    const isRight = x > main.sWidth / 2;
    const pointer = isRight && twin ? twin : first!;
    for (const each of this.pointers) each.visible = each === pointer;
    if (!twin) pointer.scaleX = isRight ? -1 : 1;
    const at = { x: left + x / desk.levels.scale.x, y: top + y / desk.levels.scale.y };
    const isSeen = at.y >= top && at.y <= bottom;
    pointer.position.set(Math.max(left, Math.min(right, at.x)), isSeen ? at.y : bottom - pointer.height / 2);
    iconPointer?.position.set(icons[0]!.x + cont.x, icons[0]!.y + cont.y);
  }

  /** Handles a found object: its icon disappears, the other icons close the gap, and the next one appears. */
  private take(place: number): void {
    const { desk, icons, wanted, slots, cont } = this;
    if (place === 0) this.isTutorActive = false;
    wanted.splice(place, 1);
    const [icon] = icons.splice(place, 1);
    this.main.playSpriteSound('PutPart');
    desk.tweens.to(icon!, { y: icon!.y - WAY, alpha: 0 }, 0.2, { ease: quad.in, done: () => icon!.removeFromParent() });
    icons.forEach((each, i) => {
      desk.tweens.to(each, { ...slots[i]! }, 0.3, MOVE);
    });
    if (wanted.length > icons.length) {
      const next = desk.levels.add(this.model.mainData!, cont);
      const { x, y } = slots[slots.length - 1]!;
      next.position.set(x + GAP, y);
      next.alpha = 0.001;
      desk.tweens.to(next, { x, alpha: 1 }, 0.3, MOVE);
      icons.push(next);
    }
    this.showIcons();
    if (!wanted.length) desk.tweens.after(0.2, () => this.finish());
  }

  private showIcons(): void {
    this.icons.forEach((icon, i) => {
      icon.gotoAndStop((this.wanted[i] ?? 1) - 1);
    });
  }

  private finish(): void {
    const { desk, cont } = this;
    desk.tweens.to(cont, { y: cont.y - WAY, alpha: 0 }, 0.3);
    desk.tools.showNextBtn();
  }
}

export const HIDDEN_OBJECTS: ModeKind = {
  flag: 'isHiddenObjectSimpleMode',
  make: ({ hiddenObjectSimpleConfig }) => new HiddenObjectSimpleMode(hiddenObjectSimpleConfig!),
};
