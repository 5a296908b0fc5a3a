import { eventSheetSdkPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Goalkeeper Career',
  orientation: 'landscape',
  page: eventSheetSdkPage('Goalkeeper Career', 'torvelden', '#1c4a35'),
});
