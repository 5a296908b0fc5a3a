import { drawGround } from '../../../kits/canvas-studio/repeating.ts';
import { quad, quint } from '../../../platform/ease.ts';
import { wrapped } from '../../../platform/numbers.ts';
import type { PictureName } from '../assets.ts';
import { balloonPlace, pops } from '../rules/balloons.ts';
import { moveDistSeg, trackOf } from '../rules/range.ts';
import { hitTargetRadius, type Point, ringScore } from '../rules/shot.ts';
import type { Archery } from '../world.ts';
import { renderArrow, renderStuckArrow } from './flying-arrow.ts';
import { drawTrack, thinLine } from './track.ts';

const ROWS = 200;
/** Pixels after which the pattern of the ground repeats. */
const PERIOD = 500;
/** Least width of the ground, and pixels by which it is wider than a wide window. */
const BAND = 1200;
const BEYOND = 120;

/** The flight of the arrow, seen from close behind it. The ground rushes by, and the target grows to its full size. */
export class ScrollGround {
  readonly segNum = ROWS;
  readonly shotAngle = 5;
  scrollY = 0;
  scrollInc = 1000;
  flightTime: number;
  /** Opacity of the light around an important arrow, such as the last one of a level. */
  specialArrowAlpha = 0;
  readonly targetCentreY = 140;
  targetX: number;
  targetY: number;
  targetScale = 0.17;
  arrowX: number;
  arrowY: number;
  arrowScale = 3;
  readonly arrowRot = (-18 * Math.PI) / 180;
  isFlying = true;
  /** Whether the arrow will stick in the face or in the ground. Otherwise it flies past. */
  readonly arrowWillHit: boolean;
  hitBalloon = false;
  jiggleInc = 0;
  jiggleRot = 0;
  jiggleDamp = 1;
  /** Pixels in this view for one range unit. */
  readonly scaleMultiplier = 1.82962962962963;
  readonly localMoveIncX: number;
  readonly localMoveIncY: number;
  readonly localMoveDistSeg: number;

  constructor(private readonly game: Archery) {
    const { studio, tweens, hitPosX, hitPosY } = game;
    const { width, height } = studio.canvas;
    const view = game.archeryView!;
    this.localMoveIncX = game.moveIncX * this.scaleMultiplier;
    this.localMoveIncY = game.moveIncY * this.scaleMultiplier;
    this.localMoveDistSeg = moveDistSeg * this.scaleMultiplier;

    const decides = game.gameMode === 'levels' ? game.quiver === 1 : (game.levelScore + 1) % 5 === 0;
    this.flightTime = (decides ? 1.05 : 0.35) + 0.1 * view.targPosId;
    const { flightTime } = this;
    if (decides) {
      this.scrollInc = 150;
      this.specialArrowAlpha = 1;
      tweens.to(this, { scrollInc: 1000, specialArrowAlpha: 0 }, flightTime, { ease: quint.in });
    }
    this.targetX = -500 * flightTime;
    this.targetY = -800 * flightTime;
    const land = () => {
      this.isFlying = false;
    };
    const close = { targetScale: 1, targetX: 0, targetY: this.targetCentreY };
    tweens.to(this, close, flightTime, { ease: quad.in, done: land });
    tweens.after(flightTime - 0.35, () => game.playOne('landTarget', 3));

    this.arrowX = width / 3;
    this.arrowY = height - 150;
    const end = { x: hitTargetRadius * hitPosX, y: this.targetCentreY + hitTargetRadius * hitPosY };
    const hit = { arrowX: end.x, arrowY: end.y, arrowScale: 0.4 };
    tweens.to(this, hit, flightTime, { ease: quad.inOut, done: () => this.arrive() });
    this.arrowWillHit = Math.hypot(hitPosX, hitPosY) < 1 || end.y > this.targetCentreY + view.groundToHit;
  }

  /** Additional tilt of all arrows, which is stronger on a wide screen. */
  get groundSkew(): number {
    const { width, height } = this.game.studio.canvas;
    return Math.max(-width / height / 4, -0.8);
  }

  /** Middle of the face on the canvas. */
  get centre(): Point {
    return { x: this.game.studio.canvas.width / 2 + this.targetX, y: this.targetY };
  }

  update(): void {
    const { delta } = this.game.studio;
    if (this.isFlying) {
      this.scrollY = wrapped(this.scrollY - this.scrollInc * delta, PERIOD);
    } else if (this.arrowWillHit) {
      this.jiggleInc += delta;
      this.jiggleRot = (Math.sin(20 * this.jiggleInc) / 10) * this.jiggleDamp;
    }
  }

  /** Counts and shows the points of an arrow on a face without balloons. */
  arrowHitTarget(): void {
    const { game } = this;
    const hit = { x: game.hitPosX, y: game.hitPosY };
    game.hud!.showScore(ringScore(hit, game.archeryView!.targStyle, game.targRot));
  }

  private arrive(): void {
    const { game } = this;
    game.tweens.to(this, { jiggleDamp: 0 }, 1, { ease: quad.out });
    if (game.gameMode === 'levels' && !game.isBalloonLevel) this.arrowHitTarget();
    else game.hud!.showBalloonScore(this.popBalloons());
  }

  private popBalloons(): boolean {
    const { game, centre } = this;
    const hit = { x: game.hitPosX, y: game.hitPosY };
    const popped = game.balloons.filter((balloon) => pops(hit, balloon, game.targRot));
    for (const balloon of popped) {
      const { x, y } = balloonPlace(balloon, game.targRot);
      game.addPop(balloon.colour, centre.x + x, centre.y + y, balloon.scale);
      game.addFirework(0, centre.x + x, centre.y + y, 0.6 * balloon.scale);
    }
    if (popped.length === 0) return false;
    game.playOne('pop', 2);
    game.aLevelBalloonData = game.aLevelBalloonData.filter((balloon) => !popped.includes(balloon));
    this.hitBalloon = true;
    return true;
  }

  render(): void {
    const { game, centre, targetScale: scale } = this;
    const { pictures, studio } = game;
    this.renderGround();

    const rest = { x: centre.x + this.localMoveIncX * scale, y: centre.y + this.localMoveIncY * scale };
    const track = trackOf(game.oTargetType);
    const thin = () => this.setThinLine();
    if (track) drawTrack(studio.ctx, track, rest.x, rest.y, this.scaleMultiplier * scale, 15 * scale, thin);
    const { width, height } = pictures.frame('stand');
    pictures.at('stand', rest.x - (width / 2) * scale, rest.y, width * scale, height * scale);

    const face = `target${game.archeryView!.targStyle}` as PictureName;
    pictures.turned(face, centre.x, centre.y, game.targRot, scale);
    for (const balloon of game.balloons) {
      const { x, y } = balloonPlace(balloon, game.targRot);
      const name = `balloon${balloon.colour}` as PictureName;
      const [across, down] = [x + 2.5 * balloon.scale, y + 7 * balloon.scale];
      pictures.centred(name, centre.x + across * scale, centre.y + down * scale, balloon.scale * scale);
    }
    this.renderArrow();
    for (const [index, arrow] of game.aArrowsFired.entries())
      if (arrow.hitTarget) renderStuckArrow(game, this, arrow, index);
  }

  setThinLine(): void {
    thinLine(this.game.studio.ctx, 7.5 * this.targetScale);
  }

  renderArrow(): void {
    renderArrow(this.game, this);
  }

  private renderGround(): void {
    const { pictures, studio, archeryView } = this.game;
    const { ctx, canvas, assetLib } = studio;
    const { width, height } = canvas;
    const img = assetLib.getImg(`scrollGround${archeryView!.scene}`);
    ctx.fillStyle = '#000000';
    ctx.fillRect(0, 0, width, height);
    // On a wide window the ground reaches beyond the edges, so that most of its dark borders are out of sight.
    const band = Math.max(BAND, width + BEYOND);
    drawGround(ctx, {
      // The picture contains the pattern twice, so that no row reaches beyond it.
      texture: { draw: (_, from, to) => ctx.drawImage(img, ...from, ...to) },
      rows: ROWS,
      box: [(width - band) / 2, 0, band, 1.4 * height],
      window: (row) => [((row / ROWS) * 1500) / this.shotAngle, row * 2.5 + this.scrollY, 2000 - 7.5 * row, 2.5],
    });
    pictures.at('fadeBorder1', (width - band) / 2, 0, pictures.frame('fadeBorder1').width, height);
    const right = pictures.frame('fadeBorder0').width;
    pictures.at('fadeBorder0', (width + band) / 2 - right, 0, right, height);
  }
}
