import { manifest } from '../../shell/manifest.ts';
import { boardPage } from '../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game235',
  name: 'Chess',
  orientation: 'any',
  unfinished: true,
  page: boardPage('Tobrenn', 'tobrenn', 'wrapped container'),
});
