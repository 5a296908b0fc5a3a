import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

const page = eventSheetPage('Corvastone', '#0d2440');
/** The file with the name and the icon for a phone's home screen. */
const app = `document.head.insertAdjacentHTML("beforeend", '<link rel="manifest" href="app.json">');`;
/** The mouse pointer is a hand that shrinks while the mouse button is down. */
const hand = `#content { cursor: url(images/cursor.png) 5 5, auto; }
#content:active { cursor: url(images/cursor_pressed.png) 5 5, auto; }`;

export default manifest({
  name: 'Corvastone Pool',
  orientation: 'landscape',
  page: { ...page, style: `${page.style}\n${hand}`, ready: `${app}\n${page.ready}` },
});
