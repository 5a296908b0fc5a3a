import { eventSheetSdkPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Penalty League',
  orientation: 'landscape',
  page: eventSheetSdkPage('Penalty League', 'willowbank-league', '#1c4a35'),
});
