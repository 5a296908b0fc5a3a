import { boxIn } from '../../../kits/first-studio/gfx/bounds.ts';
import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import { LevelsTextField } from '../../../kits/first-studio/levels/levels-text-field.ts';
import type { MovieClipExt } from '../../../kits/first-studio/levels/movie-clip-ext.ts';
import { back, quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { choice } from './choice.ts';

/** Each player's picture has two frames: this one while the player waits, and the next one during the player's turn. */
const FACES = { human: 0, player1: 2, player2: 4, computer: 6 };
const BANNER = { grow: 0.3, stay: 0.5 };
const ICONS_CHANGE = 0.5;
const PULSE = { x: 1.15, y: 1.1, seconds: 0.4 };
/** The scores are near the corners of the screen. On wide screens, they stay between `leftMost` and `rightMost`. */
const CORNERS = { left: 5, leftMost: 150, right: 9, rightMost: 1150 };

interface Match {
  readonly desk: Desk;
  readonly curTurn: number;
  readonly tables: { scoreOf(player: number): number };
}

/** Shows whose turn it is: with a banner, the players' faces, and their scores in the corners. */
export class Players {
  readonly moveInformIcon: MovieClipExt;
  readonly icons: MovieClipExt[];
  readonly pointsTxts: LevelsTextField[];
  readonly pPointsOffsetY: number;
  private playersIconsTween: Tween | null = null;

  constructor(private readonly match: Match) {
    const { desk } = match;
    this.moveInformIcon = desk.getElementByName('moveInformMC')!;
    this.moveInformIcon.visible = false;
    this.icons = [1, 2].map((number) => desk.getElementByName(`p${number}Icon`)!);
    this.icons.forEach((icon, player) => {
      icon.gotoAndStop(this.faceOf(player));
    });
    this.pointsTxts = this.icons.map(
      (icon, i) => new LevelsTextField([desk.getElementByName(`p${i + 1}PointsTF_edit_center`)!, icon]),
    );
    for (const text of this.pointsTxts) {
      text.set_text('0');
      text.visible = !choice.isSinglePlayerMode;
    }
    this.pPointsOffsetY = desk.seen.bottom - this.pointsTxts[0]!.y;
  }

  /** The first frame of a player's picture. */
  private faceOf(player: number): number {
    if (choice.isTwoPlayersMode) return player === 0 ? FACES.player1 : FACES.player2;
    const isComputer = choice.playerTypes[player] === 'computer';
    return isComputer ? FACES.computer + 2 * choice.selectedDifficulty : FACES.human;
  }

  announce(done: () => void): void {
    const { moveInformIcon: banner, match } = this;
    const { tweens } = match.desk;
    tweens.after(ICONS_CHANGE, () => this.onTurnChange());
    banner.gotoAndStop(this.faceOf(match.curTurn));
    banner.visible = true;
    banner.alpha = 0.2;
    banner.scale.set(0.1);
    tweens.to(banner, { scaleX: 1, scaleY: 1, alpha: 1 }, BANNER.grow, { ease: back.out });
    tweens.to(banner, { scaleX: 0.05, scaleY: 0.05, alpha: 0.2 }, BANNER.grow, {
      delay: BANNER.grow + BANNER.stay,
      ease: back.in,
      done: () => {
        banner.visible = false;
        done();
      },
    });
  }

  onTurnChange(): void {
    this.updatePlayersIcons();
    this.updatePlayersTFS(true);
  }

  updatePlayersIcons(): void {
    const { match, icons } = this;
    this.stopPulse();
    icons.forEach((icon, player) => {
      icon.gotoAndStop(this.faceOf(player) + (player === match.curTurn ? 1 : 0));
      icon.scale.set(1);
    });
    const to = { scaleX: PULSE.x, scaleY: PULSE.y };
    const options = { ease: quad.inOut, repeat: Infinity, reflect: true };
    this.playersIconsTween = match.desk.tweens.to(icons[match.curTurn]!, to, PULSE.seconds, options);
    // A player without an opponent doesn't see the icons, but each pulse would draw the whole display list again.
    if (choice.isSinglePlayerMode) this.playersIconsTween.pause();
  }

  stopPulse(): void {
    this.playersIconsTween?.stop();
    this.playersIconsTween = null;
    for (const icon of this.icons) icon.scale.set(1);
  }

  updatePlayersTFS(force = false): void {
    if (choice.isSinglePlayerMode) return;
    const { desk, tables } = this.match;
    const { left, right, bottom } = desk.seen;
    this.pointsTxts.forEach((text, player) => {
      const total = String(tables.scoreOf(player));
      if (total === text.text && !force) return;
      const icon = this.icons[player]!;
      const { scaleX, scaleY } = icon;
      // The icon is pulsing. This must not move the text.
      icon.scale.set(1);
      text.set_text(total);
      // A long number extends to the left of its position.
      const { x: reach, width } = boxIn(text, text);
      text.x =
        player === 0
          ? Math.max(left + CORNERS.left, CORNERS.leftMost)
          : Math.min(right - CORNERS.right, CORNERS.rightMost) - width - reach;
      text.y = bottom - this.pPointsOffsetY;
      icon.scale.set(scaleX, scaleY);
    });
  }
}
