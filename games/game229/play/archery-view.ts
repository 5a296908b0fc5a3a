import { cubic, quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { type PictureName, sceneAtHand } from '../assets.ts';
import { balloonPlace } from '../rules/balloons.ts';
import { challengePosId, challengeTarget, challengeWind } from '../rules/challenge.ts';
import type { FaceStyle } from '../rules/levels.ts';
import { aTargData, type Drive, moveTarget, trackOf } from '../rules/range.ts';
import { aimTargetRadius, type Point } from '../rules/shot.ts';
import { Steps, shownBetween } from '../rules/steps.ts';
import type { Archery } from '../world.ts';
import { Lane } from './lane.ts';
import { drawTrack, thinLine } from './track.ts';

/** Pixels from the middle of the lane to the distance signs, for each of the four distances. */
const aDistMarker = [400, 420, 450, 485] as const;
/** From this level on, targets move faster. */
const FAST = 30;
const LENS_FLARES = ['lensFlare0', 'lensFlare1', 'lensFlare2'] as const;

/** Offset of a target's face from its stand, and its rotation. */
interface FacePlace extends Point {
  turn: number;
}

/** The range as the archer sees it, with the target at the end of the lane. Each shot has a new view. */
export class ArcheryView implements Drive {
  readonly aTargData = aTargData;
  /** Scale of the faces on the range, compared with the close view. */
  readonly smallScale = 0.5461341790996472;
  zoomScale = 1;
  /** Pixels that the view still has to pan. On the start screen it keeps swinging to both sides. */
  initialTweenX = -600;
  scrollSegs: number;
  isScrollingGround = true;
  /** Phase of the swing on the start screen. */
  tempInc = 0;
  targStyle: FaceStyle;
  targPosId: number;
  moveSpeed: number;
  moveSpeedTarg: number;
  challengeRot = 0;
  horizonY = 0;
  targetCentreX = 0;
  targetCentreY = 0;
  /** Pixels in the close view from the middle of the face down to the ground. */
  groundToHit: number;
  private readonly lane: Lane;
  private readonly steps = new Steps();
  /** The place of the face before the last step, and after it. */
  private before: FacePlace = { x: 0, y: 0, turn: 0 };
  private after: FacePlace = { x: 0, y: 0, turn: 0 };
  private intro: Tween | null = null;
  /** Whether the target has stopped, because the arrow was released. */
  private stands = false;

  constructor(
    private readonly game: Archery,
    readonly isStartScreen = false,
  ) {
    const { row } = game;
    this.groundToHit = game.pictures.frame('standSmall').height;
    this.scrollSegs = isStartScreen ? 150 : 100;
    if (game.gameMode === 'challenge') {
      const target = challengeTarget(game.challengeLevelNum, game.studio.world.random);
      const { assetLib } = game.studio;
      this.lane = new Lane(
        game,
        sceneAtHand(target.bg, (id) => assetLib.has(id)),
      );
      this.targPosId = target.targPosId;
      this.targStyle = 3;
      this.challengeRot = target.rot;
      game.oTargetType = target.type;
      game.oChallengeBalloon = target.balloon;
      game.aArrowsFired = [];
      for (const bird of game.aBirds) bird.reset();
    } else {
      this.lane = new Lane(game, row.bg);
      this.targPosId = row.targPosId;
      this.targStyle = isStartScreen ? 0 : row.targType;
      const { id, moveDist, windMin, windMax } = row;
      game.oTargetType = { id, moveDist, windMin, windMax };
    }
    this.moveSpeed = this.moveSpeedTarg = game.gameMode === 'levels' && game.levelNum >= FAST ? 25 : 20;
    if (isStartScreen || game.gameMode === 'challenge') game.moveIncX = game.moveIncY = game.moveState = 0;
    this.place();
    if (!game.firstRun && !isStartScreen) this.introTween();
  }

  introTween(): void {
    this.intro = this.game.tweens.to(this, { initialTweenX: 0 }, 1, { ease: cubic.out });
  }

  zoomIn(): void {
    this.intro?.stop();
    this.initialTweenX = 0;
    this.isScrollingGround = false;
    this.game.tweens.to(this, { zoomScale: 1.3 }, 1, { ease: quad.inOut });
  }

  /** A random distance for the next target of a run, as an index in `aTargData`. */
  getChallengePosId(): number {
    return challengePosId(this.game.challengeLevelNum, this.game.studio.world.random);
  }

  getChallengeWind(): number {
    return challengeWind(this.game.challengeLevelNum, this.game.studio.world.random);
  }

  setThinLine(): void {
    thinLine(this.game.studio.ctx, 5 * this.scale);
  }

  /** Stops the target until the next shot. */
  hold(): void {
    this.stands = true;
  }

  get scene(): number {
    return this.lane.scene;
  }

  /** Scale of objects at the target's distance. */
  get scale(): number {
    return this.slot.scale * this.zoomScale;
  }

  get slot() {
    return aTargData[this.targPosId]!;
  }

  /** Middle of the face on the canvas. */
  get faceCentre(): Point {
    return this.toCanvas(this.now);
  }

  private toCanvas({ x, y }: Point): Point {
    return { x: this.targetCentreX - x * this.scale, y: this.targetCentreY - y * this.scale };
  }

  update(): void {
    if (this.stands) return;
    const { game } = this;
    const { delta } = game.studio;
    this.steps.advance(delta, (seconds) => {
      this.before = this.now;
      game.targRot += (game.gameMode === 'challenge' ? this.challengeRot : game.row.rot) * seconds;
      moveTarget(game, game.oTargetType, this, seconds);
      this.after = this.now;
    });
    this.place();
    if (!this.isStartScreen) return;
    this.tempInc += delta / 2;
    this.initialTweenX = 600 * Math.sin(this.tempInc);
  }

  private get now(): FacePlace {
    const { moveIncX: x, moveIncY: y, targRot: turn } = this.game;
    return { x, y, turn };
  }

  /** The face as it is drawn: between its last two steps, or at its new place if a script of the page has moved it. */
  private get shown(): FacePlace {
    const { now, before, after, steps } = this;
    if (now.x !== after.x || now.y !== after.y || now.turn !== after.turn) return now;
    const on = (field: keyof FacePlace) => shownBetween(before[field], now[field], steps.between);
    return { x: on('x'), y: on('y'), turn: on('turn') };
  }

  private place(): void {
    const { width, height } = this.game.studio.canvas;
    this.horizonY = height / 2;
    this.targetCentreX = width / 2;
    this.targetCentreY = this.horizonY - this.slot.y * this.zoomScale;
  }

  render(): void {
    const { game, lane, zoomScale: zoom, horizonY, initialTweenX: pan } = this;
    lane.renderHorizon(zoom, horizonY);
    lane.renderGround(zoom, horizonY, pan, this.isScrollingGround ? this.scrollSegs : 1);
    for (const bird of game.aBirds) {
      bird.update();
      bird.renderSimple(game.studio.ctx);
    }
    lane.renderTrees(zoom, horizonY, pan);
    this.renderStand();
    this.renderFace();
    if (this.isStartScreen) this.renderLensFlares();
  }

  /** Pixels from the target to its final position while the view pans. */
  private get aside(): number {
    return (this.initialTweenX * (this.slot.scale - 0.1)) / 7;
  }

  private renderStand(): void {
    const { game, scale, targPosId, targetCentreY: y } = this;
    const { pictures, studio } = game;
    const x = this.targetCentreX - this.aside * this.zoomScale;
    const marker = `distMarker${targPosId}` as PictureName;
    const size = 0.6 * scale;
    const { width, height } = pictures.frame(marker);
    for (const side of [-1, 1])
      pictures.at(
        marker,
        x + (side * aDistMarker[targPosId]! - width / 2) * size,
        y + 77 * scale,
        width * size,
        height * size,
      );
    const track = trackOf(game.oTargetType);
    if (track) drawTrack(studio.ctx, track, x, y, scale, 10 * scale, () => this.setThinLine());
    const stand = pictures.frame('standSmall');
    pictures.at('standSmall', x - (stand.width / 2) * scale, y, stand.width * scale, stand.height * scale);
  }

  private renderFace(): void {
    const { game, scale, shown } = this;
    const { pictures } = game;
    const { x: middle, y } = this.toCanvas(shown);
    const x = middle - this.aside;
    pictures.turned(`targetSmall${this.targStyle}` as PictureName, x, y, shown.turn, scale);
    if (this.isStartScreen) return;
    const small = this.smallScale * scale;
    for (const balloon of game.balloons) {
      const place = balloonPlace(balloon, shown.turn);
      pictures.centred(
        `balloonSmall${balloon.colour}` as PictureName,
        x + (place.x + 3.5 * balloon.scale) * small,
        y + (place.y + 5 * balloon.scale) * small,
        scale * balloon.scale,
      );
    }
    const arrow = pictures.frame('flushArrowHit');
    for (const { rot, hyp, hitTarget } of game.aArrowsFired) {
      if (!hitTarget) continue;
      const out = hyp * aimTargetRadius * scale;
      const left = x + Math.cos(shown.turn + rot) * out - (arrow.width / 2) * scale;
      const top = y + Math.sin(shown.turn + rot) * out - 2.5 * scale;
      pictures.at('flushArrowHit', left, top, arrow.width * scale, arrow.height * scale);
    }
  }

  /** Reflections of the sun in the lens, from the middle of the sky to the left. */
  private renderLensFlares(): void {
    const { pictures, studio } = this.game;
    const { width, height } = studio.canvas;
    for (const k of [1, 2, 3, 4]) {
      const name = LENS_FLARES[k % 3]!;
      const y = height / 5 + height / (2 * k);
      const frame = pictures.frame(name);
      const top = y - frame.height / 2;
      pictures.centred(name, width / 2 - width / (2 * k) - (this.initialTweenX * top) / 10000, y);
    }
  }
}
