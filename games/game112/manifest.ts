import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game112',
  name: 'Drift Racing',
  orientation: 'landscape',
  page: canvasPage('Velkaris', 'velkaris'),
});
