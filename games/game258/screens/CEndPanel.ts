import type { Texture } from 'pixi.js';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { addHeroBehind } from '../../../kits/class-per-file-studio/panels/hero-behind.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { quad } from '../../../platform/ease.ts';
import { settings, visit } from '../globals.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { resultLettering, resultNumber } from './lettering.ts';

/** Seconds between the last goal and the result, so that players can see and enjoy the goal. */
const CHEER = 1.6;
const RISE = 0.8;
const COUNT = 0.9;
const BUTTONS_Y = 240;
/** The upper edge of the panel, measured from its middle. */
const EDGE = -284;

/** The result of a match, with buttons for the menu and a new match. */
export class CEndPanel {
  /** An invisible layer that blocks presses on the match after the last goal. */
  private readonly cover = new Layer();
  private panel: SlidingPanel | undefined;

  constructor(
    private readonly background: Texture,
    private readonly winner: number,
  ) {
    globals.s_oGame?.setPause?.(true);
    this.cover.addShade(0);
  }

  show(score: number, winner = this.winner): void {
    this.cover.tweens.after(CHEER, () => this.rise(score, winner));
  }

  unload(): void {
    this.panel?.layer.remove();
    this.cover.remove();
  }

  private rise(score: number, winner: number): void {
    const match = globals.s_oGame as CGame;
    const isWon = winner === settings.PLAYER_1 || visit.s_b2Players;
    playSound(isWon ? 'win_panel' : 'game_over', 1, false);
    const panel = new SlidingPanel({ panel: this.background, seconds: RISE });
    this.panel = panel;
    const { content, layer } = panel;
    const glad = winner === settings.PLAYER_1 ? 'hero_glad' : 'friend_glad';
    addHeroBehind(panel, { image: isWon ? glad : 'hero_sad', edge: EDGE, ...(isWon && { breath: 0.4 }) });
    const goals = `${match._iPlayer1Points} : ${match._iPlayer2Points}`;
    content.addChild(
      new GameText(resultText(winner), 0, -206, { ...resultLettering(38), wrap: 560 }),
      new GameText(goals, 0, 4, resultNumber(150)),
    );
    const points = content.addChild(new NumberText(`${texts.TEXT_SCORE} `, 0, 98, resultLettering(44)));
    layer.tweens.value(0, score, COUNT, (value) => points.setNumber(Math.round(value)), {
      delay: RISE / 2,
      ease: quad.out,
    });
    const button = (image: string, x: number, release: () => void) => {
      const made = new CGfxButton(x, BUTTONS_Y, getSprite(image), content);
      made.addEventListener(ON_MOUSE_UP, release);
      return made;
    };
    button('but_home', -130, () => match.onExit());
    button('but_restart', 130, () => match.restart()).pulseAnimation();
    if (!isWon) return;
    const sparks = new Sparks(content, layer.tweens, { hasLight: false });
    layer.tweens.after(RISE / 2, () => sparks.fly({ x: 0, y: -60 }, true));
  }
}

function resultText(winner: number): string {
  if (visit.s_b2Players) return texts.TEXT_WIN_2PLAYERS + (winner + 1) + texts.TEXT_WIN_2PLAYERS_2;
  return winner === settings.PLAYER_1 ? texts.TEXT_GAMEOVER : `${texts.TEXT_LOSE}2${texts.TEXT_LOSE2}`;
}
