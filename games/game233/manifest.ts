import { eventSheetPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  folder: 'game233',
  name: 'Button Football',
  orientation: 'landscape',
  page: eventSheetPage('Quillmar', '#1b1d55'),
});
