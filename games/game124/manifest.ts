import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game124',
  name: 'Drag Racing',
  orientation: 'landscape',
  unfinished: true,
  page: canvasPage('Haldorix', 'haldorix', { start: { hooks: true } }),
});
