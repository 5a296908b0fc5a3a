import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Penalty Cup',
  orientation: 'landscape',
  page: eventSheetPage('Penalty Cup', '#1c4a35'),
});
