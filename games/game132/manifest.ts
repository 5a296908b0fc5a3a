import { manifest } from '../../shell/manifest.ts';
import { canvasPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Table Tennis',
  orientation: 'any',
  page: canvasPage('Pellinor', 'pellinor-game'),
});
