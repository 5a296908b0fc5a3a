import { eventSheetSdkPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Cup Shoot-Out',
  orientation: 'landscape',
  page: eventSheetSdkPage('Cup Shoot-Out', 'ninefold-shootout', '#1d2158'),
});
