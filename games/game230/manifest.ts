import { manifest } from '../../shell/manifest.ts';
import { boardPage } from '../../shell/sdk-pages.ts';

export default manifest({
  name: 'Backgammon',
  orientation: 'any',
  page: boardPage('Moravel', 'moravel', 'container'),
});
