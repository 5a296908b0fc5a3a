import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  folder: 'game83',
  name: 'Air Hockey',
  orientation: 'portrait',
  page: eventSheetPage('Lumivex', '#070a26'),
});
