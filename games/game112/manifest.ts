import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Drift Racing',
  orientation: 'landscape',
  page: canvasPage('Velkaris', 'velkaris'),
});
