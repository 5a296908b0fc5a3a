import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Motorbike Traffic',
  orientation: 'any',
  page: canvasPage('Quenvar ', 'quenvar', { startInBody: true }),
});
