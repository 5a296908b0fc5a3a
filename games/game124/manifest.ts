import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Drag Racing',
  orientation: 'landscape',
  page: canvasPage('Haldorix', 'haldorix', {
    start: { hooks: true },
    around: 'url("images/around.jpg") center / cover no-repeat #141848',
  }),
});
