import { eventSheetSdkPage } from '../../kits/event-sheet/page.ts';
import { manifest } from '../../shell/manifest.ts';

export default manifest({
  name: 'Creature Hoops',
  orientation: 'landscape',
  page: eventSheetSdkPage('Creature Hoops', 'thistlemoor-game', '#141a52'),
});
