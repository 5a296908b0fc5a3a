import { isHandheld } from '../../../platform/device.ts';
import { back, cubic } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import type { PictureName } from '../assets.ts';
import { aCarYOffset } from '../rules/cars.ts';
import type { DriftRacing } from '../world.ts';
import { drawCar } from './draw-race.ts';
import { frameOf } from './turning.ts';

/** Seconds for which each of the tutorial's two pictures is visible. */
const TUT_PACE = 1.5;
/**
 * Position of the tutorial's first picture, by the kind of device and how it is held. The second picture is its mirror
 * image.
 */
const HINTS = {
  tutDesktop: [-6, 18],
  tutHoriz: [-7, 14],
  tutVert: [-14.5, 0],
} as const;

interface HudEvents {
  /** The tutorial has left the screen. */
  tutorialOver(): void;
  /** The start lights have turned green. */
  raceStarted(): void;
}

/** The displays over a race: the player's place and lap, the start lights and the tutorial. */
export class Hud {
  /** Pixels by which place and laps are above their final position, until they have slid in. */
  hudY = 200;
  startTimerY: number | undefined;
  startLightState = 0;
  startTimerInc = 0;
  tutX = 500;
  tutInc = 0;

  constructor(
    private readonly game: DriftRacing,
    private readonly tweens: Tweens,
    private readonly events: HudEvents,
  ) {}

  tweenPositionNum(): void {
    this.tweens.to(this, { hudY: 0 }, 0.5, { ease: back.out });
  }

  tweenLights(on: boolean): void {
    if (on) {
      this.game.studio.audio.playSound('beep0');
      this.startTimerY = -300;
      this.tweens.to(this, { startTimerY: 0 }, 0.3, { ease: back.out });
    } else this.tweens.to(this, { startTimerY: -400 }, 0.3, { delay: 1, ease: cubic.in });
  }

  tweenTut(on: boolean): void {
    if (on) {
      this.tutX = 500;
      this.tweens.to(this, { tutX: 0 }, 0.5, { ease: back.out });
    } else this.tweens.to(this, { tutX: -1000 }, 0.3, { ease: cubic.in, done: () => this.events.tutorialOver() });
  }

  render(): void {
    this.renderPlace();
    this.renderLaps();
    if (this.game.race!.raceStartState === 0) this.renderTutorial();
    else if (this.startTimerY !== undefined && this.startTimerY > -350) this.renderLights(this.startTimerY);
  }

  private get hasFinished(): boolean {
    return this.game.race!.raceStartState === 3;
  }

  private renderPlace(): void {
    const { race, raceEndPosition, pictures } = this.game;
    const place = this.hasFinished ? raceEndPosition : race!.userCar.positionNum;
    pictures.at(`position${place}` as PictureName, 10, 10 - this.hudY);
  }

  private renderLaps(): void {
    const { race, pictures, studio } = this.game;
    const middle = studio.canvas.width / 2;
    const top = 10 - this.hudY;
    const { width } = studio.assetLib.getData('lapNumbers').oData.oAtlasData.none!;
    pictures.at('lapIndicator', middle - pictures.frame('lapIndicator').width / 2, top);
    const lap = this.hasFinished ? race!.laps : race!.userCar.lapNum;
    pictures.glyph('lapNumbers', lap, middle - width / 2 - 30, top);
    pictures.glyph('lapNumbers', race!.laps, middle - width / 2 + 30, top);
  }

  private renderLights(y: number): void {
    const { studio, pictures } = this.game;
    this.startTimerInc += studio.delta;
    if (this.startLightState < 3 && this.startTimerInc > this.startLightState + 1) {
      this.startLightState++;
      const isLast = this.startLightState === 3;
      studio.audio.playSound(isLast ? 'beep1' : 'beep0');
      if (isLast) this.events.raceStarted();
    }
    pictures.centred(`startLights${this.startLightState}` as PictureName, studio.canvas.width / 2, 100 + y);
  }

  private renderTutorial(): void {
    const { studio, pictures, curCar } = this.game;
    const { ctx, canvas, device, delta } = studio;
    const x = canvas.width / 2 + this.tutX / 2;
    const y = canvas.height / 2;
    ctx.fillStyle = 'rgba(0, 0, 0, 0.75)';
    ctx.fillRect(0, 0, canvas.width, canvas.height);
    pictures.centred('tutBg', x, y);

    this.tutInc += delta / TUT_PACE;
    const side = Math.round(this.tutInc) % 2;
    const held =
      device.isMobile || isHandheld() ? (canvas.width > canvas.height ? 'tutHoriz' : 'tutVert') : 'tutDesktop';
    const [dx, dy] = HINTS[held];
    pictures.centred(`${held}${side}` as PictureName, x + (side ? -dx : dx), y + 45 + dy);

    const frame = frameOf(-75 * Math.sin(this.tutInc * Math.PI));
    drawCar(this.game, `car${curCar}0`, frame, x, y - 135, -aCarYOffset[curCar]!);
  }
}
