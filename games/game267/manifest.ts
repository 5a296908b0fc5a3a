import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Monster Football',
  orientation: 'portrait',
  page: eventSheetPage('Monster Football', '#12154a'),
});
