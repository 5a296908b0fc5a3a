import { isIOS } from '../../../platform/device.ts';
import type { LevelMain } from './level-main.ts';

/** Offers the player a picture of the screen for download. */
export function saveScreenShot(main: LevelMain): void {
  const link = document.createElement('a');
  link.textContent = 'download image';
  // iOS can't download the picture. It opens in a new tab, where the player can save it.
  if (isIOS()) link.target = '_blank';
  else link.download = 'screenshot.png';
  link.href = main.picture();
  document.body.prepend(link);
  link.click();
  link.remove();
}
