import { drawBar } from '../../../kits/canvas-studio/race/bar.ts';
import { drawDial } from '../../../kits/canvas-studio/race/dial.ts';
import { drawTime, type HudPlan, RaceHud } from '../../../kits/canvas-studio/race/race-hud.ts';
import type { PictureName } from '../assets.ts';
import type { DragRacing } from '../world.ts';
import { CLOCK } from './clock.ts';

/** The instruments of a race. */
export class Hud extends RaceHud {
  /** Pixels from one digit to the next: for the clock before it is scaled, and for the speed. */
  number1Space = 18;
  number2Space = 17;

  constructor(
    private readonly game: DragRacing,
    plan: HudPlan,
  ) {
    super(plan);
  }

  render(): void {
    const { game, race } = this;
    const { pictures, studio } = game;
    const { user, enemy } = race;
    studio.ctx.drawImage(studio.assetLib.getImg('hud'), 0, 0);
    if (!user.hasFinished) pictures.centred('pauseBut', 30, 29);
    const speed = Math.round(user.speed);
    const advance = this.number2Space;
    pictures.number('numbers2', speed, advance, 195 - (advance * (String(speed).length + 1)) / 2, 389);
    pictures.glyph('numbers2', user.gear || 10, 494, 389);
    for (const [racer, y] of [
      [enemy, 7.5],
      [user, 23.5],
    ] as const) {
      const shake = (4 * studio.world.random() - 2) * racer.nitroBoost;
      drawBar(pictures, 'distBar', 73, y + shake, racer.progress);
    }
    drawDial(this, pictures);
    if (user.machine.nitro > 0) pictures.at('boostBut', 50, 338 + this.nitroPosY);
    pictures.at('gearChange', 540, 330 + this.gearPosY);
    // Hide the lights while a message is in front of them, because they would make its letters hard to read.
    if (this.showsLights && Math.abs(this.messageX - this.startTimerX) > 150) {
      const lights = `startLights${this.startLightState}` as PictureName;
      pictures.at(lights, this.startTimerX - pictures.frame(lights).width / 2, 60);
    }
    drawTime(pictures, { ...CLOCK, advance: this.number1Space }, this.shownTime, 544, 11);
    if (this.showsMessage) pictures.centred(`${this.messageType}Message`, this.messageX, this.messageY);
    this.renderTips();
  }

  private renderTips(): void {
    const { game, clockIsOn, race } = this;
    const { pictures, firstRun, firstNitroStage } = game;
    const { gear, boostTriggered, hasFinished } = race.user;
    if (hasFinished) return;
    if (firstRun && !clockIsOn) pictures.centred('revTip', 587, 354);
    if (firstRun && clockIsOn && gear <= 1) pictures.centred('gearTip1', 579, 250);
    if (clockIsOn && gear < 3 && firstNitroStage === 1 && !boostTriggered) pictures.centred('nitroTip', 118, 255);
  }
}
