import type { Container, Sprite } from 'pixi.js';
import { ChoiceRow } from '../../../kits/first-studio/board-games/choice-row.ts';
import { FullScreen } from '../../../kits/first-studio/board-games/full-screen.ts';
import { Selector } from '../../../kits/first-studio/board-games/selector.ts';
import { MATCH_LENGTHS } from '../rules/backgammon/scoring.ts';
import type { Desk } from './desk.ts';

const LEVELS = [0, 1, 2, 3];
const DIM = 0.5;
const CARD = { wide: 760, narrow: 616, below: 32, foot: 36 };

/** The choices before a match. Each takes effect on the board at once. */
export class PlayMenu extends FullScreen {
  private readonly card = this.addCard();
  private readonly content: Container = this.getSprite();
  private readonly difficulty: Selector;
  private readonly matchLength: Selector;
  private readonly cube: Sprite;
  private readonly colours: ChoiceRow;
  private readonly hints: ChoiceRow;
  private readonly play: Sprite;
  private readonly back: Sprite;

  constructor(
    private readonly desk: Desk,
    isOnePLayer = false,
  ) {
    super();
    const title = isOnePLayer ? 'SCREEN_LEVELSELECT_ONEPLAYER' : 'SCREEN_LEVELSELECT_TWOPLAYERS';
    void this.main.sdk.trackScreen('SCREEN_LEVELSELECT', title);
    desk.playersType = ['human', isOnePLayer ? 'computer' : 'human'];
    desk.winPoints = MATCH_LENGTHS[0]!;
    desk.inversedColors = false;
    desk.hideHints = false;

    const { content } = this;
    this.difficulty = content.addChild(
      new Selector(this, 'brain', LEVELS, desk.computerLevel, isOnePLayer, (level) => {
        desk.computerLevel = level;
      }),
    );
    this.matchLength = content.addChild(
      new Selector(this, 'cup', MATCH_LENGTHS, desk.winPoints, true, (points) => {
        desk.winPoints = points;
      }),
    );
    this.cube = this.getBimap('x2Btn', () => this.x2Click(), content);
    this.colours = content.addChild(
      new ChoiceRow(this, ['a2', 'a3'], isOnePLayer ? 0 : null, (i) => {
        desk.inversedColors = i === 1;
      }),
    );
    this.hints = content.addChild(
      new ChoiceRow(this, ['plaier_a', 'one_plaier'], 0, (i) => {
        desk.hideHints = i === 1;
      }),
    );
    this.play = this.getBimap('play', () => this.playClick());
    this.back = this.getBimap('Back-001', () => this.mainMenuClick());
    this.markCube();
    this.onResize();
    this.slideIn();
  }

  playClick(): void {
    this.main.newGame(true);
    this.slideOut();
  }

  mainMenuClick(): void {
    this.main.openHome();
    this.slideOut();
  }

  x2Click(): void {
    this.desk.x2IsOn = !this.desk.x2IsOn;
    this.markCube();
  }

  override onResize(): void {
    super.onResize();
    const { card, content, difficulty, matchLength, cube, colours, hints, play, back, built } = this;
    const middle = built.width / 2;
    const isLandscape = this.main.sWidth > this.main.sHeight;
    const columnsHeight = difficulty.height;
    difficulty.x = middle - (isLandscape ? 355 : 300);
    matchLength.x = middle + (isLandscape ? 55 : 0);
    const rise = isLandscape ? cube.height + 25 : 0;
    colours.position.set(middle - colours.width / 2, columnsHeight + 30 + cube.height + 20 - rise);
    const cubeTop = isLandscape ? Math.min(65, colours.y - cube.height - 8) : columnsHeight + 30;
    cube.position.set(middle - cube.width / 2, cubeTop);
    hints.position.set(middle - hints.width / 2, colours.y + colours.height + 50);
    content.y = (built.height - content.height - play.height) / 2 - 30;
    play.position.set(middle + 20, this.aboveBottom(play.height));
    back.position.set(middle - 20 - back.width, this.aboveBottom(back.height));

    // The icons stand across the upper edge of the card, and on a wide screen the buttons across the lower one.
    const top = content.y + CARD.below;
    const bottom = isLandscape ? play.y + play.height * 0.55 : content.y + hints.y + hints.height + CARD.foot;
    const width = isLandscape ? CARD.wide : CARD.narrow;
    card.resize(width, bottom - top).position.set(middle - width / 2, top);
  }

  private markCube(): void {
    this.cube.alpha = this.desk.x2IsOn ? 1 : DIM;
  }
}
