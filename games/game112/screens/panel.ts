import { Background } from '../../../kits/canvas-studio/background.ts';
import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { Panel } from '../../../kits/canvas-studio/panel.ts';
import type { ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { oImageIds, type PictureName } from '../assets.ts';
import type { DriftRacing } from '../world.ts';

/** Draws what a screen shows behind its buttons. */
type Art = (panel: ScreenPanel) => void;

/** The panel of all screens, with the parts that several screens show. */
export class ScreenPanel extends Panel {
  /** Pixels from one digit of a sum of money to the next. */
  numberSpace = 38;
  /**
   * Difficulty of each level: which of five stars are lit. `aLevelStarYOffset`: how many pixels lower each star hangs.
   */
  aLevelStars = [1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5].map((lit) => [0, 1, 2, 3, 4].map((star) => star < lit));
  aLevelStarYOffset = [0, 7, 14, 7, 0];
  /** The values that an empty bar and a full bar stand for. */
  aBarLimits: (readonly [lower: number, upper: number])[] = [
    [1.1, 2.1],
    [1, 3.5],
    [1, 2.4],
    [1, 10],
  ];

  constructor(
    readonly game: DriftRacing,
    panelType: string,
    aButs: ButtonDescriptor[],
    art: Art,
    /** Pictures of the buttons that are hidden now. */
    private readonly hidden: (panel: ScreenPanel) => readonly PictureName[] = () => [],
  ) {
    super(game.studio, panelType, aButs, art);
  }

  override shows(button: ButtonDescriptor): boolean {
    return !this.hidden(this).some((name) => button.id === oImageIds[name]);
  }

  /** Whether the play button is hidden, because the selected car or level is locked. */
  get lockOn(): boolean {
    return this.hidden(this).includes('playBut');
  }

  /**
   * Draws a picture around a point, measured from the middle of the screen. Pictures slide in half as far as buttons.
   */
  centred(name: PictureName, x: number, y: number, scale = 1): void {
    this.game.pictures.centred(name, this.width / 2 + x + this.posY / 2, this.height / 2 + y, scale);
  }

  /** Draws a sum of money. The first digit is at (x, y), measured from the middle of the screen. */
  price(value: number, x: number, y: number, scale: number): void {
    const [left, top] = [this.width / 2 + x, this.height / 2 + y];
    this.game.pictures.number('coinNumbers', value, this.numberSpace, left, top, { scale });
  }

  /** Shows the player's cash in the corner. */
  addCash(): void {
    const { pictures, garage } = this.game;
    pictures.at('coin', 7 - this.posY, 4);
    pictures.number('coinNumbers', garage.curCash, this.numberSpace, 47 - this.posY, 8, { scale: 0.7 });
  }
}

/** A screen with the menus' background: any screen except the race. */
interface MenuPlan extends Omit<ScreenPlan, 'art' | 'panel' | 'under'> {
  art: Art;
  /** Pictures of the buttons that are hidden now. */
  hides?: (panel: ScreenPanel) => readonly PictureName[];
}

export function openMenu(game: DriftRacing, { art, hides, ...plan }: MenuPlan): void {
  const { studio } = game;
  game.background = new Background(studio.ctx, studio.assetLib.getData('background'), 'background');
  studio.openScreen({
    ...plan,
    panel: (aButs) => new ScreenPanel(game, plan.state, aButs, art, hides),
    under: () => game.background?.render(),
  });
}
