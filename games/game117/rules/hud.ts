import { back, elastic, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Race } from './race.ts';

type Banner = 'coin' | 'bonusCoin' | 'overtakes' | 'speedSecs';

/** Bonus for a close pass, in hundredths of a second. */
const PASS_BONUS = 25;

const pick = (random: () => number, count: number) => Math.floor(random() * count);

/** The displays of a race, and the bonuses that they announce. */
export class Hud {
  /** Opacity of the crash flash. While it is above 0, the bike can't hit anything or ride in a slipstream. */
  crashAlpha = 0;
  whooshAlpha = 0;
  speedSecsTimer = 0;
  bonusTimeX = -200;
  bonusTimeY = 95;
  /** 0: bonus for a close pass, 1: bonus for a checkpoint. */
  bonusType = 0;
  bonusTime = 0;
  bonusTween: Tween | null = null;
  coinJiggle = 0;
  chequeredFlagX = -1000;
  /** 0: the player has finished, 1: the time is over. */
  raceEndState = 0;
  /** Place of the sun across the canvas. */
  scrollX: number;
  /** Time of the clock's next beep, in hundredths of a second. */
  beepTimeTarg = 600;

  constructor(
    private readonly race: Race,
    private readonly tweens: Tweens,
  ) {
    this.scrollX = 0.1 + 0.8 * this.width * race.random();
  }

  private get width(): number {
    return this.race.view.width;
  }

  update(delta: number): void {
    this.speedSecsTimer = this.race.isAccelerating ? this.speedSecsTimer + delta : 0;
    if (this.speedSecsTimer <= 1) return;
    this.speedSecsTimer = 0;
    this.addBanner('speedSecs');
  }

  /** Moves the sun with the sky, fades the slipstream, and plays the beeps of the last seconds. */
  advance(delta: number): void {
    const { race, width } = this;
    this.scrollX -= race.road.scrollInc * race.road.skyScale;
    if (this.scrollX < -width) this.scrollX = 2 * width;
    else if (this.scrollX > 2 * width) this.scrollX = -width;

    this.whooshAlpha *= 0.95 ** (60 * delta);
    if (this.whooshAlpha < 0.05) this.whooshAlpha = 0;
    if (this.whooshAlpha === 0) race.isAccelerating = false;

    if (!this.showsTime || race.curTime > this.beepTimeTarg) return;
    race.playSound('beep');
    this.beepTimeTarg -= 100;
  }

  /** Whether the time is visible. It blinks during the last five seconds. */
  get showsTime(): boolean {
    const { curTime } = this.race;
    return curTime > 500 || Math.round(curTime / 25) % 2 === 0;
  }

  showCrash(): void {
    this.crashAlpha = 1;
    this.whooshAlpha = 0;
    this.tweens.to(this, { crashAlpha: 0 }, 1, { delay: 0.5, ease: quad.in });
  }

  /** Shows a slipstream of this strength, and makes the bike faster. */
  showWhoosh(strength: number): void {
    this.whooshAlpha = strength * (0.8 + 0.2 * this.race.random());
    this.race.isAccelerating = true;
  }

  addBanner(kind: Banner): void {
    const { race } = this;
    const { oGameData, random } = race;
    if (kind === 'speedSecs') oGameData.speedSecs++;
    else if (kind === 'overtakes') {
      race.playSound(`closePass${pick(random, 3)}`, race.passing);
      if (random() < 0.1) race.playSound(`horn${pick(random, 2)}`);
      oGameData.overtakes++;
      this.addTime(0, PASS_BONUS);
    } else {
      race.playSound(kind === 'coin' ? 'coin0' : 'coin1');
      oGameData.coins += kind === 'coin' ? 25 : 50;
      this.coinJiggle = -200;
      this.tweens.to(this, { coinJiggle: 0 }, 1, { ease: elastic.out });
    }
  }

  /** Bonus for a checkpoint: 85 % of the race's start time, rounded up to whole seconds. */
  getBonusTime(): number {
    return 100 * Math.ceil((0.85 * this.race.oGameData.time) / 100);
  }

  hitCheckPoint(): void {
    this.addTime(1, this.getBonusTime());
    this.race.playSound('stageSuccess');
  }

  private addTime(type: number, time: number): void {
    this.race.curTime += time;
    this.bonusType = type;
    this.bonusTime = time;
    this.setBonusTimeTween();
  }

  /** The bonus flies in, stops beside the clock for a second, and flies out. */
  setBonusTimeTween(): void {
    const { width, height } = this.race.view;
    const isWide = width > 1.5 * height;
    this.bonusTimeY = isWide ? 60 : 95;
    this.bonusTimeX = -200;
    this.bonusTween?.stop();
    const leave = () => {
      this.bonusTween = this.tweens.to(this, { bonusTimeX: width + 200 }, 0.3, {
        delay: 1,
        ease: back.in,
        done: () => {
          this.bonusTimeX = -200;
        },
      });
    };
    this.bonusTween = this.tweens.to(this, { bonusTimeX: width / 2 + (isWide ? 82 : -45) }, 0.3, {
      ease: back.out,
      done: leave,
    });
  }

  showEnd(success: boolean): void {
    this.chequeredFlagX = -this.width;
    this.raceEndState = success ? 0 : 1;
    this.tweens.to(this, { chequeredFlagX: 0 }, 0.3, { ease: back.out });
  }
}
