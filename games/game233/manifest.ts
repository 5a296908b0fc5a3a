import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

/** Opened from a phone's home screen, the page looks like an app, below a black status bar. */
const HOME_SCREEN = [
  '<meta name="apple-mobile-web-app-capable" content="yes">',
  '<meta name="mobile-web-app-capable" content="yes">',
  '<meta name="apple-mobile-web-app-status-bar-style" content="black">',
  '<link rel="apple-touch-icon" href="icon-256.png">',
].join('\n');

/** Pictures of the loading screen. */
const FIRST = ['images/login.webp', 'images/first.webp'];

export default manifest({
  name: 'Button Football',
  orientation: 'landscape',
  page: { ...eventSheetPage('Quillmar', '#1b1d55', FIRST), head: HOME_SCREEN },
});
