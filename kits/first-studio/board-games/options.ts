/*
 * Builds the settings screen and keeps it centred on resize. Its back button applies the themes,
 * opens home and slides this screen out.
 */
import type { Sprite } from 'pixi.js';
import { ThemeScreen } from './theme-screen.ts';

const CARD_FOOT = 90;

/** The settings, opened from the home screen. */
export class Options extends ThemeScreen {
  private readonly back: Sprite;

  constructor() {
    super();
    void this.main.sdk.trackScreen('SCREEN_SETTINGS');
    this.back = this.getBimap('Back-001', () => this.backClick());
    this.onResize();
    this.slideIn();
  }

  backClick(): void {
    this.applyThemes();
    this.main.openHome();
    this.slideOut();
  }

  override onResize(): void {
    super.onResize();
    const { content, back, built } = this;
    // The controls are placed first, because the centring and the card below both use the height
    // that content has afterwards.
    this.layoutControls(40);
    content.y = (built.height - content.height - back.height) / 2 - 30;
    back.position.set((built.width - back.width) / 2, this.aboveBottom(back.height));
    this.layoutCard(this.soundOn, content.height + CARD_FOOT);
  }
}
