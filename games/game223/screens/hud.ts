import { drawBar } from '../../../kits/canvas-studio/race/bar.ts';
import { drawDial } from '../../../kits/canvas-studio/race/dial.ts';
import { drawTime, type HudPlan, RaceHud } from '../../../kits/canvas-studio/race/race-hud.ts';
import { back, elastic } from '../../../platform/ease.ts';
import type { PictureName } from '../assets.ts';
import type { MonsterTrucks } from '../world.ts';
import { RACE_CLOCK } from './clock.ts';

/** Glyph for the unit after a distance. */
export const METRES = 11;
/** If the trucks are farther apart than this, in pixels, the opponent is out of sight. */
const SIGHT = 500;
/** Seconds without revs until a hand points at the pedal. */
const PATIENCE = 1;

/** The instruments of a race. */
export class Hud extends RaceHud {
  /** Pixels from one digit to the next: on the clock before scaling, and in the speed. */
  number1Space = 21;
  number2Space = 17;
  /** Phase of the pulsing nitro button and of the moving hand. */
  incY = 0;
  /** Pixels by which the picture shakes: in total, and the part from the launch and from gear changes. */
  userNitroShake = 0;
  gearChangeShake = 0;

  constructor(
    private readonly game: MonsterTrucks,
    plan: HudPlan,
  ) {
    super(plan);
  }

  /** The start lights slide in. */
  override tweenLights(): void {
    super.tweenLights();
    this.tweens.to(this, { startTimerX: 100 }, 0.3, { ease: back.out });
  }

  shake(): void {
    this.gearChangeShake = 3;
    this.tweens.to(this, { gearChangeShake: 0 }, 2, { ease: elastic.out });
  }

  render(): void {
    const { game, race } = this;
    const { pictures, studio } = game;
    const { random } = studio.world;
    const { user, enemy } = race;
    studio.ctx.drawImage(studio.assetLib.getImg('hud'), 0, 0);
    if (!user.hasFinished) pictures.centred('pauseBut', 628, 27);
    const speed = Math.round(user.speed);
    const advance = this.number2Space;
    pictures.number('numbers2', speed, advance, 195 - (advance * (String(speed).length + 1)) / 2, 385);
    pictures.glyph('numbers2', user.gear || 10, 494, 385);
    const nitro = (boost: number) => (4 * random() - 2) * boost;
    const rough = random() * Math.min(Math.floor(speed / 100), 4);
    this.userNitroShake = (user.nitroBoost > 0 ? nitro(user.nitroBoost) : rough) + this.gearChangeShake;
    drawBar(pictures, 'distBar', 33, 7.5 + nitro(enemy.nitroBoost), enemy.progress);
    drawBar(pictures, 'distBar', 33, 23.5 + this.userNitroShake, user.progress);
    drawDial(this, pictures);
    this.renderButtons();
    if (this.showsLights) pictures.centred(`startLights${this.startLightState}` as PictureName, this.startTimerX, 194);
    drawTime(pictures, { ...RACE_CLOCK, advance: this.number1Space }, this.shownTime, 504, 11);
    this.renderGap();
    if (this.showsMessage) pictures.centred(`${this.messageType}Message` as PictureName, this.messageX, this.messageY);
    this.renderTips();
  }

  private renderButtons(): void {
    const { gearPosY, nitroPosY, game, race } = this;
    const { pictures, studio } = game;
    const { user } = race;
    if (user.machine.nitro > 0) {
      const { width, height } = pictures.frame('boostBut');
      this.incY += 10 * studio.delta;
      const pulse = 5 * Math.sin(this.incY);
      pictures.at('boostBut', 50 - pulse / 2, 338 + nitroPosY + pulse / 2, width + pulse, height - pulse);
    }
    pictures.at('gearChange', 540, 330 + gearPosY);
    const isTime = user.revs > user.machine.revMeterRot - 0.04 && !user.hasFinished;
    if (isTime) pictures.at('gearHighlight', 516, 303 + gearPosY);
  }

  /** Whether to show the tip for the nitro. It goes when the player uses the nitro or reaches the third gear. */
  private get showsNitroTip(): boolean {
    const { gear, boostTriggered, hasFinished } = this.race.user;
    return this.clockIsOn && !hasFinished && gear < 3 && this.game.firstNitroStage === 1 && !boostTriggered;
  }

  /**
   * Shows the distance to a truck that is out of sight. For a truck behind, the nitro tip is shown instead while it is
   * needed.
   */
  private renderGap(): void {
    const { pictures, userCar, enemyCar } = this.game;
    const lead = (userCar?.x ?? 0) - (enemyCar?.x ?? 0);
    if (Math.abs(lead) <= SIGHT || (lead > 0 && this.showsNitroTip)) return;
    const name = lead > 0 ? 'distBehindMarker' : 'distInFrontMarker';
    const left = lead > 0 ? 10 : 521;
    pictures.at(name, left, 220 - pictures.frame(name).height / 2);
    const metres = Math.round(Math.abs(lead) / 100);
    const from = lead > 0 ? 75 : 555;
    const advance = this.number1Space;
    pictures.number('numbers1', metres, advance, from, 199);
    pictures.glyph('numbers1', METRES, from + advance * String(metres).length, 199);
  }

  private renderTips(): void {
    const { game, clockIsOn, race, gearPosY } = this;
    const { pictures, firstRun } = game;
    const { gear, revs, hasFinished, machine } = race.user;
    if (!clockIsOn) {
      if (firstRun) pictures.centred('revTip', 615, 354);
      const isLost = this.startTimerInc > PATIENCE && revs === 0;
      if (firstRun || isLost) this.renderFinger();
      return;
    }
    if (hasFinished) return;
    const toMark = machine.revMeterRot - revs;
    if (firstRun && gearPosY === 0 && gear <= 2 && toMark < 0.2)
      pictures.centred('gearTip1', 579, 250 - 150 * Math.max(0, toMark));
    if (this.showsNitroTip) pictures.centred('nitroTip', 105, 255);
  }

  /** A hand that points at the pedal. */
  private renderFinger(): void {
    const { pictures, studio } = this.game;
    this.incY += 10 * studio.delta;
    pictures.centred('finger', 630, 130 - 12 * Math.sin(this.incY));
  }
}
