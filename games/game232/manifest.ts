import { manifest } from '../../shell/manifest.ts';
import { boardPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Draughts',
  orientation: 'any',
  page: boardPage('Sorrelby', 'sorrelby', 'wrapped container'),
});
