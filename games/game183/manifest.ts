import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

const page = eventSheetPage('Corvastone', '#0d2440');
/** What a home screen shows. */
const app = `document.head.insertAdjacentHTML("beforeend", '<link rel="manifest" href="app.json">');`;
/** The mouse is a hand that gives way when it presses. */
const hand = `#content { cursor: url(images/cursor.png) 5 5, auto; }
#content:active { cursor: url(images/cursor_pressed.png) 5 5, auto; }`;

export default manifest({
  folder: 'game183',
  name: 'Corvastone Pool',
  orientation: 'landscape',
  page: { ...page, style: `${page.style}\n${hand}`, ready: `${app}\n${page.ready}` },
});
