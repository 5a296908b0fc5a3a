import { isHandheld } from '../../../platform/device.ts';
import { loadInTurn } from '../../../platform/loading.ts';
import { State } from '../engine/state.ts';

/** Sets the styles of the page, and loads the pictures of the loading screen. */
export class BootState extends State {
  override init(): void {
    void this.game.sdk.trackScreen('SCREEN_SPLASH');
    Object.assign(document.body.style, {
      backgroundColor: 'black',
      backgroundImage: 'url(assets/img/bgLarge.webp)',
      backgroundPosition: 'center',
      backgroundSize: 'cover',
      margin: '0',
      padding: '0',
    });
    const holder = document.getElementById('mygame');
    if (holder)
      Object.assign(holder.style, { maxWidth: '100%', maxHeight: '100%', minHeight: isHandheld() ? '100%' : '' });
  }

  override preload(): Promise<void> {
    return loadInTurn([[this.game.pictures.load('start')]]);
  }

  override create(): void {
    this.game.state.start('load');
  }
}
