import { Container } from 'pixi.js';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, stage } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenWithin } from '../../../kits/class-per-file-studio/sizing.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { settings, visit } from '../globals.ts';
import { CAreYouSurePanel } from './CAreYouSurePanel.ts';
import type { CGame } from './CGame.ts';
import { CPanelTutorial } from './CPanelTutorial.ts';
import { CPause } from './CPause.ts';
import { RodButtons } from './RodButtons.ts';

const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings;
const SCORE = { x: CANVAS_WIDTH / 2, y: 83 };
const LETTERING = { size: 50, colour: '#000000' };
/** The table's outer edges. */
const TABLE = { left: 222, bottom: 873 };
const THUMB = { up: 780, down: 990, room: 160 };

const match = () => globals.s_oGame as CGame;

/** Everything over the match: the score and the buttons. */
export class CInterface extends CornerScreen {
  private readonly score: Container;
  private readonly _oScoreP1: NumberText;
  private readonly _oScoreP2: NumberText;
  /** The buttons with which each player steers the rods. */
  private steering: RodButtons[] = [];

  constructor(private readonly parent: Container = stage()) {
    super('s_oInterface', parent);
    const { layer } = this;
    const button = (image: string, release: () => void) => {
      const made = new CGfxButton(0, 0, getSprite(image), layer);
      made.addEventListener(ON_MOUSE_UP, release, this);
      return made;
    };
    const exit = button('but_exit', this._onExit);
    const pause = button('but_pause', () => new CPause());
    const help = button('but_help', () => new CPanelTutorial());
    this.score = layer.addChild(new Container());
    this.score.addChild(createCentred(getSprite('score_panel')));
    this._oScoreP1 = this.score.addChild(new NumberText('', -50, 27, LETTERING));
    this._oScoreP2 = this.score.addChild(new NumberText('', 50, 27, LETTERING));
    this.addCorners({ left: ['fullscreen', help], right: [exit, pause, 'audio'] });
  }

  refreshPlayersScore(player1: number, player2: number): void {
    this._oScoreP1.setNumber(player1);
    this._oScoreP2.setNumber(player2);
  }

  setOnTop(): void {
    this.parent.addChild(this.layer);
  }

  /** Puts the steering buttons above the message about a goal, so that players can use them before it disappears. */
  setSteeringOnTop(): void {
    for (const buttons of this.steering) buttons.setOnTop(this.parent);
  }

  initMobileButtons(): void {
    const { layer } = this;
    const game = match();
    this.steering = [
      new RodButtons(layer, {
        up: (isHeld) => game.setBooleanUp1(isHeld),
        down: (isHeld) => game.setBooleanDown1(isHeld),
      }),
    ];
    if (visit.s_b2Players)
      this.steering.push(
        new RodButtons(layer, {
          up: (isHeld) => game.setBooleanUp2(isHeld),
          down: (isHeld) => game.setBooleanDown2(isHeld),
        }),
      );
    this.refreshButtonPos(globals.s_iOffsetX, globals.s_iOffsetY);
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    this.score.position.set(SCORE.x, SCORE.y + offsetY);
    const { left, bottom } = seenWithin(offsetX, offsetY);
    const beside = TABLE.left - left;
    this.steering.forEach((buttons, player) => {
      if (beside >= THUMB.room) {
        const aside = TABLE.left - Math.min(beside, THUMB.room + 20) / 2;
        const x = player === 0 ? aside : CANVAS_WIDTH - aside;
        buttons.place({ x, y: THUMB.up - offsetY }, { x, y: THUMB.down - offsetY });
        return;
      }
      // If there is no space beside the table, the buttons are below it. Tablets have some space there.
      const y = (TABLE.bottom + Math.min(bottom, CANVAS_HEIGHT)) / 2;
      const x = player === 0 ? left + 100 : CANVAS_WIDTH - left - 280;
      buttons.place({ x, y }, { x: x + 180, y });
    });
  }

  private _onExit(): void {
    new CAreYouSurePanel(() => match().onExit());
  }
}
