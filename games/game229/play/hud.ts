import { back, bounce, quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import type { PictureName } from '../assets.ts';
import type { Wind } from '../rules/shot.ts';
import { drawWind } from '../rules/wind.ts';
import type { Archery } from '../world.ts';
import { writeCentred } from './digits.ts';
import { renderQuiver, renderStarBar } from './star-bar.ts';
import { Tutorial } from './tutorial.ts';
import { renderWind } from './wind-panel.ts';

/** Called when the card with a shot's points has gone. */
interface AfterShot {
  next(): void;
  runOver(): void;
}

/** Everything that is shown over the range and over the flight: points, arrows, wind, and the card after every shot. */
export class Hud implements Wind {
  hasWind = false;
  windDir = 0;
  windPower = 0;
  /** Position and scale of the wind panel. `windY` is the distance down from its usual height. */
  windX = 0;
  windY = 0;
  windScale = 1;
  windYPerc: number;
  readonly largeNumberSpace = 41;
  /** Position of the card with the last shot's points, as shares of the screen's size. */
  scoreX = 0;
  scoreY = 0;
  scoreNum = 0;
  /** The score that the star bar shows. It rises smoothly to the real score. */
  levelScoreEase = 0;
  scoreTween: Tween | null = null;
  readonly tutorial: Tutorial | null;

  constructor(
    private readonly game: Archery,
    private readonly after: AfterShot,
  ) {
    this.windYPerc = game.gameMode === 'challenge' ? 0.5 : 0.65;
    this.tutorial = game.firstRun ? new Tutorial(game) : null;
    this.resetWind();
  }

  /** Chooses a random wind for the next shot. */
  resetWind(): void {
    const { studio, oTargetType, tweens } = this.game;
    const wind = drawWind(oTargetType, studio.world.random);
    Object.assign(this, wind ?? { windDir: 0, windPower: 0 });
    if (!wind) return;
    this.hasWind = true;
    // The wind panel drops into the middle, then moves aside so that it doesn't cover the target.
    Object.assign(this, { windX: studio.canvas.width / 2, windY: -100, windScale: 1.5 });
    const aside = () => tweens.to(this, { windX: 58, windY: 0, windScale: 0.6 }, 0.5, { ease: quad.out });
    tweens.to(this, { windScale: 1 }, 1, { ease: bounce.out, done: aside });
  }

  /** Adds the points of an arrow on a face, and shows them. */
  showScore(score: number): void {
    const { game } = this;
    if (score >= 9) game.playOne('cheer', 5);
    this.count(score);
    const tens = () => {
      if (score === 10) this.manyFireworks();
    };
    this.showCard(tens, this.after.next);
  }

  /** Adds the point of an arrow that was shot at balloons, and shows it. */
  showBalloonScore(hasPopped: boolean): void {
    const { game, after } = this;
    if (hasPopped) game.playOne('cheer', 5);
    this.count(hasPopped ? 1 : 0);
    const isOver = game.gameMode === 'challenge' && !hasPopped;
    this.showCard(() => this.manyFireworks(), isOver ? after.runOver : after.next);
  }

  easeScore(): void {
    const most = this.game.row.aScoreTargs[2];
    const levelScoreEase = Math.min(this.game.levelScore, most);
    this.game.tweens.to(this, { levelScoreEase }, 0.3, { ease: quad.out });
  }

  render(): void {
    const { game, windYPerc } = this;
    const { canvas } = game.studio;
    if (game.gameMode === 'levels') {
      renderStarBar(game, this.levelScoreEase);
      renderQuiver(game);
    } else {
      this.renderRunScore();
    }
    if (this.hasWind)
      renderWind(game.pictures, this, this.windX, canvas.height * windYPerc + this.windY, this.windScale);
    if (this.scoreX > 0) this.renderCard();
    if (game.firstRun) this.tutorial?.show();
  }

  private count(score: number): void {
    const { game } = this;
    const { width, height } = game.studio.canvas;
    this.scoreNum = score;
    game.levelScore += score;
    this.easeScore();
    if (score === 0) {
      game.studio.audio.playSound('crowdSad');
      return;
    }
    game.playOne('score', 5);
    for (const x of [0.2, 0.8]) game.addFirework(1, x * width, height / 2, 3);
  }

  private showCard(arrived: () => void, gone: () => void): void {
    const { tweens } = this.game;
    this.scoreX = 0;
    this.scoreY = 0.5;
    const leave = () => {
      arrived();
      const away = { delay: 0.5, ease: back.in, done: gone };
      this.scoreTween = tweens.to(this, { scoreX: -0.2, scoreY: 0.5 }, 0.5, away);
    };
    this.scoreTween = tweens.to(this, { scoreX: 0.5, scoreY: 0.75 }, 0.5, { delay: 0.1, ease: back.out, done: leave });
  }

  private manyFireworks(): void {
    const { canvas, world } = this.game.studio;
    const { random } = world;
    for (const i of [0, 1, 2, 3, 4])
      this.game.addFirework(
        0,
        canvas.width / 2 - 150 + 75 * i,
        0.75 * canvas.height + 200 * random() - 100,
        2 + random(),
      );
  }

  private renderRunScore(): void {
    const { pictures, levelScore } = this.game;
    pictures.centred('scoreBgGame', 52, 50);
    const scale = [1, 0.8][String(levelScore).length - 1] ?? 0.6;
    writeCentred(pictures, 'numbersGreen', levelScore, 48, 65, scale);
  }

  private renderCard(): void {
    const { pictures, studio } = this.game;
    const { width, height } = studio.canvas;
    const y = height * this.scoreY;
    const high = pictures.frame('scoreDiagBg').height * 2 * this.scoreX;
    pictures.at('scoreDiagBg', 0, y + 5 - high / 2, width, high);
    pictures.centred(this.card, width * this.scoreX, y);
  }

  private get card(): PictureName {
    if (this.scoreNum === 0) return 'score0';
    if (this.game.gameMode === 'challenge') return 'thumbsUp';
    return this.game.isBalloonLevel ? 'balloonScore' : (`score${this.scoreNum}` as PictureName);
  }
}
