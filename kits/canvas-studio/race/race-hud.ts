import { back, bounce, cubic } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import { stage } from '../stage.ts';
import type { Race } from './race.ts';

type RaceMessage = 'greatStart' | 'perfect' | 'good' | 'endWin' | 'endLose';

/** What is out of sight: messages and lights to the left, buttons below the canvas. */
const AWAY = -700;
const BELOW = 200;
/** Seconds until each change of the lights; the last one is the launch. */
const LIGHTS = [2, 3, 4];

export interface HudPlan {
  race: Race;
  /** Time that stands still with the race. */
  tweens: Tweens;
  /** Where the start lights have their middle at first. */
  startTimerX: number;
  /** Height of each message's middle; one without a height doesn't show. */
  messageY: Partial<Record<RaceMessage, number>>;
  /** The lights have changed, to 1, 2 or 3 (green). */
  lit(state: number): void;
  /** The last message has gone: the result can follow. */
  over(): void;
}

/** What moves on the instruments of a race: lights, buttons, pedal, messages. Each game draws them in its own places. */
export class RaceHud {
  /** 0 to 3; 3 is green. */
  startLightState = 0;
  startTimerInc = 0;
  /** The lights wait for the player's first press of the pedal. */
  pauseStartTimer = false;
  startTimerX: number;
  /** Seconds since the race was opened. */
  wheelSpinInc = 0;
  /** How far below their places the buttons are. */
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

  /** Clock for the player: it stops at the line. */
  get shownTime(): number {
    const { user, time } = this.race;
    return user.hasFinished ? user.finishTime : time;
  }

  /** How far the needle is turned: half a turn for all revs, and a tremble while the wheels spin. */
  get needleTurn(): number {
    const { revs, wheelSpin } = this.race.user;
    const tremble = (Math.sin(50 * this.wheelSpinInc) * wheelSpin) / 180;
    return Math.PI * (revs - 1 + tremble);
  }

  get markTurn(): number {
    return Math.PI * (this.race.user.machine.revMeterRot - 1);
  }

  /** Where the player has to change gear, a mark shows it. */
  get showsShiftMark(): boolean {
    const { user } = this.race;
    return this.clockIsOn && !user.isInTopGear && !user.hasFinished;
  }

  update(seconds = stage.delta): void {
    this.wheelSpinInc += seconds;
    if (this.showsLights) this.countLights(seconds);
  }

  /** Lets the start lights count. */
  tweenLights(): void {
    this.pauseStartTimer = false;
  }

  /** Green: the lights leave, and the buttons of the race come in. */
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

  /** The gear button has been pressed: it bounces, and leaves in the top gear. */
  pressGear(): void {
    this.gearPosY = 20;
    if (this.race.user.isInTopGear) this.tweens.to(this, { gearPosY: BELOW }, 0.5, { ease: back.in });
    else this.tweens.to(this, { gearPosY: 0 }, 0.5, { ease: back.out });
  }

  /** Nothing is left to do: the player is over the line. */
  removeButtons(): void {
    this.tweens.to(this, { gearPosY: BELOW, nitroPosY: BELOW }, 0.5, { ease: back.in });
  }

  removeNitro(): void {
    this.tweens.to(this, { nitroPosY: BELOW }, 0.5, { ease: back.in });
  }

  /** Slides a message in from the right, in place of the one that shows. */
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

  /** Both are over the line, and the player has read how it ended. */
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

/** A time in hundredths of a second, as the digits of a clock. */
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
  /** Digit sheet, its full-size distance from digit to digit, and the size of minutes and seconds, and of hundredths. */
  sheet: string;
  advance: number;
  scale: number;
  small: number;
  /** Left edges of the seconds and hundredths, from that of the minutes; the hundredths' top, from theirs. */
  seconds: number;
  hundredths: readonly [x: number, y: number];
}

/** Draws a time; the points between its parts lie in the picture behind it. */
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
