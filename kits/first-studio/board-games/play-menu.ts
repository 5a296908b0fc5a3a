import type { Container, Sprite } from 'pixi.js';
import type { BoardController, PlayerType } from './board-controller.ts';
import { ChoiceRow } from './choice-row.ts';
import { FullScreen } from './full-screen.ts';
import { Selector } from './selector.ts';

/**
 * What a colour button does: "white" keeps the colours of both sides, "black" exchanges them, "random" leaves it to
 * chance.
 */
type Colours = 'white' | 'black' | 'random';

export interface SetupPlan {
  levels: readonly number[];
  /** The side that the computer plays, counted as in `playersType`. */
  computer: 0 | 1;
  /** What each colour button does, by the name of its picture. */
  colours: Readonly<Record<string, Colours>>;
}

/** The card under the controls. The icon lies across its upper edge. */
const CARD = { width: 616, below: 32, foot: 36 };
const GAPS = { rows: 26, buttons: 20 };

/** The choices before a game. Each takes effect on the board at once. */
export class PlayMenu extends FullScreen {
  protected readonly card = this.addCard();
  private readonly foot = this.addCard();
  protected readonly content: Container = this.getSprite();
  readonly difficulty: Selector;
  readonly colours: ChoiceRow<Colours>;
  /** Whether hints are hidden. */
  readonly hints: ChoiceRow<boolean>;
  protected readonly play: Sprite;
  protected readonly back: Sprite;

  constructor(desk: BoardController, isOnePLayer: boolean, { levels, computer, colours }: SetupPlan) {
    super();
    const title = isOnePLayer ? 'SCREEN_LEVELSELECT_ONEPLAYER' : 'SCREEN_LEVELSELECT_TWOPLAYERS';
    void this.main.sdk.trackScreen('SCREEN_LEVELSELECT', title);
    const players: [PlayerType, PlayerType] = ['human', 'human'];
    if (isOnePLayer) players[computer] = 'computer';
    Object.assign(desk, { playersType: players, inversedColors: false, hideHints: false });

    const { content } = this;
    this.difficulty = content.addChild(
      new Selector(this, 'brain', levels, desk.computerLevel, isOnePLayer, (level) => {
        desk.computerLevel = level;
      }),
    );
    this.colours = content.addChild(
      new ChoiceRow(this, colours, isOnePLayer ? 'white' : null, (chosen) => {
        desk.inversedColors = chosen === 'random' ? this.main.random() > 0.5 : chosen === 'black';
      }),
    );
    this.hints = content.addChild(
      new ChoiceRow(this, { plaier_a: false, hints_off: true }, false, (areHidden) => {
        desk.hideHints = areHidden;
      }),
    );
    this.play = this.getBimap('play', () => this.playClick());
    this.back = this.getBimap('Back-001', () => this.mainMenuClick());
    // Wait until the screen is shown, because a game may add its own controls before.
    this.once('added', () => {
      this.onResize();
      this.slideIn();
    });
  }

  playClick(): void {
    this.main.newGame(true);
    this.slideOut();
  }

  mainMenuClick(): void {
    this.main.openHome();
    this.slideOut();
  }

  override onResize(): void {
    super.onResize();
    const { card, content, play, back, built } = this;
    const middle = built.width / 2;
    this.layoutControls(middle);
    content.y = (built.height - content.height - play.height) / 2 - 30;
    play.position.set(middle + GAPS.buttons, this.aboveBottom(play.height));
    back.position.set(middle - GAPS.buttons - back.width, this.aboveBottom(back.height));
    this.layoutFoot(this.foot, [back, play]);
    const top = content.y + CARD.below;
    const width = this.cardWidth;
    // If the screen isn't tall enough, the buttons lie across the lower edge of the card.
    const bottom = Math.min(content.y + content.height + CARD.foot, play.y + play.height * 0.55);
    card.resize(width, bottom - top).position.set(middle - width / 2, top);
  }

  protected get cardWidth(): number {
    return CARD.width;
  }

  /** Places the controls below each other, centred at `middle`. */
  protected layoutControls(middle: number): void {
    let y = 0;
    for (const row of [this.difficulty, this.colours, this.hints]) {
      // Some rows don't begin at x = 0.
      const { x, width } = row.getLocalBounds();
      row.position.set(middle - x - width / 2, y);
      y += row.height + GAPS.rows;
    }
  }
}
