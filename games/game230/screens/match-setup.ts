import type { Sprite } from 'pixi.js';
import { ChoiceFrame } from '../../../kits/first-studio/board-games/choice-frame.ts';
import { PlayMenu } from '../../../kits/first-studio/board-games/play-menu.ts';
import { Selector } from '../../../kits/first-studio/board-games/selector.ts';
import { MATCH_LENGTHS } from '../rules/backgammon/scoring.ts';
import type { Desk } from './desk.ts';

const LEVELS = [0, 1, 2, 3];
const CARD = { wide: 760, narrow: 616 };

/** The settings before a match. Backgammon adds the match length and the doubling cube. */
export class MatchSetup extends PlayMenu {
  readonly matchLength: Selector;
  private readonly cube: Sprite;
  private readonly cubeFrame: ChoiceFrame;

  constructor(
    private readonly desk: Desk,
    isOnePLayer: boolean,
  ) {
    super(desk, isOnePLayer, { levels: LEVELS, computer: 1, colours: { a2: 'white', a3: 'black' } });
    desk.winPoints = MATCH_LENGTHS[0]!;
    this.matchLength = this.content.addChild(
      new Selector(this, 'cup', MATCH_LENGTHS, desk.winPoints, true, (points) => {
        desk.winPoints = points;
      }),
    );
    this.cubeFrame = this.content.addChild(new ChoiceFrame(this));
    this.cube = this.getBimap('x2Switch', () => this.x2Click(), this.content);
  }

  x2Click(): void {
    this.desk.x2IsOn = !this.desk.x2IsOn;
    this.markCube();
  }

  protected override get cardWidth(): number {
    return this.isWide ? CARD.wide : CARD.narrow;
  }

  protected override layoutControls(middle: number): void {
    const { difficulty, matchLength, cube, colours, hints, isWide } = this;
    const columnsHeight = difficulty.height;
    difficulty.x = middle - (isWide ? 355 : 300);
    matchLength.x = middle + (isWide ? 55 : 0);
    const rise = isWide ? cube.height + 25 : 0;
    colours.position.set(middle - colours.width / 2, columnsHeight + 30 + cube.height + 20 - rise);
    const cubeTop = isWide ? Math.min(65, colours.y - cube.height - 8) : columnsHeight + 30;
    cube.position.set(middle - cube.width / 2, cubeTop);
    hints.position.set(middle - hints.width / 2, colours.y + colours.height + 30);
    this.markCube();
  }

  private get isWide(): boolean {
    return this.main.sWidth > this.main.sHeight;
  }

  private markCube(): void {
    this.cubeFrame.mark(this.desk.x2IsOn ? this.cube : null);
  }
}
