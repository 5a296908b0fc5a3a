import type { Texture } from 'pixi.js';
import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_DOWN } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound, stopSound } from '../../../kits/class-per-file-studio/sound.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { quad } from '../../../platform/ease.ts';
import { settings, tournament, visit } from '../globals.ts';
import { BLUE, type Side } from '../rules/Match.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { fitText } from './lettering.ts';

const FADE = 0.5;
const BUTTONS_Y = 690;
const MIDDLE = { x: settings.CANVAS_WIDTH / 2, y: settings.CANVAS_HEIGHT / 2 };
/** The place of the figure, beside the panel and on the side of its own goal. */
const MAN = { aside: 600, y: 590 };
const JUMP = 70;
const SWAY = 0.05;
const GOALS_Y = 502;
const GOALS = { size: 152, colour: '#ffd23c', outline: { colour: '#1a1d42', width: 16 } };

/** The result of a match, with buttons for the menu, the same match and the next level. */
export class CEndPanel {
  private readonly _oGroup = new Layer();
  private readonly match = globals.s_oGame as CGame;
  private readonly _oButHome: CGfxButton;
  private readonly _oButRestart: CGfxButton;
  private _iScore = 0;

  constructor(background: Texture, winner: Side) {
    const { _oGroup: group } = this;
    group.alpha = 0;
    group.visible = false;
    this.match.setPause(true);
    group.addShade(0.5);
    group.addChild(createCentred(background, MIDDLE.x, MIDDLE.y));
    const button = (x: number, image: string) => new CGfxButton(x, BUTTONS_Y, getSprite(image), group);
    const hasNext = offersNext(winner);
    this._oButHome = button(hasNext ? 760 : 860, 'but_home');
    this._oButRestart = hasNext ? button(960, 'but_restart') : button(1060, 'but_again');
    if (!hasNext) {
      this._oButRestart.pulseAnimation();
      return;
    }
    const next = button(1160, 'but_next');
    next.addEventListener(ON_MOUSE_DOWN, this.onButNext, this);
    next.pulseAnimation();
  }

  show(score: number, winner: Side): void {
    const { _oGroup: group } = this;
    const isWon = winner === BLUE || visit.s_b2Players;
    playSound(isWon ? 'applause' : 'game_over', 1, false);
    this._iScore = winner === BLUE ? score : 0;
    fitText(group, resultText(winner), [620, 264, 680, 104]);
    const { _iPlayer1Points: own, _iPlayer2Points: other } = this.match;
    group.addChild(new GameText(`${own} : ${other}`, MIDDLE.x, GOALS_Y, GOALS));
    if (!visit.s_bFriendly) {
      main().trigger('end_level', [tournament().getCurrentLevel()]);
      fitText(group, `${texts.TEXT_SCORE}: ${this._iScore}`, [660, 552, 600, 52], false);
    }
    if (isWon) this.showWinner(winner);
    else this.showLoser();
    group.visible = true;
    group.tweens.to(group, { alpha: 1 }, FADE, {
      done: () => {
        this._oButHome.addEventListener(ON_MOUSE_DOWN, this._onExit, this);
        this._oButRestart.addEventListener(ON_MOUSE_DOWN, this._onRestart, this);
      },
    });
    if (visit.s_bFriendly) return;
    main().trigger('save_score', [tournament().totalScore()]);
    main().trigger('show_interlevel_ad');
    main().trigger('end_session');
  }

  /** Does nothing, because the match removes the panel together with the whole stage. */
  unload(): void {}

  onButNext(): void {
    this.playOn(() => tournament().nextLevel());
  }

  private _onRestart(): void {
    this.playOn();
  }

  private _onExit(): void {
    stopSounds();
    this.share();
    this.match.unload();
    main().gotoMenu();
  }

  /** Starts the same match again, unless `choose` selects another one. */
  private playOn(choose: () => void = () => {}): void {
    stopSounds();
    this.match.unload();
    choose();
    main().gotoGame();
    this.share();
  }

  private showWinner(winner: Side): void {
    const { _oGroup: group } = this;
    const { tweens } = group;
    const x = MIDDLE.x + (winner === BLUE ? -1 : 1) * MAN.aside;
    const figure = group.addChild(createCentred(getSprite(winner === BLUE ? 'winner_blue' : 'winner_red'), x, MAN.y));
    tweens.to(figure, { y: MAN.y - JUMP }, 0.28, { ease: quad.out, delay: FADE, repeat: 5, reflect: true });
    const sparks = new Sparks(group, tweens, { hasLight: false });
    tweens.after(FADE, () => sparks.fly({ x, y: MAN.y - 200 }, true));
  }

  /** The loser hangs from the rod and sways. */
  private showLoser(): void {
    const { _oGroup: group } = this;
    const figure = createCentred(getSprite('loser_blue'), MIDDLE.x - MAN.aside, MAN.y);
    // In front of the darkened table, but behind the panel.
    group.addChildAt(figure, 1);
    figure.rotation = -SWAY;
    group.tweens.to(figure, { rotation: SWAY }, 1.1, { ease: quad.inOut, repeat: Infinity, reflect: true });
  }

  private share(): void {
    if (visit.s_bFriendly) return;
    const { _iScore: score } = this;
    main().trigger('share_event', [
      score,
      texts.TEXT_SHARE_IMAGE,
      texts.TEXT_SHARE_TITLE,
      texts.TEXT_SHARE_MSG1 + score + texts.TEXT_SHARE_MSG2,
      `${texts.TEXT_SHARE_SHARE1}${score}${texts.TEXT_SHARE_SHARE2}?`,
    ]);
  }
}

/** Whether the player can go on to the next level. After a defeat, that level must have been open before this match. */
function offersNext(winner: Side): boolean {
  if (visit.s_bFriendly || tournament().isLast()) return false;
  return winner === BLUE || tournament().getCurrentLevel() < globals.s_iLastLevel - 1;
}

function resultText(winner: Side): string {
  if (visit.s_b2Players) return texts.TEXT_WIN_2PLAYERS + (winner + 1) + texts.TEXT_WIN_2PLAYERS_2;
  if (winner !== BLUE) return texts.TEXT_LOSE + (winner + 1) + texts.TEXT_LOSE2;
  return !visit.s_bFriendly && tournament().isLast() ? texts.TEXT_WIN_TOURNAMENT : texts.TEXT_GAMEOVER;
}

function stopSounds(): void {
  for (const name of ['applause', 'game_over']) stopSound(name);
}
