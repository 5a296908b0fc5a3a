import { back, bounce, cubic } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import { stage } from '../stage.ts';
import type { Race } from './race.ts';

type RaceMessage = 'greatStart' | 'perfect' | 'good' | 'endWin' | 'endLose';

/** Positions outside the canvas: to its left for messages and start lights, below it for buttons. */
const AWAY = -700;
const BELOW = 200;
/** Seconds after which the start lights change. The last change starts the race. */
const LIGHTS = [2, 3, 4];

export interface HudPlan {
  race: Race;
  /** Tweens that pause with the race. */
  tweens: Tweens;
  /** Horizontal position of the start lights, before the race starts. */
  startTimerX: number;
  /** Vertical position of each message. A message without a position isn't shown. */
  messageY: Partial<Record<RaceMessage, number>>;
  /** Called when the start lights change to 1, 2 or 3 (green). */
  lit(state: number): void;
  /** Called when the last message has disappeared. The result can be shown then. */
  over(): void;
}

/** The moving instruments of a race: start lights, buttons, pedal and messages. Each game draws them itself. */
export class RaceHud {
  /** State of the start lights, from 0 to 3 (green). */
  startLightState = 0;
  startTimerInc = 0;
  /** The start lights wait until the player presses the pedal for the first time. */
  pauseStartTimer = false;
  startTimerX: number;
  /** Seconds since the race was opened. */
  wheelSpinInc = 0;
  /** How far the buttons are below their places, in pixels. */
  gearPosY = BELOW;
  nitroPosY = BELOW;
  accPedalY = 120;
  accPedalHeight = 1;
  accPedalTween: Tween | null = null;
  messageType: RaceMessage = 'greatStart';
  messageX = AWAY;
  messageY = 0;
  messageTween: Tween | null = null;
  protected readonly race: Race;
  protected readonly tweens: Tweens;

  constructor(private readonly plan: HudPlan) {
    this.race = plan.race;
    this.tweens = plan.tweens;
    this.startTimerX = plan.startTimerX;
  }

  get clockIsOn(): boolean {
    return this.race.clockIsOn;
  }

  set clockIsOn(isOn) {
    this.race.clockIsOn = isOn;
  }

  get showsLights(): boolean {
    return this.startTimerX > AWAY;
  }

  get showsMessage(): boolean {
    return this.messageX > AWAY;
  }

  /** The time on the player's clock, which stops at the finish line. */
  get shownTime(): number {
    const { user, time } = this.race;
    return user.hasFinished ? user.finishTime : time;
  }

  /** Angle of the needle in radians. Its range is half a turn. The needle trembles while the wheels spin. */
  get needleTurn(): number {
    const { revs, wheelSpin } = this.race.user;
    const tremble = (Math.sin(50 * this.wheelSpinInc) * wheelSpin) / 180;
    return Math.PI * (revs - 1 + tremble);
  }

  get markTurn(): number {
    return Math.PI * (this.race.user.machine.revMeterRot - 1);
  }

  /** Whether the dial shows the mark for the next change of gear. */
  get showsShiftMark(): boolean {
    const { user } = this.race;
    return this.clockIsOn && !user.isInTopGear && !user.hasFinished;
  }

  update(seconds = stage.delta): void {
    this.wheelSpinInc += seconds;
    if (this.showsLights) this.countLights(seconds);
  }

  /** Starts the countdown of the start lights. */
  tweenLights(): void {
    this.pauseStartTimer = false;
  }

  /** The light is green: the start lights slide out, and the buttons for the race slide in. */
  launched(hasNitro: boolean): void {
    this.tweens.to(this, { startTimerX: AWAY }, 0.3, { ease: cubic.in, delay: 1 });
    this.tweens.to(this, { gearPosY: 0 }, 0.5, { ease: back.out, delay: 0.2 });
    if (hasNitro) this.tweens.to(this, { nitroPosY: 0 }, 0.5, { ease: back.out });
  }

  pressPedal(): void {
    this.accPedalTween?.stop();
    this.accPedalHeight = 0.9;
    this.accPedalY = 134;
  }

  releasePedal(): void {
    this.accPedalTween = this.tweens.to(this, { accPedalHeight: 1, accPedalY: 120 }, 0.5, { ease: bounce.out });
  }

  /** The gear button was pressed. It bounces, or slides out if the vehicle is now in its top gear. */
  pressGear(): void {
    this.gearPosY = 20;
    if (this.race.user.isInTopGear) this.tweens.to(this, { gearPosY: BELOW }, 0.5, { ease: back.in });
    else this.tweens.to(this, { gearPosY: 0 }, 0.5, { ease: back.out });
  }

  /** Slides the buttons out, because the player has finished. */
  removeButtons(): void {
    this.tweens.to(this, { gearPosY: BELOW, nitroPosY: BELOW }, 0.5, { ease: back.in });
  }

  removeNitro(): void {
    this.tweens.to(this, { nitroPosY: BELOW }, 0.5, { ease: back.in });
  }

  /** Slides a message in from the right. It replaces the current message. */
  addMessage(type: RaceMessage): void {
    const height = this.plan.messageY[type];
    if (height === undefined) return;
    this.messageTween?.stop();
    this.messageType = type;
    this.messageX = 1400;
    this.messageY = height;
    const done = () => {
      if (type === 'endLose') this.removeMessageAtEnd();
      else if (type !== 'endWin') this.removeMessageMidRace();
    };
    this.messageTween = this.tweens.to(this, { messageX: 350 }, 0.3, { ease: cubic.out, done });
  }

  removeMessageMidRace(): void {
    this.messageTween = this.tweens.to(this, { messageX: AWAY }, 0.3, { ease: cubic.in, delay: 1 });
  }

  /** Both vehicles have finished. The last message disappears after two seconds. */
  removeMessageAtEnd(): void {
    const done = () => this.plan.over();
    this.messageTween = this.tweens.to(this, { messageX: AWAY }, 0.3, { ease: cubic.in, delay: 2, done });
  }

  private countLights(seconds: number): void {
    if (!this.pauseStartTimer) this.startTimerInc += seconds;
    const next = LIGHTS[this.startLightState];
    if (next === undefined || this.startTimerInc <= next) return;
    this.startLightState += 1;
    this.plan.lit(this.startLightState);
    if (this.startLightState === LIGHTS.length) this.race.launch();
  }
}

/** Converts hundredths of a second to the digits of a clock. */
export function clockDigits(time: number): {
  minutes: number;
  seconds: [number, number];
  hundredths: [number, number];
} {
  const whole = Math.max(0, Math.round(time));
  const two = (value: number): [number, number] => [Math.floor(value / 10), value % 10];
  return {
    minutes: Math.floor(whole / 6000) % 10,
    seconds: two(Math.floor(whole / 100) % 60),
    hundredths: two(whole % 100),
  };
}

interface ClockLook {
  /**
   * The digit sheet, the distance between its digits at full size, and the scales: first for minutes and seconds, then
   * for hundredths.
   */
  sheet: string;
  advance: number;
  scale: number;
  small: number;
  /**
   * Positions in pixels from the top-left corner of the minutes: the left edge of the seconds, and the top-left corner
   * of the hundredths.
   */
  seconds: number;
  hundredths: readonly [x: number, y: number];
}

/** Draws a time. The dots between its parts belong to the picture behind it. */
export function drawTime(
  pictures: { glyph(asset: string, n: number, x: number, y: number, scale?: number): void },
  look: ClockLook,
  time: number,
  x: number,
  y: number,
): void {
  const { sheet, advance, scale, small } = look;
  const { minutes, seconds, hundredths } = clockDigits(time);
  pictures.glyph(sheet, minutes, x, y, scale);
  for (const [i, digit] of seconds.entries())
    pictures.glyph(sheet, digit, x + look.seconds + i * advance * scale, y, scale);
  const [left, down] = look.hundredths;
  for (const [i, digit] of hundredths.entries())
    pictures.glyph(sheet, digit, x + left + i * advance * small, y + down, small);
}
