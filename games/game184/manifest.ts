import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Pixel Football',
  orientation: 'landscape',
  page: eventSheetPage('Pixel Football', '#14142c'),
});
