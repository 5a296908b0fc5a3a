import { isIOS } from '../../../platform/device.ts';
import type { LevelMain } from './level-main.ts';

/** Offers a picture of the screen for download. */
export function saveScreenShot(main: LevelMain): void {
  const link = document.createElement('a');
  link.textContent = 'download image';
  // There a picture can only be looked at, and kept from there.
  if (isIOS()) link.target = '_blank';
  else link.download = 'screenshot.png';
  link.href = main.picture();
  document.body.prepend(link);
  link.click();
  link.remove();
}
