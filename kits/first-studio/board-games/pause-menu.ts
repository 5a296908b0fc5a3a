import type { Sprite } from 'pixi.js';
import { ThemeScreen } from './theme-screen.ts';

const GAP = 10;

/** Stops the game and leads back to it, or home. */
export class PauseMenu extends ThemeScreen {
  private readonly home: Sprite;
  private readonly back: Sprite;

  constructor() {
    super();
    void this.main.sdk.trackScreen('SCREEN_PAUSE');
    this.main.paused = true;
    this.home = this.getBimap('home_copy', () => void this.mainMenuClick(), this.content);
    this.back = this.getBimap('Back-001', () => this.backClick(), this.content);
    this.back.scale.set(1.2);
    this.onResize();
    this.slideIn();
  }

  backClick(): void {
    void this.main.sdk.trackScreen('SCREEN_LEVEL');
    this.main.paused = false;
    this.applyThemes();
    this.slideOut();
    this.main.ingameMenu?.onResize();
  }

  /** Gives the match up. The host may show an advert first. */
  async mainMenuClick(): Promise<void> {
    this.fire();
    await this.main.sdk.trackEvent('EVENT_LEVELFAIL', { levelName: this.main.desk!.levelName, reason: 'quit' });
    this.main.openHome();
    this.slideOut();
    this.main.ingameMenu?.onResize();
  }

  override onResize(): void {
    super.onResize();
    const { content, home, back, pieceThemes, built } = this;
    home.position.set((built.width - home.width) / 2, 0);
    this.layoutControls(home.height + GAP);
    back.position.set((built.width - back.width) / 2, pieceThemes.y + 122);
    content.y = (built.height - content.height) / 2;
    this.layoutCard(home, back.y + back.height / 2);
  }
}
