/*
 * Keeps two lists of what is still to be removed, flat elements and 3D objects, and ends the work
 * when both are empty. Each press takes at most one entry, and the 3D list has its turn after the
 * flat one is used up. After a hit that leaves something over, the hint is chosen again from the
 * shortened lists. `pointAt` places the hint, and other kinds of work can use it too.
 */
import { pick } from '../../../../platform/random.ts';
import { boxIn } from '../../gfx/bounds.ts';
import type { MovieClipExt } from '../movie-clip-ext.ts';
import type { SceneObject } from '../scene-3d.ts';
import type { LevelTools } from './level-tools.ts';
import type { Tool, Work } from './tool.ts';

/** For fingers, the area in which a press hits an object is larger by this factor. */
const FINGER = 3;

/** The player removes objects, one with each press. A hint shows the next object. */
export class RemovalWork implements Work {
  readonly blocks = true;
  private readonly left: MovieClipExt[];
  private readonly left3D: SceneObject[];
  private readonly hint: MovieClipExt | null;
  private hinted: MovieClipExt | null = null;

  constructor(
    private readonly tools: LevelTools,
    private readonly tool: Tool,
  ) {
    const { desk } = tools;
    const [target = ''] = tool.targets;
    this.left = desk.getElementsByNamePrefix_(target);
    this.left3D = target.startsWith('3D:') ? (desk.scene?.getElementsByNamePrefix_(target) ?? []) : [];
    this.hint = tool.record.tutorName ? desk.getElementByName(tool.record.tutorName) : null;
    this.showHint();
  }

  update(): void {}

  press(): void {
    const { tools, left, left3D } = this;
    if (tools.isBlockedAction) return;
    const growth = tools.desk.main.isMobileBrowser ? FINGER : 1;
    const hit = left.find((element) => tools.desk.hitsMouse(element, true, growth));
    if (hit) {
      // The element leaves the list before `showHint` runs, so the next hint can't choose it.
      left.splice(left.indexOf(hit), 1);
      tools.removeFromScaled(hit);
      hit.visible = false;
    }
    // A press that removes the last flat element doesn't also remove a 3D object; that takes
    // another press.
    const hit3D = !hit && !left.length ? this.remove3D() : false;
    const isHit = hit !== undefined || hit3D;
    if (isHit) tools.desk.playSoundData(this.tool.record.removeSound ?? null);
    // This doesn't depend on a hit: if nothing was found for the target, the first unblocked press
    // ends the work.
    if (!left.length && !left3D.length) tools.finishWork();
    else if (isHit) this.showHint();
  }

  destroy(): void {
    if (this.hint) this.hint.visible = false;
  }

  private remove3D(): boolean {
    const { scene } = this.tools.desk;
    // The list itself is passed, not a copy. Nothing else in this class shortens it, so the length
    // checks rely on this call to take the object out.
    const found = scene?.checkRemoveObject(this.left3D);
    if (!scene || !found) return false;
    scene.removeTutor(found);
    if (!this.left3D.length) scene.removeToolEnd();
    return true;
  }

  private showHint(): void {
    const { hint, left, left3D } = this;
    const { desk } = this.tools;
    const { random } = desk.main;
    if (!left.length) {
      if (left3D.length) desk.scene?.showTutor(pick(random, left3D), hint);
    } else if (!hint) {
      // One animated element is enough as a hint, so no second one starts while any of them plays.
      if (left.some(({ isPlaying }) => isPlaying)) return;
      const next = pick(random, left);
      next.playLabel('tutor1');
      // Adding a child again moves it to the end of its parent's list, which draws it above its
      // siblings.
      next.parent?.addChild(next);
    } else if (!this.hinted || !left.includes(this.hinted)) {
      this.hinted = pick(random, left);
      pointAt(hint, this.hinted);
    }
  }
}

/** Shows and plays a hint in the middle of an element. */
export function pointAt(hint: MovieClipExt, element: MovieClipExt): void {
  const box = boxIn(element, hint.parent);
  hint.play();
  hint.visible = true;
  hint.position.set(box.x + box.width / 2, box.y + box.height / 2);
}
