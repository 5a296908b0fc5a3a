import { PauseMenu } from '../../../kits/first-studio/board-games/pause-menu.ts';

const GAP = 10;
const THEMES_BELOW = 45;
const BACK = { scale: 1.2, belowPieces: 122 };

/** The pause menu of a match. It is one column, with the home button at the top and the back button at the bottom. */
export class MatchPause extends PauseMenu {
  override onResize(): void {
    super.onResize();
    const { home, soundSwitch, back, pieceThemes, content, built } = this;
    if (!home) return;
    this.foot.visible = false;
    const middle = built.width / 2;
    back.scale.set(BACK.scale);
    content.addChild(home, back);
    home.position.set(middle - home.width / 2, 0);
    soundSwitch.position.set(middle - soundSwitch.width / 2, home.height + GAP);
    this.layoutThemes(soundSwitch.y + soundSwitch.height + THEMES_BELOW);
    back.position.set(middle - back.width / 2, pieceThemes.y + BACK.belowPieces);
    content.y = (built.height - content.height) / 2;
    this.layoutCard(home, back.y + back.height / 2);
  }
}
