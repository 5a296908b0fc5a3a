import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import type { MovieClipExt } from '../../../kits/first-studio/levels/movie-clip-ext.ts';

interface Match {
  readonly desk: Desk;
  readonly scene: { get3DObject2DCoords(object: object): { x: number; y: number } };
  readonly settling: { readonly ballMesh: object };
  readonly ballBody: { readonly isStatic: boolean };
  readonly isHuman: boolean;
  readonly isBusy: boolean;
  /** Whether the camera is still moving to the ball. */
  readonly isEntering: boolean;
  readonly isAiming: boolean;
  readonly gameFinished: boolean;
}

/**
 * An animated hand or mouse that shows how to throw, until a player has thrown once, and how to steer the rolling ball.
 */
export class Hints {
  /** Whether a player has thrown a ball since the page was opened. */
  private static hasThrown = false;
  private readonly tutorMC2: MovieClipExt;
  private readonly throwing: MovieClipExt;

  constructor(private readonly match: Match) {
    this.tutorMC2 = match.desk.getElementByName('tutorSwipe')!;
    this.throwing = match.desk.getElementByName('tutorThrow')!;
    this.hide();
  }

  /** Shows how to throw, while the ball is ready and nobody has thrown yet. */
  update(): void {
    const { match } = this;
    const { isHuman, ballBody, isBusy, isEntering, isAiming, gameFinished } = match;
    const waits = isHuman && ballBody.isStatic && !(isBusy || isEntering || isAiming || gameFinished);
    this.show(this.throwing, 'tutorThrow', waits && !Hints.hasThrown);
    if (this.throwing.visible) this.pointAtBall();
  }

  steer(): void {
    Hints.hasThrown = true;
    this.hide();
    this.show(this.tutorMC2, 'tutorSwipe', true);
  }

  hide(): void {
    this.throwing.visible = this.tutorMC2.visible = false;
  }

  private pointAtBall(): void {
    const { desk, scene, settling } = this.match;
    const { x, y } = scene.get3DObject2DCoords(settling.ballMesh);
    const { scale } = desk.levels;
    this.throwing.position.set(desk.seen.left + x / scale.x, desk.seen.top + y / scale.y);
  }

  private show(hint: MovieClipExt, label: string, isShown: boolean): void {
    if (isShown === hint.visible) return;
    hint.visible = isShown;
    if (!isShown) return;
    hint.gotoAndStop(0);
    hint.playLabel(label + (this.match.desk.main.isMobileBrowser ? 1 : 2));
  }
}
