import type { Matrix } from 'pixi.js';
import type { Desk } from './desk.ts';
import { BASE } from './desk-layout.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';
import type { Scene3D } from './scene-3d.ts';
import { SetsForStars } from './sets-for-stars.ts';
import type { LevelSetup } from './setup.ts';

/** An element that keeps its distance from edges of the screen. `aligns` lists the edges: "t", "b", "l", "r". */
interface OffsetRecord {
  el: MovieClipExt;
  x: number;
  y: number;
  aligns: readonly string[];
}

interface Kept<Place> {
  element: MovieClipExt;
  place: Place;
}

/** Keeps elements at the screen's edges, in its middle or on the background. Also shows the scene of a level. */
export class DeskHelper {
  /** Other code can add elements here, and then has to call `onResize`. */
  keepOffsetEls: OffsetRecord[] = [];
  /** The scene of the current level. */
  scene: Scene3D | null = null;
  /** All scenes that have been built, by the function that built them. */
  private readonly scenes = new Map<() => Scene3D, Scene3D>();
  private onBackground: Kept<Matrix>[] = [];
  private atCentre: Kept<number>[] = [];
  private eyeBtn: MovieClipExt | null = null;
  /** Elements that the eye button has hidden. */
  private hidden: MovieClipExt[] | null = null;
  private sets: SetsForStars | null = null;

  constructor(private readonly desk: Desk) {}

  init(setup: LevelSetup): void {
    const { desk } = this;
    if (this.scene && !setup.has3DScene) {
      this.scene.destroy();
      this.scene = null;
    }
    this.hidden = null;
    this.eyeBtn = desk.getElementByName('eyeBtn');
    if (this.eyeBtn) this.eyeBtn.visible = false;
    this.sets = setup.setsForStars ? new SetsForStars(desk, setup.setsForStars) : null;

    const glued = new Set([...desk.getElementsByLayerName('BgAligned'), ...desk.getElementsByFolderName('BgAligned')]);
    this.onBackground = [...glued].map((element) => {
      element.updateLocalTransform();
      return { element, place: element.localTransform.clone() };
    });
    this.atCentre = desk.getElementsByFolderName('CenterY').map((element) => ({ element, place: element.y }));
    this.keepOffsetEls = this.collectOffsetEls();
    if (setup.has3DScene) this.showScene();
    this.onResize();
  }

  onResize(): void {
    const { top } = this.desk.seen;
    this.alignToBackground();
    for (const { element, place } of this.atCentre) element.y = place + top / 2;
    for (const record of this.keepOffsetEls) this.alignElement(record);
  }

  /** Handles a press. Returns true if the press shows the hidden elements again, or is on the eye button. */
  mDown(): boolean {
    const { desk, eyeBtn } = this;
    if (this.hidden) {
      for (const element of this.hidden) element.visible = true;
      this.hidden = null;
      return true;
    }
    if (!eyeBtn?.visible || eyeBtn.alpha === 0 || !desk.hitsButton(eyeBtn)) return false;
    desk.animateBtnClick(eyeBtn, () => this.hideInterface());
    return true;
  }

  onFinishScreen(): void {
    if (!this.eyeBtn) return;
    this.desk.buttons.animateBtnApear(this.eyeBtn, 0.35);
    this.sets?.activate();
  }

  private hideInterface(): void {
    const { desk } = this;
    const { soundBtn, restartBtn, pauseBtn } = desk.buttons;
    const all = [...desk.getElementsByLayerName('NavigationUI'), ...desk.getElementsByFolderName('SetupsData')];
    for (const button of [soundBtn, restartBtn, pauseBtn]) if (button) all.push(button);
    this.hidden = [...new Set(all)].filter(({ visible }) => visible);
    for (const element of this.hidden) element.visible = false;
  }

  private showScene(): void {
    const { desk, scenes, scene: before } = this;
    const { ownScenes, scene3D } = desk.main.game;
    const build = ownScenes?.[desk.curLevel] ?? scene3D;
    if (!build) return;
    const known = scenes.get(build);
    if (before && before !== known) before.destroy();
    if (known) {
      this.scene = known;
      known.initLevel(desk.curLevel);
    } else {
      this.scene = build();
      scenes.set(build, this.scene);
    }
  }

  /**
   * Finds elements whose folder or layer is named "offset_" and letters for edges, for example "offset_t_r". If both
   * have such a name, the folder counts.
   */
  private collectOffsetEls(): OffsetRecord[] {
    const { physicElements } = this.desk.levels;
    const records = new Map<MovieClipExt, OffsetRecord>();
    for (const key of ['groupName', 'layerName'] as const)
      for (const el of physicElements) {
        const name = el[key].toLowerCase();
        if (!/^offset_[tlrb]/.test(name) || records.has(el)) continue;
        records.set(el, { el, x: el.x, y: el.y, aligns: name.split('_').slice(1) });
      }
    return [...records.values()];
  }

  private alignElement({ el, x, y, aligns }: OffsetRecord): void {
    const { left, right, top, bottom } = this.desk.seen;
    for (const edge of aligns) {
      if (edge === 't') el.y = top + y;
      else if (edge === 'b') el.y = bottom - (BASE.height - y);
      else if (edge === 'l') el.x = left + x;
      else if (edge === 'r') el.x = right - (BASE.width - x);
    }
  }

  private alignToBackground(): void {
    const { bg, levels, main, levelIndex } = this.desk;
    const { x, y } = main.levelsData.levels[levelIndex]!.bg;
    bg.updateLocalTransform();
    levels.updateLocalTransform();
    const toLevel = levels.localTransform.clone().invert();
    for (const { element, place } of this.onBackground)
      element.setFromMatrix(place.clone().translate(-x, -y).prepend(bg.localTransform).prepend(toLevel));
  }
}
