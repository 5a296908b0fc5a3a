import type { MovieClipExt } from '../../../../kits/first-studio/levels/movie-clip-ext.ts';
import { quad } from '../../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../../platform/tweens.ts';
import type { Node3D } from '../nodes.ts';

interface Tutor {
  target: Node3D;
  /**
   * Makes the object itself pulse if the level has no element that points at it. Otherwise `tutor2d` points at objects
   * on the left half of the screen, and `tutor2dInv` at those on the right half.
   */
  a?: Tween;
  /** The object's scale before the pulse. */
  size?: [x: number, y: number, z: number];
  tutor2d?: MovieClipExt;
  tutor2dInv?: MovieClipExt | null;
}

interface Level {
  readonly tweens: Tweens;
  readonly main: { readonly sWidth: number };
  readonly levels: { readonly scale: { readonly x: number; readonly y: number } };
  readonly seen: Record<'left' | 'right' | 'top' | 'bottom', number>;
  getElementByName(name: string): MovieClipExt | null;
}

/** Hints that show the player which object of the scene to use. */
export class Tutors {
  readonly tutorsData: Tutor[] = [];

  constructor(
    private readonly level: Level,
    private readonly placeOf: (object: Node3D) => { x: number; y: number },
  ) {}

  show(target: Node3D, marker: MovieClipExt | null): void {
    if (this.tutorsData.some((tutor) => tutor.target === target)) return;
    if (!marker) {
      const { x, y, z } = target.scale;
      const to = { x: x * 1.15, y: y * 1.15, z: z * 1.15 };
      const a = this.level.tweens.to(target.scale, to, 0.5, { ease: quad.inOut, repeat: Infinity, reflect: true });
      this.tutorsData.push({ target, a, size: [x, y, z] });
      return;
    }
    marker.gotoAndStop(0);
    marker.playLabel('tutor1');
    this.tutorsData.push({
      target,
      tutor2d: marker,
      tutor2dInv: this.level.getElementByName(`${marker.name}Inv`),
    });
    this.update();
  }

  remove(target: Node3D): void {
    for (const tutor of this.tutorsData.filter((one) => one.target === target)) {
      endPulse(tutor);
      if (tutor.tutor2d) tutor.tutor2d.visible = false;
      if (tutor.tutor2dInv) tutor.tutor2dInv.visible = false;
      this.tutorsData.splice(this.tutorsData.indexOf(tutor), 1);
    }
  }

  clear(): void {
    for (const tutor of this.tutorsData.splice(0)) endPulse(tutor);
  }

  update(): void {
    for (const { target, tutor2d, tutor2dInv } of this.tutorsData) if (tutor2d) this.point(target, tutor2d, tutor2dInv);
  }

  private point(target: Node3D, marker: MovieClipExt, twin: MovieClipExt | null = null): void {
    const { level } = this;
    const { left, right, top, bottom } = level.seen;
    const at = this.placeOf(target);
    const isRight = at.x > level.main.sWidth / 2;
    const used = isRight && twin ? twin : marker;
    marker.scaleX = isRight ? -1 : 1;
    if (used === twin && !twin.isPlaying) twin.play();
    for (const one of [marker, twin]) if (one) one.visible = one === used;
    const y = top + at.y / level.levels.scale.y;
    used.x = Math.min(right, Math.max(left, left + at.x / level.levels.scale.x));
    used.y = y < top || y > bottom ? bottom - marker.height / 2 : y;
  }
}

function endPulse({ target, a, size }: Tutor): void {
  a?.stop();
  if (size) target.scale.set(...size);
}
