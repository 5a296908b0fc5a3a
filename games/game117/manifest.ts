import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game117',
  name: 'Motorbike Traffic',
  orientation: 'any',
  page: canvasPage('Quenvar ', 'quenvar', { startInBody: true }),
});
