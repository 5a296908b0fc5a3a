import { manifest } from '../../shell/manifest.ts';
import { SDK_PAGES } from '../../shell/sdk-pages.ts';

export default manifest({
  folder: 'game230',
  name: 'Backgammon',
  kit: 'first-studio',
  orientation: 'any',
  page: SDK_PAGES.game230,
});
