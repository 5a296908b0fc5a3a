import { isIOS } from '../../../platform/device.ts';

const MOBILE = /Android|webOS|iPhone|iPad|iPod|BlackBerry|Windows Phone|IEMobile|Opera Mini/i;

/** Whether the game runs on a phone or tablet, by what the browser says of itself. */
export const isMobileBrowser = (): boolean => MOBILE.test(navigator.userAgent) || isIOS();
