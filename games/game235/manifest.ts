import { manifest } from '../../shell/manifest.ts';
import { boardPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Chess',
  orientation: 'any',
  page: boardPage('Tobrenn', 'tobrenn', 'wrapped container'),
});
