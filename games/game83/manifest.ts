import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Air Hockey',
  orientation: 'portrait',
  page: eventSheetPage('Lumivex', '#070a26'),
});
