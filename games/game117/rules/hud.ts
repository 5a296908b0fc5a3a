import { back, elastic, quad } from '../../../platform/ease.ts';
import type { Tween, Tweens } from '../../../platform/tweens.ts';
import type { Race } from './race.ts';

type Banner = 'coin' | 'bonusCoin' | 'overtakes' | 'speedSecs';

/** A close pass, in hundredths of a second. */
const PASS_BONUS = 25;

const pick = (random: () => number, count: number) => Math.floor(random() * count);

/** What lies over the road during a race, and the bonuses that it tells of. */
export class Hud {
  /** The flash of a crash. While it can be seen, nothing hits the bike and no wake carries it. */
  crashAlpha = 0;
  whooshAlpha = 0;
  speedSecsTimer = 0;
  bonusTimeX = -200;
  bonusTimeY = 95;
  /** 0: a close pass, 1: a checkpoint. */
  bonusType = 0;
  bonusTime = 0;
  bonusTween: Tween | null = null;
  coinJiggle = 0;
  chequeredFlagX = -1000;
  /** 0: the finish, 1: out of time. */
  raceEndState = 0;
  /** Where the sun stands. */
  scrollX: number;
  /** The clock's next beep, in hundredths of a second. */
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

  /** What moves by itself: the sun with the sky, the wake as it fades, the last seconds as they beep. */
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

  /** The last five seconds blink. */
  get showsTime(): boolean {
    const { curTime } = this.race;
    return curTime > 500 || Math.round(curTime / 25) % 2 === 0;
  }

  showCrash(): void {
    this.crashAlpha = 1;
    this.whooshAlpha = 0;
    this.tweens.to(this, { crashAlpha: 0 }, 1, { delay: 0.5, ease: quad.in });
  }

  /** The bike rides in a wake of this strength. */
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

  /** What a checkpoint gives: most of the time that the race began with. */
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

  /** Flies in, stops beside the clock for a second, and flies out. */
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
