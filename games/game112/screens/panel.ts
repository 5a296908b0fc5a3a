import { Background } from '../../../kits/canvas-studio/background.ts';
import type { ButtonDescriptor } from '../../../kits/canvas-studio/buttons.ts';
import { Panel } from '../../../kits/canvas-studio/panel.ts';
import type { ScreenPlan } from '../../../kits/canvas-studio/screen-plan.ts';
import { oImageIds, type PictureName } from '../assets.ts';
import type { DriftRacing } from '../world.ts';

/** Draws what a screen shows beneath its buttons. */
type Art = (panel: ScreenPanel) => void;

/** The panel of every screen of the game, with the pieces that several screens show. */
export class ScreenPanel extends Panel {
  /** Pixels from one coin digit to the next. */
  numberSpace = 38;
  /** How hard each level is, of five stars, and how low each star hangs. */
  aLevelStars = [1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5].map((lit) => [0, 1, 2, 3, 4].map((star) => star < lit));
  aLevelStarYOffset = [0, 7, 14, 7, 0];
  /** What an empty and a full bar stand for. */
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
    /** Pictures of buttons that can't be used now. */
    private readonly hidden: (panel: ScreenPanel) => readonly PictureName[] = () => [],
  ) {
    super(game.studio, panelType, aButs, art);
  }

  override shows(button: ButtonDescriptor): boolean {
    return !this.hidden(this).some((name) => button.id === oImageIds[name]);
  }

  /** A button is withheld because what it would start is locked. */
  get lockOn(): boolean {
    return this.hidden(this).includes('playBut');
  }

  /** Around a place from the middle of the screen; the art slides in half as far as the buttons. */
  centred(name: PictureName, x: number, y: number, scale = 1): void {
    this.game.pictures.centred(name, this.width / 2 + x + this.posY / 2, this.height / 2 + y, scale);
  }

  /** A sum of money, its first digit at (x, y) from the middle of the screen. */
  price(value: number, x: number, y: number, scale: number): void {
    const [left, top] = [this.width / 2 + x, this.height / 2 + y];
    this.game.pictures.number('coinNumbers', value, this.numberSpace, left, top, { scale });
  }

  /** What the player has, in the corner. */
  addCash(): void {
    const { pictures, garage } = this.game;
    pictures.at('coin', 7 - this.posY, 4);
    pictures.number('coinNumbers', garage.curCash, this.numberSpace, 47 - this.posY, 8, { scale: 0.7 });
  }
}

/** A screen on the picture of the menus: all but the race. */
interface MenuPlan extends Omit<ScreenPlan, 'art' | 'panel' | 'under'> {
  art: Art;
  /** Which buttons are hidden now. */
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
