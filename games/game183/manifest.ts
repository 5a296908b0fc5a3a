import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  folder: 'game183',
  name: 'Corvastone Pool',
  orientation: 'landscape',
  page: eventSheetPage('Corvastone', '#0d2440'),
});
