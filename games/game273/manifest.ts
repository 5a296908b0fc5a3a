import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Keepy-Uppy',
  orientation: 'portrait',
  page: eventSheetPage('Keepy-Uppy', '#1a1d42'),
});
