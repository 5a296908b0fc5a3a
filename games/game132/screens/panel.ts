import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { Panel } from '../../../kits/canvas-studio/panel.ts';
import { bounce, quad } from '../../../platform/ease.ts';
import type { Side } from '../rules/match.ts';
import { MATCHES_PER_CUP } from '../rules/tour.ts';
import type { TableTennis } from '../world.ts';

/** Draws what a screen shows beneath its buttons. */
export type Art = (panel: ScreenPanel) => void;

/** The panel of every screen of the game, with the pieces that several screens show. */
export class ScreenPanel extends Panel {
  /** Turn of the lights behind what matters most. */
  flareRot = 0;
  /** Blinks the band of the coming match on and off. */
  cupFlipInc = 0;
  /** Height of the two score cards, 1 at rest. */
  userCardScale = 1;
  enemyCardScale = 1;
  /** Light behind the player's score after a point, from 1 down to 0. */
  pointLight = 0;
  /** From 0 to 1 while what the screen is about gives a start, as soon as it has slid in. */
  arrival = 0;
  /** Pixels from one digit to the next. */
  readonly largeNumberSpace = 68;
  readonly smallNumberSpace = 17;
  readonly scoreNumberSpace = 15;

  constructor(
    readonly game: TableTennis,
    panelType: string,
    aButs: ButtonDescriptor[],
    art: Art,
  ) {
    super(game.studio, panelType, aButs, art);
  }

  /** Drops the score card of one side down anew. */
  cardTween(side: Side): void {
    const card = side === 'user' ? 'userCardScale' : 'enemyCardScale';
    const { tweens } = this.stage;
    this[card] = 0.25;
    tweens.to(this, { [card]: 1 } as Record<typeof card, number>, 0.5, { ease: bounce.out });
    if (side === 'enemy') return;
    this.pointLight = 1;
    tweens.to(this, { pointLight: 0 }, 0.9, { ease: quad.in });
  }

  override startTween1(): void {
    super.startTween1();
    this.stage.tweens.to(this, { arrival: 1 }, 0.4, { delay: 0.35 });
  }

  /** Size of what the screen is about: it swells once on arrival, on a low screen up to its edge. */
  get beat(): number {
    return 1 + 0.25 * Math.sin(Math.PI * this.arrival);
  }

  /** The band behind a screen's main pictures, from edge to edge. */
  fadeBar(y: number): void {
    const { pictures } = this.game;
    const { height } = pictures.frame('titleFadeBar');
    pictures.at('titleFadeBar', 0, y - height / 2, this.width, height);
  }

  /** Two lights that turn against each other and breathe. */
  flare(x: number, y: number, scale = 1): void {
    const { pictures, studio } = this.game;
    const { ctx } = studio;
    this.flareRot += studio.delta;
    const breath = Math.sin(this.flareRot) / 6;
    ctx.save();
    ctx.globalCompositeOperation = 'lighter';
    ctx.translate(x, y);
    ctx.rotate(this.flareRot);
    ctx.scale(scale * (1 + breath), scale * (1 - breath));
    pictures.centred('flare', 0, 0);
    ctx.scale((1 - breath) ** 2, (1 + breath) ** 2);
    ctx.rotate(-2 * this.flareRot);
    pictures.centred('flare', 0, 0);
    ctx.restore();
  }

  /** Fills a cup at (x, y) from below, one band for each match won. */
  cupProgress(matchesWon: number, x: number, y: number, scale: number): void {
    this.game.pictures.band('cup3', 1 - matchesWon / MATCHES_PER_CUP, 1, x, y, scale);
  }

  /** A count out of a total, as in "3/6", its first digit at (x, y). */
  count(value: number, total: number, x: number, y: number, scale = 1): void {
    const advance = this.smallNumberSpace * scale;
    for (const [i, glyph] of [value, 10, total].entries())
      this.game.pictures.glyph('smallNumbers', glyph, x + i * advance, y, scale);
  }

  /** The cup of the tour in the corner, filled as far as it is won. */
  cornerCup(matchesWon: number): void {
    const { pictures } = this.game;
    const top = 5 - this.posY / 2;
    const { width, height } = pictures.frame('cup0');
    pictures.at('cup0', 5, top, width * 0.8, height * 0.8);
    this.cupProgress(matchesWon, 5, top, 0.8);
  }
}
