import { Container, type Sprite } from 'pixi.js';
import { type Button, sheetButton } from '../engine/button.ts';
import { Digits } from '../engine/digits.ts';
import type { Game } from '../engine/game.ts';
import type { PictureName } from '../picture-list.ts';
import type { GameInfo } from '../rules/game-info.ts';
import { sprite } from '../screens/sprite.ts';
import { Board, group } from '../screens/window.ts';

const LONG = 960;
const WIDE = 600;
/** Extra height of the board on an upright screen, in pixels. Both players stand there, below the buttons. */
const BELOW = 230;
/** Pixels between the board's lower edge and the lower edge of its picture. */
const EDGE = 50;
/** Frames in the picture of the players: first as the winner, then as the loser. */
const HEROES = { p1: [0, 1], p2: [2, 3], computer: [4, 5] } as const;
const CORNER = { x: 0, y: 0 };
const GOLDEN = 0xffdc4a;

/** The panel that shows the end of a match. `Result` fills it in step by step. */
export class ResultPanel {
  readonly view = new Container();
  readonly score: Digits;
  readonly best: Digits;
  readonly timeBonus: Container;
  readonly ratingBonus: Container;
  private readonly timeText: Digits;
  private readonly ratingText: Digits;
  private readonly ratingIcon: Sprite;
  private readonly bestIcon: Sprite;
  private readonly playerWin: Sprite;
  private readonly aiWin: Sprite;
  /** The score and the best score. Only a match against the computer has them. */
  private readonly figures: Container;
  private readonly players: readonly [Container, Container];
  /** Shows why the match was lost: the 8-ball dropped too early, or with a foul. */
  private readonly reason: Sprite;
  private readonly rosettes: readonly [Sprite, Sprite];
  private readonly buttons: readonly Button[];
  private readonly back: Board;
  /** Pictures of both players, beside the result or below it. */
  private readonly heroes: readonly [Sprite, Sprite];

  constructor(
    private readonly game: Game,
    quit: () => void,
    replay: () => void,
  ) {
    const { pictures } = game;
    const at = (name: PictureName, x: number, y: number) => sprite(pictures, name, x, y, CORNER);
    const text = (x: number, y: number, colour?: number) => {
      const made = new Digits(pictures, 56, CORNER, colour);
      made.position.set(x, y);
      return made;
    };
    this.back = new Board(pictures, 'panel3', LONG, WIDE);
    this.score = text(31, -183, GOLDEN);
    this.best = text(0, 0);
    this.bestIcon = at('highScore', 0, 0);
    this.figures = group(at('guiPanel2', -180, -201), at('score', -78, -186), this.score, this.bestIcon, this.best);
    this.timeText = text(-110, -28);
    this.ratingText = text(135, -28);
    this.ratingIcon = at('aiLevel', 35, -49);
    this.timeBonus = group(at('clockIcon', -194, -43), this.timeText);
    this.ratingBonus = group(this.ratingIcon, this.ratingText);
    this.playerWin = at('playerWin', 0, 0);
    this.aiWin = at('aiWin', -85, -81);
    this.rosettes = [at('rosette', -35, -12), at('rosette', -35, -12)];
    this.reason = sprite(pictures, 'illegalShots', 0, 0, 0.5, 1);
    this.reason.addChild(sprite(pictures, 'cross', 136, 130));
    this.reason.scale.set(0.42);
    this.players = [this.player(1, -158), this.player(2, 42)];
    const again = this.button('replayButton', -181, replay);
    again.frames = { out: pictures.get('replayButton', 2), over: pictures.get('replayButton', 3) };
    this.buttons = [this.button('quitButton', 9, quit), again];
    this.heroes = [at('heroes', 0, 0), at('heroes', 0, 0)];
    this.view.addChild(
      this.back,
      ...this.heroes,
      this.playerWin,
      this.aiWin,
      this.figures,
      this.timeBonus,
      this.ratingBonus,
    );
    this.view.addChild(this.reason, ...this.players, ...this.buttons);
    this.view.visible = false;
  }

  resize(): void {
    const { width: w, height: h, upright } = this.game;
    this.view.position.set(upright ? w / 2 + 35 : w / 2, upright ? h / 2 : h / 2 - 85);
    // The board is shorter by this many pixels. A match of two players needs less space, because it has no score.
    // A cup above a reason needs more space on an upright screen.
    let bare = this.game.projectInfo.mode === 2 && !this.reason.visible ? (upright ? 280 : 130) : 0;
    if (upright && this.reason.visible && this.playerWin.visible) bare = -110;
    const below = upright ? BELOW : 0;
    const high = (upright ? LONG : WIDE) + below - bare;
    this.back.resize(upright ? WIDE + 40 : LONG, high);
    this.back.y = (below + bare) / 2;
    this.heroes.forEach((hero, i) => {
      // The players stand on the lower edge of the board.
      const foot = this.back.y + high / 2 - EDGE;
      hero.scale.set(upright ? 1.1 : 1);
      const left = upright ? [-300, 4] : [-446, 190];
      hero.position.set(left[i]!, foot - hero.height);
    });
    const place = (item: Container, landscape: readonly [number, number], portrait: readonly [number, number]) =>
      item.position.set(...(upright ? portrait : landscape));
    place(this.playerWin, [-448, -272], [-240, -390]);
    if (this.game.projectInfo.mode === 2) place(this.reason, [0, -206], [0, -220]);
    // The cup takes the usual place of the reason. So the reason is beside the computer, which made the mistake.
    else if (this.playerWin.visible) place(this.reason, [318, -108], [0, -484]);
    else place(this.reason, [-318, -182], [-150, -330]);
    place(this.bestIcon, [220, -246], [80, -346]);
    place(this.best, [300, -249], [170, -349]);
  }

  open({ winner, foulDisplay3 }: GameInfo): void {
    const { projectInfo } = this.game;
    const alone = projectInfo.mode === 1;
    this.playerWin.visible = alone && winner === 'p1';
    this.reason.visible = foulDisplay3 === 'POTTED8BALL';
    this.aiWin.visible = alone && winner !== 'p1';
    this.figures.visible = alone;
    this.players.forEach((player, i) => {
      player.visible = !alone;
      this.rosettes[i]!.visible = winner === `p${i + 1}`;
    });
    const sheet = this.game.pictures.frames('heroes');
    const other = alone ? 'computer' : 'p2';
    this.heroes[0].texture = sheet[HEROES.p1[winner === 'p1' ? 0 : 1]]!;
    this.heroes[1].texture = sheet[HEROES[other][winner === 'p1' ? 1 : 0]]!;
    this.score.text = String(projectInfo.score);
    this.best.text = String(projectInfo.bestScore);
    this.timeBonus.visible = this.ratingBonus.visible = false;
    for (const button of this.buttons) button.visible = false;
    this.resize();
    this.view.visible = true;
  }

  showTimeBonus(points: number): void {
    this.timeText.text = String(points);
    this.timeBonus.visible = true;
  }

  showRatingBonus(rating: number, points: number): void {
    this.ratingIcon.texture = this.game.pictures.get('aiLevel', rating - 1);
    this.ratingText.text = String(points);
    this.ratingBonus.visible = true;
  }

  showResultButtons(): void {
    for (const button of this.buttons) button.visible = true;
  }

  private player(which: 1 | 2, x: number): Container {
    const icon = sprite(this.game.pictures, 'humanIcon', 0, 0, CORNER, which);
    const made = group(icon, this.rosettes[which - 1]!);
    made.position.set(x, -119);
    return made;
  }

  private button(name: PictureName, x: number, act: () => void): Button {
    const made = sheetButton(this.game.pictures, name, act, CORNER);
    made.position.set(x, 70);
    return made;
  }
}
