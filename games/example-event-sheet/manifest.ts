import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Example: event-sheet kit',
  orientation: 'landscape',
  page: eventSheetPage('Example', '#1f6b3a'),
  unfinished: true,
});
